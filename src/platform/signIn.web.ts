/**
 * Signing in at another site, in a window of its own. The two windows meet on a channel that only this site can hear:
 * on its way through other sites the new window may have lost its tie to the old one.
 */
import type { ReturnedSignIn, SignInWindow } from './signInContract';

const WINDOW_FEATURES = 'popup,width=500,height=650';
const LOOK_EVERY_MS = 1000;
const ANSWER_TAKEN_MS = 60_000;

type Message = { readonly type: 'callback'; readonly url: string } | { readonly type: 'received' };

/** The site that serves the app. Tests in Node have none. */
export const siteOrigin: string = globalThis.location?.origin ?? '';

/**
 * Gives the address that the window comes back with, or nothing if the person gives up. Browsers open windows only right
 * after a press, so nothing may be waited for before.
 */
export async function openSignIn({ url, channel: name, isAnswer, signal }: SignInWindow): Promise<string | undefined> {
  const opened = window.open(url, '_blank', WINDOW_FEATURES);
  if (!opened) return undefined;
  const channel = new BroadcastChannel(name);
  let timer: ReturnType<typeof setInterval> | undefined;
  try {
    return await new Promise((resolve) => {
      channel.onmessage = ({ data }: MessageEvent<Message>) => {
        if (data.type !== 'callback' || !isAnswer(data.url)) return;
        channel.postMessage({ type: 'received' } satisfies Message);
        resolve(data.url);
      };
      signal?.addEventListener('abort', () => resolve(undefined), { once: true });
      let looksClosed = 0;
      timer = setInterval(() => {
        // One that lost its tie looks closed too, but then the person is over there.
        looksClosed = opened.closed && document.hasFocus() ? looksClosed + 1 : 0;
        if (looksClosed > 1) resolve(undefined);
      }, LOOK_EVERY_MS);
    });
  } finally {
    clearInterval(timer);
    channel.close();
    opened.close();
  }
}

/** The address of this window, if it is one for signing in and has come back to the path. */
export function returnedUrl(path: string): string | undefined {
  return location.pathname === path && location.search ? location.href : undefined;
}

/** Hands the answer to the window that waits for it, and closes this one. */
export async function relaySignIn({ channel, url, failure }: ReturnedSignIn): Promise<void> {
  document.body.replaceChildren(); // else the page would say after a while that the app does not come
  if (channel && (await answerTaken(channel, url))) return window.close();
  const message = document.createElement('p');
  message.setAttribute('role', 'alert');
  message.dir = 'auto';
  message.style.cssText = 'margin: 24px; font: 17px/1.5 system-ui, sans-serif';
  message.textContent = failure;
  document.body.replaceChildren(message);
}

function answerTaken(name: string, url: string): Promise<boolean> {
  const channel = new BroadcastChannel(name);
  return new Promise((resolve) => {
    channel.onmessage = ({ data }: MessageEvent<Message>) => data.type === 'received' && resolve(true);
    setTimeout(() => resolve(false), ANSWER_TAKEN_MS);
    channel.postMessage({ type: 'callback', url } satisfies Message);
  });
}
