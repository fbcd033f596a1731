import { type StdioOptions, spawnSync } from 'node:child_process';
import { accessSync, constants, existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome', 'chrome.exe'];
const MAC_APPS = ['Google Chrome', 'Chromium'].map((name) => `/Applications/${name}.app/Contents/MacOS/${name}`);

/** The path of the Chromium or Chrome that tests, measurements and pictures use. Debian's is installed where we may. */
export function findBrowser(): string {
  const chosen = process.env.QUONDA_BROWSER;
  if (chosen) return chosen;
  const found = installedBrowser() ?? (canInstall() ? installBrowser() : undefined);
  if (found) return found;
  throw new Error(
    'This needs Chromium or Google Chrome. Install one of them, or set QUONDA_BROWSER to the path of its program.',
  );
}

function installedBrowser(): string | undefined {
  const folders = (process.env.PATH ?? '').split(delimiter);
  return [...folders.flatMap((folder: string) => NAMES.map((name) => join(folder, name))), ...MAC_APPS].find(isProgram);
}

function isProgram(path: string): boolean {
  try {
    accessSync(path, constants.X_OK);
    return true;
  } catch {
    return false;
  }
}

function canInstall(): boolean {
  return existsSync('/etc/debian_version') && process.getuid?.() === 0;
}

function installBrowser(): string | undefined {
  console.log('Installing Chromium…');
  const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' };
  const stdio: StdioOptions = ['ignore', 'ignore', 'inherit'];
  spawnSync('apt-get', ['update', '-qq'], { env, stdio });
  const packages = ['chromium', 'fonts-liberation', 'fonts-dejavu-core']; // the last one has Arabic letters
  spawnSync('apt-get', ['install', '-qq', '-y', '--no-install-recommends', ...packages], { env, stdio });
  return installedBrowser();
}
