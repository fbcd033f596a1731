/**
 * The smallest lives of two devices in which something once went wrong. A and B hold one vault with the wallets "cash" and
 * "bank", and at the end they sync until nothing moves.
 */
export interface SyncCase {
  readonly name: string;
  readonly steps: readonly string[];
  /** The titles that then stand in both wallets. */
  readonly entries?: readonly string[];
  readonly budgets?: number;
  /** The most questions that may be asked. */
  readonly questions?: number;
}

export const SYNC_CASES: readonly SyncCase[] = [
  {
    name: 'two devices send at the same time',
    steps: ['A add coffee', 'B add bread', 'B begins', 'B until upload', 'A syncs', 'B finishes', 'A syncs'],
    entries: ['bread', 'coffee'],
    questions: 0,
  },
  {
    name: "the cloud's app data was deleted, and the device that knows less is back first",
    steps: ['A add coffee', 'A syncs', 'the cloud is emptied', 'B syncs', 'A syncs'],
    entries: ['coffee'],
  },
  {
    name: 'an entry that a review kept is not deleted by the next device',
    steps: [
      'A add coffee',
      'A syncs',
      'B syncs',
      'A edit coffee',
      'A remove coffee',
      'B edit coffee',
      'B syncs',
      'A syncs',
      'A keeps it',
    ],
    entries: ['coffee'],
  },
  {
    name: 'a renamed category with a new entry from the other device',
    steps: ['A rename Groceries to Food', 'B add bread in Groceries', 'A syncs', 'B syncs'],
    entries: ['bread'],
    questions: 0,
  },
  {
    name: 'a merged category with a new entry from the other device',
    steps: [
      'A rename Groceries to Food',
      'A syncs',
      'B syncs',
      'A merge Food into Bills',
      'B add bread in Food',
      'A syncs',
      'B syncs',
    ],
    entries: ['bread'],
    questions: 0,
  },
  {
    name: 'a removed wallet that got a transfer meanwhile',
    steps: ['A move rent', 'A syncs', 'B syncs', 'A remove wallet bank', 'B move gift', 'A syncs', 'B syncs'],
    entries: ['gift', 'gift', 'rent', 'rent'],
  },
  {
    name: 'each removes the wallet that the other keeps',
    steps: ['A syncs', 'B syncs', 'A remove wallet bank', 'B remove wallet cash', 'A syncs', 'B syncs'],
  },
  {
    name: 'a deleted transfer of which the other device changed one side',
    steps: ['A move rent', 'A syncs', 'B syncs', 'A remove rent', 'B raise rent', 'A syncs', 'B syncs'],
    entries: ['rent', 'rent'],
  },
  {
    name: 'one device alone, whose connection broke after it had sent',
    steps: [
      'A add coffee',
      'A syncs',
      'A edit coffee',
      'A begins',
      'A until upload',
      'A passes',
      'A breaks off',
      'A edit coffee',
      'A syncs',
    ],
    entries: ['coffee'],
    questions: 0,
  },
  {
    name: 'one device alone, locked after it had sent',
    steps: [
      'A add coffee',
      'A syncs',
      'A edit coffee',
      'A begins',
      'A until upload',
      'A passes',
      'A locks',
      'A edit coffee',
      'A syncs',
    ],
    entries: ['coffee'],
    questions: 0,
  },
  {
    name: 'a budget deleted after the connection broke stays deleted',
    steps: [
      'A syncs',
      'A add a budget',
      'A begins',
      'A until upload',
      'A passes',
      'A breaks off',
      'A drop the budget',
      'A syncs',
    ],
    budgets: 0,
    questions: 0,
  },
  {
    name: 'an edit while a cycle runs',
    steps: [
      'A add coffee',
      'A syncs',
      'A edit coffee',
      'A begins',
      'A until upload',
      'A passes',
      'A edit coffee',
      'A finishes',
      'A syncs',
    ],
    entries: ['coffee'],
    questions: 0,
  },
  {
    name: 'both delete the same entry',
    steps: [
      'A add coffee',
      'A syncs',
      'B syncs',
      'A remove coffee',
      'wait 0.01',
      'B remove coffee',
      'A syncs',
      'B syncs',
    ],
    entries: [],
    questions: 0,
  },
  {
    name: 'both move money for the first time',
    steps: ['A move rent', 'B move gift back', 'A syncs', 'B syncs'],
    entries: ['gift', 'gift', 'rent', 'rent'],
    questions: 0,
  },
  {
    name: 'an occurrence that both recorded, deleted here and changed there',
    steps: [
      'A schedule gym',
      'A syncs',
      'B syncs',
      'wait 1',
      'A catch up',
      'B catch up',
      'A remove the last gym',
      'B edit the last gym',
      'A syncs',
      'B syncs',
    ],
    entries: ['gym', 'gym'],
  },
  {
    name: 'a schedule that went on to different days on two devices',
    steps: [
      'A schedule gym',
      'A syncs',
      'B syncs',
      'wait 1',
      'A catch up',
      'wait 1',
      'B catch up',
      'A syncs',
      'B syncs',
    ],
    questions: 0,
  },
  {
    name: 'the last head goes while another device builds on it',
    steps: [
      'A add coffee',
      'A syncs',
      'B syncs',
      'wait 40',
      'B add bread',
      'B begins',
      'B until upload',
      'A add tea',
      'A add milk',
      'A add jam',
      'A add eggs',
      'A syncs',
      'A add rice',
      'A syncs',
      'B finishes',
      'A syncs',
      'B syncs',
    ],
    entries: ['bread', 'coffee', 'eggs', 'jam', 'milk', 'rice', 'tea'],
    questions: 0,
  },
  {
    name: 'a wallet that is new to the other device, and then nothing',
    steps: ['A add a wallet', 'A syncs', 'B syncs'],
    questions: 0,
  },
];
