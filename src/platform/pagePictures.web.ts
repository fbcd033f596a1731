/** Completes when the browser has every picture of the page, or has given up on it. */
export async function pagePicturesLoaded(): Promise<void> {
  await Promise.allSettled([...document.images].map((image) => image.decode()));
}
