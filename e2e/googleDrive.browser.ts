import { cloudStorage } from '../src/cloud/storage/cloudStorage';
import type { GoogleConnection } from '../src/ledger/cloudTypes';

/** Signs in as a press of the button does, on a page that names the site's client. */
export async function connect(): Promise<GoogleConnection> {
  const page = await (await fetch('/')).text();
  const client = new DOMParser().parseFromString(page, 'text/html').querySelector('meta[name="google-client-id"]');
  if (client) document.head.append(client);
  const { connectGoogle } = await import('../src/cloud/storage/connectGoogle');
  return connectGoogle();
}

/** What comes back of a text that went up. */
export async function keep(google: GoogleConnection, name: string, text: string): Promise<string> {
  const storage = cloudStorage({ google }, 'google');
  await storage.upload(name, new TextEncoder().encode(text), undefined, {});
  const [file] = await storage.list(name, {});
  return file ? new TextDecoder().decode(await storage.download(file, {})) : '';
}
