import { existsSync } from 'node:fs';
import { parseArgs } from 'node:util';
import { runInBrowser, runInNode } from './modules.ts';

/** `npm run bench -- ledger vault` prints the measurements of these groups, without a name those of all groups. */

const GROUPS = ['localization', 'ledger', 'vault', 'backup', 'cloud', 'ui', 'root', 'app'];
/** Parts of a group that takes long, measured only when they are named. */
const PARTS = ['appLimits'];

export interface Measurement {
  readonly name: string;
  readonly value: number;
  readonly unit: string;
  /** What the value should stay below. It is printed beside it; nothing judges it here. */
  readonly limit?: number;
}

const { values, positionals } = parseArgs({ options: { json: { type: 'boolean' } }, allowPositionals: true });
const unknown = positionals.filter((name) => ![...GROUPS, ...PARTS].includes(name));
if (unknown.length > 0)
  throw new Error(`No group named ${unknown.join(', ')}: there are ${[...GROUPS, ...PARTS].join(', ')}.`);

const all: Measurement[] = [];
for (const group of positionals.length > 0 ? positionals : GROUPS) {
  const measurements = await measureGroup(group);
  all.push(...measurements);
  if (!values.json) for (const measurement of measurements) console.log(line(measurement));
}
if (values.json) console.log(JSON.stringify(all, null, 2));

/** What a group measures in Node stands in `<group>.ts`, what it measures in a browser in `<group>.browser.ts`. */
async function measureGroup(group: string): Promise<readonly Measurement[]> {
  const [inNode, inBrowser] = [`bench/${group}.ts`, `bench/${group}.browser.ts`];
  return [
    ...(existsSync(inNode) ? await runInNode<Measurement[]>(inNode) : []),
    ...(existsSync(inBrowser) ? await runInBrowser<Measurement[]>(inBrowser) : []),
  ];
}

function line({ name, value, unit, limit }: Measurement): string {
  const figure = value.toLocaleString('en', { maximumSignificantDigits: 3 });
  return `${name.padEnd(64)}${figure.padStart(9)} ${unit}${limit === undefined ? '' : `  (limit ${limit})`}`;
}
