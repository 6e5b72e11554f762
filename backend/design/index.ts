import './designLists'
import './designRecords'
import './samples'
