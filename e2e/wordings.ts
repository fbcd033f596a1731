import type { Message } from '../src/catalogs/messageCatalog.ts';

/** Matches every wording of a text, with anything in its placeholders. */
export function wordingPattern(message: Message): string {
  return wordings(message)
    .map((wording) =>
      wording
        .split(/\{\w+\}/)
        .map(RegExp.escape)
        .join('.*'),
    )
    .join('|')
    .replaceAll('\\x20', '\\s'); // French has spaces that don't break
}

/** A counted text has several. */
export function wordings(message: Message): string[] {
  return typeof message === 'string' ? [message] : Object.values(message);
}
