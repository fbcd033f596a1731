/** The pictures of phones are part of the app. */
export async function pagePicturesLoaded(): Promise<void> {}
