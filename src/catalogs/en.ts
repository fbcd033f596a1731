import type { Messages } from './messageCatalog';

/**
 * The source texts are English already. What stands here reads differently from its source,
 * changes with a count, or is named by an identifier. Other languages fall back to it.
 */
export const ENGLISH_CATALOG: Messages = {
  'The saved amount needs its original decimal settings.':
    'The original amount format is needed to read this correctly. No amounts changed.',
  'The saved rate does not match its exact value.': 'The saved rate details conflict. No amounts changed.',
  'The saved category list is invalid. No changes were saved.':
    'The saved categories could not be read. Nothing was changed.',
  'Some category names or references conflict. No changes were saved.':
    'Some categories conflict. No changes were saved.',
  'This backup needs the complete amount settings.':
    'This backup is missing details needed to read its amounts. Keep the original file.',
  'This backup needs the complete category references.':
    'This backup is missing category links. Keep the original file.',
  'This backup needs the complete rate history.': 'This backup is missing rate history. Keep the original file.',
  'Invalid saved exchange-rate choices.': 'Your saved rate choices could not be read.',
  'Invalid rate response.': 'The rate source returned an unreadable estimate.',
  'The external transfer has an invalid link.': 'This transfer has an invalid link. No amounts changed.',
  'The vault header is too large.': 'The protection details are too large. No new backup was created.',

  'Change between periods': 'Change', // a button has the same word for changing something
  'Weekly (tab)': 'Weekly', // there is less room than for how often something repeats
  'Monthly (tab)': 'Monthly',
  'Yearly (tab)': 'Yearly',
  'Income (entry)': 'Income', // other languages tell one from many
  'Planned (entries)': 'Planned',
  'Spent (total)': 'Spent',

  'recurrence.posted': {
    one: '{count} repeating transaction was logged',
    other: '{count} repeating transactions were logged',
  },
  'recurrence.pending': { one: '{count} amount needs confirmation', other: '{count} amounts need confirmation' },
  '{count} entries': { one: '{count} entry', other: '{count} entries' },
  '{count} categories': { one: '{count} category', other: '{count} categories' },
  'Filter activity, {count} additional filters active': {
    one: 'Filter activity, {count} additional filter active',
    other: 'Filter activity, {count} additional filters active',
  },
  'Every {count} days': { one: 'Every day', other: 'Every {count} days' },
  'Every {count} weeks': { one: 'Every week', other: 'Every {count} weeks' },
  'Every {count} months': { one: 'Every month', other: 'Every {count} months' },
  'Every {count} years': { one: 'Every year', other: 'Every {count} years' },
  '{count} days ago': { one: '{count} day ago', other: '{count} days ago' },
  '{count} limits': { one: '{count} limit', other: '{count} limits' },
  '{count} repeating transactions': {
    one: '{count} repeating transaction',
    other: '{count} repeating transactions',
  },
  '{place}: last backup {count} days ago': {
    one: '{place}: last backup {count} day ago',
    other: '{place}: last backup {count} days ago',
  },
  '{count} versions, {size} MB': { one: '{count} version, {size} MB', other: '{count} versions, {size} MB' },
  'Remove {count} older backup versions? The newest versions for each vault will be kept.': {
    one: 'Remove {count} older backup version? The newest versions for each vault will be kept.',
    other: 'Remove {count} older backup versions? The newest versions for each vault will be kept.',
  },
  '{name}: {direction}, original amount {amount}, {count} repayment links': {
    one: '{name}: {direction}, original amount {amount}, {count} repayment link',
    other: '{name}: {direction}, original amount {amount}, {count} repayment links',
  },
  '{count} planned': { one: '{count} planned', other: '{count} planned' }, // other languages tell them apart
  '{count} weeks left': { one: '{count} week left', other: '{count} weeks left' },
  '{count} days left': { one: '{count} day left', other: '{count} days left' },
  '{amount} a week for {count} weeks': {
    one: '{amount} a week for {count} week',
    other: '{amount} a week for {count} weeks',
  },
  '{amount} a day for {count} days': {
    one: '{amount} a day for {count} day',
    other: '{amount} a day for {count} days',
  },
};
