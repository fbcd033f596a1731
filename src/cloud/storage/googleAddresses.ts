/** Google's addresses for a person's files. The content policy of the served page lets requests through to these two. */
export const DRIVE_ADDRESS = 'https://www.googleapis.com/drive/v3/';
export const DRIVE_UPLOAD_ADDRESS = 'https://www.googleapis.com/upload/drive/v3/files';

/** Renews tokens on phones. In the browser the site's own service does. */
export const GOOGLE_TOKEN_ADDRESS = 'https://oauth2.googleapis.com/token';

/** The one right that Quonda asks for: a hidden folder of its own, and no other file. */
export const GOOGLE_DRIVE_APPDATA_SCOPE = 'https://www.googleapis.com/auth/drive.appdata';
