/** Google Drive's hidden folder of this app: the only code that speaks to Drive. */
import { BACKUP_MIME_TYPE } from '../../backup/fileIdentity';
import { MAX_BACKUP_BYTES } from '../../ledger/limits';
import { text } from '../../localization/translate';
import { secureRandomUUID } from '../../platform/crypto';
import { joinedBytes } from '../../platform/joinedBytes';
import { CloudRequestError, cloudFileTooLarge } from './cloudErrors';
import type { CloudRequest } from './cloudFetch';
import { DRIVE_ADDRESS, DRIVE_UPLOAD_ADDRESS } from './googleAddresses';
import { assertBackupName, assertReceiptName, assertSyncName } from './objectNames';
import { requestCloudBytes, requestCloudText, UNREADABLE } from './requestCloud';
import type { CloudFile, CloudRequestOptions } from './storageTypes';

const FILES = `${DRIVE_ADDRESS}files`;
const FILE_FIELDS = 'id,name,modifiedTime,size,description';
const MAX_JSON_BYTES = 1_048_576;
const MAX_DELETION_BYTES = 1024;
const MAX_PAGES = 100;
const PAGE_SIZE = 100;

/** The objects whose names begin with the prefix, the newest first. All of them, or none if a page fails. */
export async function listDriveFiles(
  token: string,
  prefix: string,
  options: CloudRequestOptions = {},
): Promise<readonly CloudFile[]> {
  const files = new Map<string, CloudFile>();
  const seen = new Set<string>();
  let pageToken: string | undefined;
  for (let page = 0; page < MAX_PAGES; page += 1) {
    const answer = await requestJson(pageAddress(prefix, pageToken), token, {}, options);
    if (!validPage(answer)) throw new Error(text('Google returned an invalid backup list.'));
    for (const file of answer.files ?? []) files.set(file.id, file);
    pageToken = answer.nextPageToken;
    if (!pageToken) return [...files.values()];
    if (seen.has(pageToken)) throw new Error(text('Google returned an incomplete backup list. Try loading it again.'));
    seen.add(pageToken);
  }
  throw new Error(text('Too many backup versions to list safely. Use a saved encrypted file instead.'));
}

export async function uploadDriveFile(
  token: string,
  name: string,
  bytes: Uint8Array,
  description?: string,
  options: CloudRequestOptions = {},
): Promise<CloudFile> {
  const created = await createDriveFile(token, name, bytes, description, options);
  if (!created) throw new Error(text('Google did not confirm the upload. Refresh before trying again.'));
  return created;
}

/** Gives nothing if Drive doesn't say what it has stored. */
export async function createDriveFile(
  token: string,
  name: string,
  bytes: Uint8Array,
  description: string | undefined,
  options: CloudRequestOptions,
): Promise<CloudFile | undefined> {
  if (bytes.length > MAX_BACKUP_BYTES) throw cloudFileTooLarge();
  const { boundary, body } = multipartBody(
    { name, mimeType: BACKUP_MIME_TYPE, parents: ['appDataFolder'], description },
    bytes,
  );
  const request = {
    method: 'POST',
    headers: { 'Content-Type': `multipart/related; boundary=${boundary}` },
    body,
  };
  const url = `${DRIVE_UPLOAD_ADDRESS}?uploadType=multipart&fields=${FILE_FIELDS}`;
  const created = (await requestJson(url, token, request, options)) as CloudFile | null;
  return created?.id ? created : undefined;
}

/** One request that holds an object and what is said about it. */
export function multipartBody(metadata: object, bytes: Uint8Array) {
  const boundary = `quonda-${secureRandomUUID()}`;
  const head = [
    `--${boundary}`,
    'Content-Type: application/json; charset=UTF-8',
    '',
    JSON.stringify(metadata),
    `--${boundary}`,
    `Content-Type: ${BACKUP_MIME_TYPE}`,
    '',
    '',
  ];
  const encoder = new TextEncoder();
  const end = encoder.encode(`\r\n--${boundary}--`);
  return { boundary, body: joinedBytes([encoder.encode(head.join('\r\n')), bytes, end]) };
}

/** The object's bytes, whatever it is. */
export async function downloadGoogleBackupFile(
  token: string,
  { id, size }: Pick<CloudFile, 'id' | 'size'>,
  options: CloudRequestOptions = {},
): Promise<Uint8Array> {
  if (!id) throw new Error(text('Choose a backup version before downloading.'));
  if (Number(size) > MAX_BACKUP_BYTES) throw cloudFileTooLarge();
  return requestCloudBytes(`${fileAddress(id)}?alt=media`, token, MAX_BACKUP_BYTES, {}, options);
}

export async function deleteGoogleSyncRevision(
  token: string,
  { id, name }: Pick<CloudFile, 'id' | 'name'>,
  options: CloudRequestOptions = {},
): Promise<void> {
  assertSyncName(name);
  await deleteDriveFile(token, id, options);
}

export async function deleteGoogleReceipt(
  token: string,
  { id, name }: Pick<CloudFile, 'id' | 'name'>,
  options: CloudRequestOptions = {},
): Promise<void> {
  assertReceiptName(name);
  await deleteDriveFile(token, id, options);
}

export async function deleteGoogleBackupFile(
  token: string,
  { id, name }: Pick<CloudFile, 'id' | 'name'>,
  options: CloudRequestOptions = {},
): Promise<void> {
  assertBackupName(name);
  await deleteDriveFile(token, id, options);
}

/** An object that is gone already has been removed by another device, or by a deletion whose answer was lost. */
async function deleteDriveFile(token: string, id: string, options: CloudRequestOptions): Promise<void> {
  await requestCloudBytes(fileAddress(id), token, MAX_DELETION_BYTES, { method: 'DELETE' }, options, [404]);
}

export async function requestJson(
  url: string,
  token: string,
  request: CloudRequest = {},
  options: CloudRequestOptions = {},
): Promise<unknown> {
  const answer = await requestCloudText(url, token, MAX_JSON_BYTES, request, options);
  try {
    return JSON.parse(answer);
  } catch (cause) {
    throw new CloudRequestError('provider', UNREADABLE, { cause, isPassing: true }); // something else has answered
  }
}

function fileAddress(id: string): string {
  return `${FILES}/${encodeURIComponent(id)}`;
}

function pageAddress(prefix: string, pageToken?: string): string {
  const escaped = prefix.replaceAll('\\', '\\\\').replaceAll("'", "\\'");
  const query = new URLSearchParams({
    spaces: 'appDataFolder',
    q: `name contains '${escaped}' and trashed = false`,
    fields: `nextPageToken,files(${FILE_FIELDS})`,
    orderBy: 'modifiedTime desc',
    pageSize: String(PAGE_SIZE),
  });
  if (pageToken) query.set('pageToken', pageToken);
  return `${FILES}?${query}`;
}

interface DrivePage {
  readonly files?: readonly CloudFile[];
  readonly nextPageToken?: string;
}

function validPage(answer: unknown): answer is DrivePage {
  if (typeof answer !== 'object' || answer === null) return false;
  const { files = [], nextPageToken = '' } = answer as { files?: unknown; nextPageToken?: unknown };
  return (
    typeof nextPageToken === 'string' && Array.isArray(files) && files.length <= PAGE_SIZE && files.every(validFile)
  );
}

function validFile(file: Partial<CloudFile> | null): boolean {
  return (
    typeof file?.id === 'string' &&
    file.id !== '' &&
    typeof file.name === 'string' &&
    (file.size === undefined || /^\d+$/.test(file.size))
  );
}
