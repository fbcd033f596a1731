import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { onTestFinished, vi } from 'vitest';
import { GoogleStandIn } from './googleStandIn';

/** Where the app is served in tests that ask the site's own service. */
export const TEST_SITE = 'https://quonda.test';
const ADDRESSES = /^https:\/\/((www|oauth2)\.googleapis\.com|quonda\.test)/;
const realFetch = fetch;

/** Answers on this machine in place of Google, until the test is over. */
export async function startGoogleStandIn(): Promise<GoogleStandIn> {
  const google = new GoogleStandIn();
  const server = createServer(google.answer);
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  const { port } = server.address() as AddressInfo;
  vi.stubGlobal('fetch', (url: string, request?: RequestInit) =>
    realFetch(url.replace(ADDRESSES, `http://127.0.0.1:${port}`), request),
  );
  onTestFinished(() => {
    vi.unstubAllGlobals();
    server.close().closeAllConnections();
  });
  return google;
}
