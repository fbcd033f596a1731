/** Random lives of several devices, told in the same sentences as the known cases. */

/** The same numbers for the same seed. */
export function seededRandom(seed: number): (below: number) => number {
  let state = seed * 2654435761;
  return (below) => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) % below;
  };
}

export function randomLife(devices: readonly string[], length: number, random: (below: number) => number): string[] {
  const pick = <T>(list: readonly T[]) => list[random(list.length)] as T;
  const names: string[] = [];
  const newName = (kind: string) => {
    names.push(`${kind}${names.length}`);
    return names.at(-1) as string;
  };
  const known = () => (names.length > 0 ? pick(names) : 'nothing');
  const categories = ['Groceries', 'Food', 'Bills', 'Fees', 'Odds'];
  const syncing = [
    'syncs',
    'syncs',
    'syncs',
    'begins',
    'until upload',
    'passes',
    'passes',
    'finishes',
    'sees an old list',
    'breaks off',
    'locks',
    'decides',
    'decides',
  ];
  const edits: readonly (() => string)[] = [
    () => `add ${newName('entry')}`,
    () => `add ${newName('entry')} in ${pick(categories)}`,
    () => `edit ${known()}`,
    () => `edit ${known()}`,
    () => `edit ${known()}`,
    () => `note ${known()}`,
    () => `date ${known()}`,
    () => `split ${known()}`,
    () => `photograph ${known()}`,
    () => `remove ${known()}`,
    () => 'undo',
    () => `move ${newName('transfer')}${pick(['', ' back'])}${pick(['', '', ' with a fee'])}`,
    () => `count ${pick(['bank', 'cash', 'savings'])} in ${pick(['EUR', 'USD', 'KWD'])}`,
    () => `schedule ${newName('schedule')}`,
    () => 'catch up',
    () => `${pick(['drop', 'raise', 'pause', 'resume'])} the schedule ${known()}`,
    () => `rename ${pick(categories)} to ${pick(categories)}`,
    () => `merge ${pick(categories)} into ${pick(categories)}`,
    () => pick(['add a budget', 'drop the budget', `call the wallet ${pick(['home', 'away'])}`]),
    () =>
      random(4) > 0
        ? pick(['catch up', 'catch up', 'back up', 'restore the backup'])
        : pick(['remove wallet bank', 'remove wallet cash', 'add a wallet', 'remove wallet savings']),
  ];
  return Array.from({ length }, () => {
    if (random(100) === 0) return `the cloud is ${pick(['emptied', 'copied', 'copied', 'set back', 'set back'])}`;
    const chance = random(20);
    if (chance === 0)
      return pick(['at the same moment', ...['0.01', '0.5', '1', '2', '40'].map((days) => `wait ${days}`)]);
    return `${pick(devices)} ${chance < 9 ? pick(syncing) : pick(edits)()}`;
  });
}
