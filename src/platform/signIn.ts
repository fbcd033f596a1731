import type { ReturnedSignIn } from './signInContract';

/** The site that serves the app. A phone has none. */
export const siteOrigin: string = '';

/** The address of this window, if it is one for signing in and has come back to the path. */
export function returnedUrl(_path: string): string | undefined {
  return undefined;
}

export async function relaySignIn(_returned: ReturnedSignIn): Promise<void> {}
