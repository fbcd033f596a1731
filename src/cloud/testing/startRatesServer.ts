import { createServer, type RequestListener } from 'node:http';
import type { AddressInfo } from 'node:net';
import { onTestFinished } from 'vitest';
import { RATES_ADDRESS } from '../rates/ratesAddress';

const realFetch = fetch;

/** Answers on this machine in place of the public rates service, until the test is over. */
export async function startRatesServer(answer: RequestListener) {
  let requests = 0;
  const server = createServer((request, response) => {
    requests += 1;
    answer(request, response);
  });
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  onTestFinished(() => server.close().closeAllConnections());
  const { port } = server.address() as AddressInfo;
  return {
    requests: () => requests,
    /** Finds this server at the service's address. */
    fetch: (url: string, request?: RequestInit) =>
      realFetch(url.replace(RATES_ADDRESS, `http://127.0.0.1:${port}/`), request),
  };
}
