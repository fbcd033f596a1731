/** The version of the backup format that this build reads. */
export const BACKUP_READER_SCHEMA = 9;
