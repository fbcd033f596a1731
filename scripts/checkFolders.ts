// No two neighbouring folders import each other, so that each can be read without the other, and pages share only what
// stands below them. Part of `npm test`.

import { existsSync, globSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

const IMPORT = /(?:from|import) *\(?'(\.[^']+)'/g;
const ENDINGS = ['.ts', '.tsx', '.web.ts', '.web.tsx', ''];
const TESTS = /\.test\.tsx?$|\/testing\//;
/** What several pages show. The other folders of `screens/` are pages, which know nothing of each other. */
const PAGE_TO_PAGE = /^src\/screens\/\w+ → src\/screens\/(?!rows$|rates$|budgets$|backup$|cloud$)/;

/** An import that leads from one folder into a neighbour, and the file that has it. */
const ways = new Map<string, string>();
for (const file of globSync('src/**/*.{ts,tsx}').filter((name) => !TESTS.test(name))) {
  for (const [, path = ''] of readFileSync(file, 'utf8').matchAll(IMPORT)) {
    const target = ENDINGS.map((ending) => join(dirname(file), path) + ending).find((name) => existsSync(name));
    const way = target && wayBetween(file.split('/'), target.split('/'));
    if (way) ways.set(way, file);
  }
}

const loops = [...ways].filter(([way]) => way < turned(way) && ways.has(turned(way)));
for (const [way, file] of loops) console.log(`${way}, and back\n  ${file}\n  ${ways.get(turned(way))}`);
if (loops.length > 0) console.log('Move what both folders need down, or give it as a parameter.');

const pagesOfPages = [...ways].filter(([way]) => PAGE_TO_PAGE.test(way));
for (const [way, file] of pagesOfPages) console.log(`${way}\n  ${file}`);
if (pagesOfPages.length > 0) console.log('Move what both pages show to a folder of `screens/` that they share.');

if (loops.length + pagesOfPages.length > 0) process.exitCode = 1;

/** The two folders in which the paths part. A folder's own files and its subfolders may know each other. */
function wayBetween(from: readonly string[], to: readonly string[]): string | undefined {
  const parting = from.findIndex((name, index) => name !== to[index]);
  const areFolders = parting < from.length - 1 && parting < to.length - 1;
  if (!areFolders) return undefined;
  return [from, to].map((path) => path.slice(0, parting + 1).join('/')).join(' → ');
}

function turned(way: string): string {
  return way.split(' → ').reverse().join(' → ');
}
