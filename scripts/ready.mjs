// Installs what the lock file names, if it is not there yet, then runs the command that follows on the project's own
// Node: `node scripts/ready.mjs expo start`. Runs before anything is installed, on any Node from 20 on.

import { spawn, spawnSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { fileURLToPath } from 'node:url';

const root = fileURLToPath(new URL('..', import.meta.url)); // import.meta.dirname came with Node 20.11
const ownNode = join(root, 'node_modules/node/bin');
const windows = process.platform === 'win32';
const shell = process.ppid; // npm's

if (!isInstalled()) {
  console.error('Installing packages…');
  process.on('SIGINT', () => {}); // after Ctrl+C npm still clears up, and the next start must not meet it
  // NODE_ENV or npm's settings may leave out what only the build needs.
  const command = 'npm ci --include=dev --include=optional --no-audit --no-fund --loglevel=error';
  const { status } = spawnSync(command, { cwd: root, stdio: ['ignore', 2, 2], shell: true });
  if (status !== 0) process.exit(1);
  if (!existsSync(ownNode)) {
    console.error(`npm has not run the install scripts that are needed here. Run: ${command} --no-ignore-scripts`);
    process.exit(1);
  }
}
run(process.argv.slice(2));

/** npm notes what it has installed in a lock file of its own. Packages for other systems are missing there. */
function isInstalled() {
  if (!existsSync(ownNode) || !existsSync(join(root, 'node_modules/.package-lock.json'))) return false;
  const installed = packages('node_modules/.package-lock.json');
  return Object.entries(packages('package-lock.json')).every(
    ([path, { optional, version }]) => path === '' || optional || installed[path]?.version === version,
  );
}

function packages(lockFile) {
  return JSON.parse(readFileSync(join(root, lockFile), 'utf8')).packages;
}

function run([command, ...args]) {
  const PATH = join(root, 'node_modules/.bin') + delimiter + process.env.PATH;
  const env = { ...process.env, PATH, EXPO_NO_TELEMETRY: '1' };
  const child = spawn(command, args, { cwd: root, env, stdio: 'inherit', shell: windows });
  for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => child.kill(signal));
  // When npm is told to end, only its shell hears of it.
  setInterval(() => process.ppid === shell || child.kill(), 500).unref();
  child.on('exit', (code) => process.exit(code ?? 1));
}
