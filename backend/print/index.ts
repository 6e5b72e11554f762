import './barcodes'
import './jobs'
import './parts'
import './story'
