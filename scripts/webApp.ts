import { spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, globSync, readFileSync, statSync, writeFileSync } from 'node:fs';

const FOLDER = 'dist/web';
const STAMP = 'dist/web.stamp';
const SOURCES = ['{src,public,assets,modules}/**/*', 'index.ts', 'app.json', '*.config.*', 'package-lock.json'];

/** The folder of the built web app, which is built anew only when a source file has changed. */
export function buildWebApp(): string {
  const stamp = sourceStamp();
  if (existsSync(STAMP) && readFileSync(STAMP, 'utf8') === stamp) return FOLDER;
  console.error('Building the web app…');
  const { status } = spawnSync('expo', ['export', '--platform', 'web', '--output-dir', FOLDER], {
    env: { ...process.env, EXPO_OFFLINE: '1', CI: '1' },
    stdio: ['ignore', 'ignore', 'inherit'],
    shell: process.platform === 'win32',
  });
  if (status !== 0) throw new Error('The web app does not build.');
  writeFileSync(STAMP, stamp);
  return FOLDER;
}

function sourceStamp(): string {
  const hash = createHash('sha256');
  for (const file of globSync(SOURCES).sort()) {
    if (!/\.test\.tsx?$/.test(file) && statSync(file).isFile()) hash.update(file).update(readFileSync(file));
  }
  return hash.digest('hex');
}

if (import.meta.main) buildWebApp();
