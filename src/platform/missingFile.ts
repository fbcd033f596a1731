/** A file of the app did not come: the server is away, or has only those of a newer build. Phones have them all. */
export class MissingFileError extends Error {
  constructor(cause: unknown) {
    super(
      'Quonda could not load all of its files. Check your connection and try again. If that does not help, reload this page.',
      { cause },
    );
  }
}

/** For an `import()` whose failure somebody has to read. It can be repeated. */
export async function loadFile<File>(load: () => Promise<File>): Promise<File> {
  try {
    return await load();
  } catch (error) {
    throw new MissingFileError(error);
  }
}
