import type { Message, Messages } from '../catalogs/messageCatalog';

/**
 * French sets a space before tall marks and inside «quotation marks». The catalogue has plain ones, which are easy to
 * write; shown as they are, a line could begin with a question mark.
 */
export function withBoundMarks(messages: Messages): Messages {
  return Object.fromEntries(Object.entries(messages).map(([source, message]) => [source, bound(message)]));
}

function bound(message: Message): Message {
  if (typeof message === 'string') return message.replace(/ (?=[:;?!%»])|(?<=«) /g, '\u202f');
  return Object.fromEntries(Object.entries(message).map(([category, text]) => [category, bound(text)])) as Message;
}
