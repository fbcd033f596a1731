import { spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, globSync, readFileSync, renameSync, rmSync, statSync, writeFileSync } from 'node:fs';

const FOLDER = 'dist/web';
const STAMP = 'dist/web.stamp';
const SOURCES = [
  '{src,public,assets,modules}/**/*',
  'index.ts',
  'app.json',
  '*.config.*',
  'package-lock.json',
  'scripts/{webApp.ts,licences.cjs}',
];

/** What the first page draws with. Browsers ask for it together with the app, and not only when that has started. */
const FIRST_FILES = [
  { files: 'assets/src/ui/icons/fonts/*.ttf', link: 'rel="preload" as="font" type="font/ttf" crossorigin' },
  // Devices that have a vault never show it, and browsers complain about a file that was preloaded in vain.
  { files: 'assets/src/screens/gate/artwork/welcome.*.svg', link: 'rel="prefetch" as="image"' },
];

/** The folder of the built web app, which is built anew only when a source file has changed. */
export function buildWebApp(): string {
  const stamp = sourceStamp();
  if (existsSync(FOLDER) && existsSync(STAMP) && readFileSync(STAMP, 'utf8') === stamp) return FOLDER;
  console.error('Building the web app…');
  rmSync(STAMP, { force: true }); // a build that fails or is stopped leaves half a folder
  const { status } = spawnSync('expo', ['export', '--platform', 'web', '--output-dir', FOLDER], {
    env: { ...process.env, EXPO_OFFLINE: '1', CI: '1' },
    stdio: ['ignore', 'ignore', 'inherit'],
    shell: process.platform === 'win32',
  });
  if (status !== 0) throw new Error('The web app does not build.');
  renameSync('dist/licences/web.txt', `${FOLDER}/licences.txt`); // written by metro.config.cjs
  announceFirstFiles();
  writeFileSync(STAMP, stamp);
  return FOLDER;
}

function announceFirstFiles(): void {
  const links = FIRST_FILES.flatMap(({ files, link }) =>
    globSync(files, { cwd: FOLDER }).map((file) => `<link ${link} href="/${file.replaceAll('\\', '/')}" />`),
  );
  const page = `${FOLDER}/index.html`;
  writeFileSync(page, readFileSync(page, 'utf8').replace('</head>', `${links.join('')}</head>`));
}

function sourceStamp(): string {
  const hash = createHash('sha256');
  for (const file of globSync(SOURCES).sort()) {
    if (!/\.test\.tsx?$/.test(file) && statSync(file).isFile()) hash.update(file).update(readFileSync(file));
  }
  return hash.digest('hex');
}

if (import.meta.main) buildWebApp();
