import { createHash, randomBytes } from 'node:crypto';
import type { IncomingMessage, RequestListener, ServerResponse } from 'node:http';
import type { CloudFile } from '../storage/storageTypes';

/** What can go wrong with a request. After "answer lost" it has been carried out. */
export type GoogleFault = 'unauthorized' | 'denied' | 'full' | 'limited' | 'held back' | 'dropped' | 'answer lost';

export interface GoogleRequest {
  readonly method: string;
  /** Without the query. */
  readonly path: string;
  readonly query: URLSearchParams;
  readonly headers: IncomingMessage['headers'];
  readonly body: Buffer;
}

interface SignIn {
  readonly account: string;
  readonly connectedAt: string;
  readonly clientId: string;
}

type StoredFile = CloudFile & { readonly bytes: Buffer };
type Answer = readonly [status: number, body?: object | Buffer, headers?: Readonly<Record<string, string>>];

const CORS = {
  'Access-Control-Allow-Origin': '*',
  'Access-Control-Allow-Methods': 'GET, POST, DELETE',
  'Access-Control-Allow-Headers': 'Authorization, Content-Type',
};

/** Google Drive, Google's sign-in and the site's own sign-in service, as the app meets them. It keeps all in memory. */
export class GoogleStandIn {
  /** Every request in the order of arrival, refused ones too. */
  readonly log: GoogleRequest[] = [];
  /** The account that the person chooses when signing in, or nothing when they refuse. */
  account: string | undefined = 'one';
  now: () => number = Date.now;
  faultOf: (request: GoogleRequest) => GoogleFault | undefined = () => undefined;
  /** Objects that a listing doesn't show yet. */
  isLate: (file: CloudFile) => boolean = () => false;

  private readonly folders = new Map<string, Map<string, StoredFile>>();
  private readonly tokens = new Map<string, string>();
  private readonly codes = new Map<string, SignIn & { readonly challenge: string; readonly state: string }>();
  private readonly signIns = new Map<string, SignIn>();
  private created = 0;

  /** The hidden folder of an account. */
  folder(account = 'one'): Map<string, StoredFile> {
    const folder = this.folders.get(account) ?? new Map<string, StoredFile>();
    this.folders.set(account, folder);
    return folder;
  }

  token(account = 'one'): string {
    const token = `token-${randomBytes(12).toString('hex')}`;
    this.tokens.set(token, account);
    return token;
  }

  /** A sign-in that can be renewed: the id at the site's service, which serves as refresh token too. */
  signIn(account = 'one', clientId = 'client'): string {
    const id = randomBytes(32).toString('base64url');
    this.signIns.set(id, { account, clientId, connectedAt: new Date(this.now()).toISOString() });
    return id;
  }

  /** The person takes the app's rights back at Google. */
  withdraw(): void {
    this.tokens.clear();
    this.signIns.clear();
  }

  /** Tokens end, and sign-ins go on. */
  expireTokens(): void {
    this.tokens.clear();
  }

  readonly answer: RequestListener = async (message, response) => {
    const parts: Buffer[] = [];
    for await (const part of message) parts.push(part);
    const { pathname, searchParams } = new URL(message.url ?? '/', 'https://localhost');
    const { method = 'GET', headers } = message;
    if (method === 'OPTIONS') return send(response, [204, undefined, CORS]);
    const request = { method, path: pathname, query: searchParams, headers, body: Buffer.concat(parts) };
    this.log.push(request);
    const fault = this.faultOf(request);
    if (fault === 'held back') return;
    if (fault === 'dropped') return void message.socket.destroy();
    const answer = refusal(fault) ?? this.answerTo(request);
    if (fault === 'answer lost') return void message.socket.destroy();
    send(response, answer);
  };

  private answerTo(request: GoogleRequest): Answer {
    const { path, headers } = request;
    if (path.startsWith('/api/google/')) {
      const [status, body, sent] = this.siteAnswer(request);
      return [status, body, { ...sent, 'Cache-Control': 'no-store' }]; // a right to somebody's files lies on no disk
    }
    if (path === '/token') return this.refresh(request);
    const account = this.tokens.get(`${headers.authorization}`.replace('Bearer ', ''));
    return account === undefined ? [401, {}, CORS] : this.drive(request, account);
  }

  // --- The site's own service, which keeps the grant and hands out tokens

  private siteAnswer(request: GoogleRequest): Answer {
    if (request.path === '/api/google/authorize') return this.authorize(request);
    return request.headers['x-quonda-request'] === '1' ? this.service(request) : [403, { error: 'forbidden' }];
  }

  private authorize({ query }: GoogleRequest): Answer {
    const state = query.get('state') ?? '';
    const result = new URLSearchParams({ state });
    if (this.account === undefined) result.set('error', 'access_denied');
    else {
      const code = randomBytes(12).toString('hex');
      const challenge = query.get('code_challenge') ?? '';
      const clientId = query.get('client_id') ?? '';
      const connectedAt = new Date(this.now()).toISOString();
      this.codes.set(code, { account: this.account, clientId, connectedAt, challenge, state });
      result.set('code', code);
    }
    return [302, undefined, { Location: `${query.get('redirect_uri')}?${result}` }];
  }

  private service({ path, query, body }: GoogleRequest): Answer {
    const sent = body.length > 0 ? JSON.parse(body.toString()) : {};
    switch (path) {
      case '/api/google/exchange': {
        const signIn = this.codes.get(sent.code);
        this.codes.delete(sent.code);
        const challenge = createHash('sha256').update(`${sent.codeVerifier}`).digest('base64url');
        if (signIn?.challenge !== challenge || signIn.state !== sent.state) return [400, { error: 'invalid_grant' }];
        const id = randomBytes(32).toString('base64url');
        this.signIns.set(id, signIn);
        return this.connection(id);
      }
      case '/api/google/token':
        return this.connection(query.get('authorization_id') ?? sent.authorizationId);
      case '/api/google/disconnect':
        return this.signIns.delete(sent.authorizationId)
          ? [200, { disconnected: true }]
          : [400, { error: 'unknown_authorization' }];
      default:
        return [404, {}];
    }
  }

  private connection(authorizationId: string): Answer {
    const signIn = this.signIns.get(authorizationId);
    if (!signIn) return [400, { error: 'unknown_authorization' }];
    return [
      200,
      {
        provider: 'google',
        subject: `drive:${signIn.account}`,
        accessToken: this.token(signIn.account),
        oauthClientId: signIn.clientId,
        expiresAt: this.now() + 3_600_000,
        connectedAt: signIn.connectedAt,
        authorization: 'server',
        authorizationId,
      },
    ];
  }

  // --- Google itself

  private refresh({ body }: GoogleRequest): Answer {
    const signIn = this.signIns.get(new URLSearchParams(body.toString()).get('refresh_token') ?? '');
    if (!signIn) return [400, { error: 'invalid_grant' }, CORS];
    return [200, { access_token: this.token(signIn.account), expires_in: 3600, token_type: 'Bearer' }, CORS];
  }

  private drive({ method, path, query, headers, body }: GoogleRequest, account: string): Answer {
    const folder = this.folder(account);
    if (path === '/drive/v3/about') return [200, { user: { permissionId: account } }, CORS];
    if (path === '/upload/drive/v3/files') return [200, this.store(folder, headers['content-type'] ?? '', body), CORS];
    if (path === '/drive/v3/files') return [200, this.page(folder, query), CORS];
    const id = decodeURIComponent(path.replace('/drive/v3/files/', ''));
    const file = folder.get(id);
    if (!file) return [404, {}, CORS];
    if (method !== 'DELETE') return [200, file.bytes, CORS];
    folder.delete(id);
    return [204, undefined, CORS];
  }

  private store(folder: Map<string, StoredFile>, contentType: string, body: Buffer): CloudFile {
    const boundary = `\r\n--${/boundary=(.+)$/.exec(contentType)?.[1]}`;
    const metadataAt = body.indexOf('\r\n\r\n') + 4;
    const metadataEnd = body.indexOf(boundary, metadataAt);
    const bytesAt = body.indexOf('\r\n\r\n', metadataEnd) + 4;
    const bytes = body.subarray(bytesAt, body.lastIndexOf(`${boundary}--`));
    const { name, description } = JSON.parse(body.subarray(metadataAt, metadataEnd).toString());
    this.created += 1;
    const file = {
      id: `file-${this.created}`,
      name,
      modifiedTime: new Date(this.now()).toISOString(),
      size: String(bytes.length),
      description,
    };
    folder.set(file.id, { ...file, bytes });
    return file;
  }

  private page(folder: Map<string, StoredFile>, query: URLSearchParams): object {
    const [, quoted = ''] = /^name contains '(.*)' and trashed = false$/.exec(query.get('q') ?? '') ?? [];
    const prefix = quoted.replace(/\\(.)/g, '$1');
    const found = [...folder.values()].filter((file) => file.name.startsWith(prefix) && !this.isLate(file));
    if (query.get('orderBy') === 'modifiedTime desc') {
      found.reverse().sort((a, b) => Date.parse(b.modifiedTime ?? '') - Date.parse(a.modifiedTime ?? ''));
    }
    const start = Number(query.get('pageToken'));
    const end = start + Number(query.get('pageSize'));
    const files = found.slice(start, end).map(({ bytes: _, ...file }) => file);
    return { files, ...(end < found.length && { nextPageToken: String(end) }) };
  }
}

function refusal(fault: GoogleFault | undefined): Answer | undefined {
  if (fault === 'unauthorized') return [401, {}, CORS];
  if (fault === 'denied') return [403, { error: { errors: [{ reason: 'domainPolicy' }] } }, CORS];
  if (fault === 'full') return [403, { error: { errors: [{ reason: 'storageQuotaExceeded' }] } }, CORS];
  return fault === 'limited' ? [429, {}, CORS] : undefined;
}

function send(response: ServerResponse, [status, body, headers = {}]: Answer): void {
  const bytes = Buffer.isBuffer(body) ? body : Buffer.from(body ? JSON.stringify(body) : '');
  response.writeHead(status, status === 204 ? headers : { ...headers, 'Content-Length': bytes.length }).end(bytes);
}
