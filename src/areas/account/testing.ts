export { useBackend } from '#backend/testing'
