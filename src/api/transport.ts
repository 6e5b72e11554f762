import axios from 'axios'

export { axios }

export const http = axios.create({
  timeout: 5 * 60 * 1000,
  withCredentials: true,
  headers: { 'Content-Type': 'application/json' },
})
