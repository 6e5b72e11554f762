import './payments'
import './registrations'
