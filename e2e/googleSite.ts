import { cpSync, mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { createServer } from 'node:https';
import type { AddressInfo } from 'node:net';
import { join } from 'node:path';
import type { BrowserContext } from 'playwright';
import { webAppListener } from '../scripts/server.ts';
import { buildWebApp } from '../scripts/webApp.ts';
import { GoogleStandIn } from '../src/cloud/testing/googleStandIn.ts';
import { selfSignedCertificate } from './selfSignedCertificate.ts';

const GOOGLE_PATHS = /^\/(api\/google|drive|upload|token)\b/;
const GOOGLE_HOSTS = /^https:\/\/(www|oauth2)\.googleapis\.com(?=\/)/;

/** A site that offers Google Drive: the built app, the site's own sign-in service, and what stands in for Google. */
export interface GoogleSite {
  readonly url: string;
  readonly google: GoogleStandIn;
  /** Leads a device that asks for Google to the stand-in. */
  redirect(context: BrowserContext): Promise<void>;
  close(): void;
}

export async function serveGoogleSite(): Promise<GoogleSite> {
  const google = new GoogleStandIn();
  const folder = namedClient(buildWebApp());
  const app = webAppListener(folder);
  const server = createServer(selfSignedCertificate(), (request, response) =>
    (GOOGLE_PATHS.test(request.url ?? '') ? google.answer : app)(request, response),
  );
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  const url = `https://localhost:${(server.address() as AddressInfo).port}`;
  return {
    url,
    google,
    async redirect(context) {
      // Each page of a driven browser says that it has the focus. One that waits for its sign-in window has not, and
      // would take a slow window for a closed one.
      await context.addInitScript(() => {
        document.hasFocus = () => false;
        // Otherwise a machine without a network has the app wait for one.
        Object.defineProperty(navigator, 'onLine', { value: true });
      });
      await context.route(GOOGLE_HOSTS, (route) =>
        route.continue({ url: route.request().url().replace(GOOGLE_HOSTS, url) }),
      );
    },
    close() {
      server.close().closeAllConnections();
      rmSync(folder, { recursive: true });
    },
  };
}

/** A copy of the app whose page names a client, as the README tells whoever runs such a site. */
function namedClient(app: string): string {
  mkdirSync('dist/sites', { recursive: true });
  const folder = mkdtempSync('dist/sites/google-');
  cpSync(app, folder, { recursive: true });
  const page = join(folder, 'index.html');
  const html = readFileSync(page, 'utf8');
  writeFileSync(page, html.replace(/(name="google-client-id" content=")(?=")/, '$1quonda-test'));
  return folder;
}
