import { readFileSync } from 'node:fs';
import { basename } from 'node:path';
import type { JSHandle, Page } from 'playwright';
import { bundleForBrowser } from '../scripts/bundle.ts';

const bundles = new Map<string, Promise<string>>();

/** Takes the page to the app's address, but without the app, and imports a module there that uses the app's own. */
export async function importModule<Module>(page: Page, entry: string): Promise<JSHandle<Module>> {
  const bundle = bundles.get(entry) ?? bundleForBrowser(entry);
  bundles.set(entry, bundle);
  const folder = await bundle;
  const path = `/${basename(folder)}/`;
  await page.route(`**${path}*.js`, (route) => {
    const name = new URL(route.request().url()).pathname.replace(path, '');
    return route.fulfill({ contentType: 'text/javascript', body: readFileSync(`${folder}/${name}`) });
  });
  await page.goto('/privacy.html');
  return page.evaluateHandle<Module>(`import('${path}main.js')`); // as text, because test runners rewrite imports
}
