/** The plural categories of counted texts, as CLDR names them. */
export type PluralCategory = 'zero' | 'one' | 'two' | 'few' | 'many' | 'other';

/** A counted text, one wording for each category that the language tells apart. */
export type PluralMessage = { readonly [category in PluralCategory]?: string } & { readonly other: string };

export type Message = string | PluralMessage;

/** One language as its file writes it: the English source text, then what to show. */
export type Messages = Readonly<Record<string, Message>>;

/** One language as it is read. A map, so that "constructor" is a word like any other. */
export type MessageCatalog = ReadonlyMap<string, Message>;
