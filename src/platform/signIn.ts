import { maybeCompleteAuthSession } from 'expo-web-browser';

/**
 * True in a sign-in window of the browser that has come back with its result: the window that opened it has been told,
 * and this one shows nothing of the app.
 */
export function completeSignIn(): boolean {
  try {
    return maybeCompleteAuthSession().type === 'success';
  } catch {
    return false; // A browser that refuses to store anything has never begun a sign-in.
  }
}
