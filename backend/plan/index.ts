import './quotations'
