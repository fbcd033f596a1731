import { globSync, readFileSync, statSync } from 'node:fs';
import { createServer, type OutgoingHttpHeaders, type RequestListener, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname, join } from 'node:path';
import { gzipSync } from 'node:zlib';
import { RATES_ADDRESS } from '../src/cloud/rates/ratesAddress.ts';
import { DRIVE_ADDRESS, DRIVE_UPLOAD_ADDRESS } from '../src/cloud/storage/googleAddresses.ts';

/** What the page may load and reach. A new outside host belongs here, together with the code that talks to it. */
const CONTENT_POLICY = [
  "default-src 'none'",
  "script-src 'self' 'wasm-unsafe-eval'", // Argon2 is WebAssembly.
  "style-src 'self' 'unsafe-inline'", // react-native-web writes its styles into the page.
  "img-src 'self' data: blob:",
  "font-src 'self'",
  `connect-src 'self' ${RATES_ADDRESS} ${DRIVE_ADDRESS} ${DRIVE_UPLOAD_ADDRESS}`,
  "base-uri 'none'",
  "form-action 'none'",
  "frame-ancestors 'none'",
].join('; ');

const TYPES: Record<string, string> = {
  '.css': 'text/css; charset=utf-8',
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.txt': 'text/plain; charset=utf-8',
  '.wasm': 'application/wasm',
};

interface ServedFile {
  readonly headers: OutgoingHttpHeaders;
  readonly plain: Buffer;
  readonly gzipped: Buffer;
}

export interface WebServer {
  readonly url: string;
  readonly close: () => void;
}

/** Browsers look for "localhost" at both. Whoever holds one of them could pass for the app there. */
const LOOPBACK = ['127.0.0.1', '::1'];

/** Serves the built app to this machine alone. Port 0 takes any free one. */
export async function serveWebApp(folder: string, port: number): Promise<WebServer> {
  const servers = await listen(port, webAppListener(folder));
  return { url: `http://localhost:${portOf(servers)}`, close: () => close(servers) };
}

/** Answers with the files of the built app. */
export function webAppListener(folder: string): RequestListener {
  const files = readFiles(folder);
  return (request, response) => {
    const [path = '/'] = (request.url ?? '/').split('?'); // not through URL, which refuses some of what can be sent
    // Paths without a file behind them are pages inside the app.
    const file = files.get(path) ?? (extname(path) ? undefined : files.get('/index.html'));
    if (!file) return response.writeHead(404).end();
    const gzip = request.headers['accept-encoding']?.includes('gzip');
    response.writeHead(200, gzip ? { ...file.headers, 'Content-Encoding': 'gzip' } : file.headers);
    response.end(gzip ? file.gzipped : file.plain);
  };
}

/** Takes one port at every loopback address that this machine has, or none at all. */
async function listen(port: number, answer: RequestListener): Promise<readonly Server[]> {
  const servers: Server[] = [];
  for (const host of LOOPBACK) {
    const server = createServer(answer);
    try {
      await new Promise<void>((resolve, reject) =>
        server.on('error', reject).listen({ host, port: portOf(servers) ?? port }, resolve),
      );
      servers.push(server);
    } catch (error) {
      const { code } = error as NodeJS.ErrnoException;
      if (code === 'EADDRNOTAVAIL' || code === 'EAFNOSUPPORT') continue;
      close(servers);
      if (code === 'EADDRINUSE' && port === 0) return listen(port, answer);
      throw error;
    }
  }
  return servers;
}

function portOf([server]: readonly Server[]): number | undefined {
  return (server?.address() as AddressInfo | undefined)?.port;
}

function close(servers: readonly Server[]): void {
  for (const server of servers) server.close().closeAllConnections();
}

/** All in memory, so that a page never mixes two builds when the app is built again meanwhile. */
function readFiles(folder: string): Map<string, ServedFile> {
  const names = globSync('**/*', { cwd: folder }).filter((name) => statSync(join(folder, name)).isFile());
  return new Map(
    names.map((name) => {
      const plain = readFileSync(join(folder, name));
      return [`/${name.replaceAll('\\', '/')}`, { headers: headersOf(name), plain, gzipped: gzipSync(plain) }];
    }),
  );
}

function headersOf(name: string): OutgoingHttpHeaders {
  const namedByContent = /[0-9a-f]{32}/.test(name);
  return {
    'Content-Type': TYPES[extname(name)] ?? 'application/octet-stream',
    'Cache-Control': namedByContent ? 'public, max-age=31536000, immutable' : 'no-cache',
    'Content-Security-Policy': CONTENT_POLICY,
    // Otherwise a page that opened the app could lead its tab to a look-alike later.
    'Cross-Origin-Opener-Policy': 'same-origin-allow-popups',
    'Referrer-Policy': 'no-referrer',
    'X-Content-Type-Options': 'nosniff',
    Vary: 'Accept-Encoding',
  };
}
