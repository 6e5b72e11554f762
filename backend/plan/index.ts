import './inquiries'
import './quotationAudit'
import './quotations'
