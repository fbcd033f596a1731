import { spawn } from 'node:child_process';
import { findBrowser } from './browser.ts';

/** `npm test`: all that must hold before a change is shared. A step prints one line, or everything when it fails. */

interface Step {
  readonly name: string;
  readonly command: string;
  readonly timeZone?: string;
  /** Has something to tell when all is well, too. */
  readonly tells?: boolean;
}

/** Lanes run side by side, the steps of a lane one after another. */
const LANES: readonly (readonly Step[])[] = [
  [
    { name: 'Web app', command: 'node scripts/webApp.ts' },
    { name: 'What a person does in the browser', command: 'vitest run --config e2e/vitest.config.ts' },
  ],
  [
    { name: 'Types on phones', command: 'tsc -p tsconfig.json' },
    { name: 'Types in the browser', command: 'tsc -p tsconfig.web.json' },
    { name: 'Lint and the order of the layers', command: 'biome check --error-on-warnings' },
    { name: 'Neighbouring folders', command: 'node scripts/checkFolders.ts' },
    { name: 'Nothing without a use', command: 'knip' },
    { name: 'Texts and translations', command: 'node scripts/checkTexts.ts', tells: true },
    { name: 'Unit tests', command: 'vitest run' },
    // Chile changes its clocks at midnight, so a day there can begin at one o'clock.
    { name: 'Dates where clocks change', command: 'vitest run src/ledger', timeZone: 'America/Santiago' },
    { name: 'Unit tests in the browser', command: 'vitest run --config vitest.browser.config.ts' },
  ],
  [{ name: 'Drawing on phones', command: 'jest' }],
  [
    { name: 'Android bundle', command: 'expo export --platform android --output-dir dist/android' },
    { name: 'iOS bundle', command: 'expo export --platform ios --output-dir dist/ios' },
  ],
];

const total = { passed: 0, failed: 0 };
const failedSteps: string[] = [];
try {
  findBrowser(); // several steps need it, and would all install it at once
} catch {
  // They fail and say what is missing. The others can do without.
}
Reflect.deleteProperty(process.env, 'NODE_ENV'); // each tool sets its own: React cannot test what it draws in production
await Promise.all(LANES.map(runLane));

if (failedSteps.length > 0) {
  console.log(`\nFailed: ${failedSteps.join(', ')}`);
  process.exitCode = 1;
}
console.log(`\n${total.passed} passed, ${total.failed} failed`);

async function runLane(steps: readonly Step[]): Promise<void> {
  for (const step of steps) await runStep(step);
}

async function runStep({ name, command, timeZone = 'UTC', tells = false }: Step): Promise<void> {
  const start = performance.now();
  const { exitCode, output } = await run(command, timeZone);
  const seconds = ((performance.now() - start) / 1000).toFixed(1);
  // Vitest and Jest both close with a line such as "Tests  1 failed | 12 passed".
  const tests = /^\s*Tests:? .*/m.exec(output)?.[0] ?? '';
  const count = (result: string) => Number(new RegExp(`(\\d+) ${result}`).exec(tests)?.[1] ?? 0);
  total.passed += count('passed');
  total.failed += count('failed');

  if (exitCode !== 0) {
    failedSteps.push(name);
    console.log(`\n${output.trim()}\n`);
  }
  const passed = tests && `, ${count('passed')} tests`;
  console.log(exitCode === 0 ? `✓ ${name} (${seconds} s${passed})` : `✗ ${name} (${seconds} s)`);
  if (exitCode !== 0) return;
  if (tells) console.log(output.trim().replace(/^/gm, '  '));
  for (const [line] of output.matchAll(/^.*\(retry x\d+\)$/gm)) console.log(`  failed first, then passed:${line}`);
}

function run(command: string, timeZone: string): Promise<{ exitCode: number | null; output: string }> {
  const env = { ...process.env, TZ: timeZone, CI: '1', NO_COLOR: '1', FORCE_COLOR: undefined, EXPO_OFFLINE: '1' };
  const child = spawn(command, { shell: true, env, stdio: ['ignore', 'pipe', 'pipe'] });
  let output = '';
  for (const stream of [child.stdout, child.stderr]) stream.setEncoding('utf8').on('data', (text) => (output += text));
  return new Promise((resolve) => child.on('close', (exitCode) => resolve({ exitCode, output })));
}
