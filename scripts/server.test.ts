import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { connect, createServer, type Server } from 'node:net';
import { networkInterfaces, tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { serveWebApp, type WebServer } from './server.ts';

/** What this machine has of them: many containers are without "::1". */
const LOOPBACK = ['127.0.0.1', '::1'].filter((host) =>
  Object.values(networkInterfaces()).some((addresses) => addresses?.some(({ address }) => address === host)),
);

let folder = '';
let server: WebServer | undefined;
let stranger: Server | undefined;

beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'web-app-'));
  writeFileSync(join(folder, 'index.html'), 'the app');
});
afterEach(() => {
  server?.close();
  stranger?.close();
  rmSync(folder, { recursive: true });
});

/** Another program of this machine, that wants the same port. */
function occupy(host: string, port: number): Promise<number> {
  const other = createServer();
  return new Promise((resolve, reject) =>
    other.on('error', reject).listen(port, host, () => {
      stranger = other;
      resolve((other.address() as { port: number }).port);
    }),
  );
}

/** What comes back for the bytes of a request, over a connection of its own. */
async function answer(host: string, port: number, request: string): Promise<string> {
  const socket = connect(port, host).setEncoding('utf8');
  socket.write(request);
  let text = '';
  for await (const part of socket) text += part;
  return text;
}

const get = (path: string) => `GET ${path} HTTP/1.1\r\nHost: localhost\r\nConnection: close\r\n\r\n`;

test.each(LOOPBACK)('the app answers at %s and leaves it to nobody else', async (host) => {
  server = await serveWebApp(folder, 0);
  const port = Number(new URL(server.url).port);
  expect(await answer(host, port, get('/'))).toContain('the app');
  await expect(occupy(host, port)).rejects.toThrow('EADDRINUSE');
});

test.each(LOOPBACK)('nothing is served while another program holds %s', async (taken) => {
  const port = await occupy(taken, 0);
  await expect(serveWebApp(folder, port)).rejects.toThrow('EADDRINUSE');
  for (const free of LOOPBACK.filter((host) => host !== taken))
    await expect(answer(free, port, get('/'))).rejects.toThrow('ECONNREFUSED');
});

test('no request ends the server', async () => {
  server = await serveWebApp(folder, 0);
  const port = Number(new URL(server.url).port);
  const paths = [
    '//',
    '///',
    '//?',
    '//:80',
    '//[',
    '//%',
    '/\\',
    'http://',
    'http://[::1',
    '*',
    '/%',
    '/..%2f..',
    '/a.png',
  ];
  const requests = [...paths.map(get), 'CONNECT // HTTP/1.1\r\n\r\n', 'OPTIONS * HTTP/1.0\r\n\r\n', 'nonsense\r\n\r\n'];
  for (const request of requests) await answer('127.0.0.1', port, request);
  expect(await answer('127.0.0.1', port, get('/'))).toContain('the app');
});
