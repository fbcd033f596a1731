const MARK = 'quonda';

/** What the back button closes, the newest last. */
const open: (() => void)[] = [];

/**
 * Until the returned function is called, the browser's back button asks to close this instead of leaving the app.
 * What opened last is asked first, and may stay open. What lies beneath everything else is asked last.
 */
export function closeOnBack(close: () => void, { beneath = false } = {}): () => void {
  if (beneath) open.unshift(close);
  else open.push(close);
  holdPlace();
  return () => {
    open.splice(open.lastIndexOf(close), 1);
  };
}

// From the start: a page that was loaded anew has its entry from before, and the first press would come to nothing.
globalThis.addEventListener('popstate', goBack);
document.addEventListener('visibilitychange', holdPlace);

/**
 * Going back needs an entry in the browser's history to go back from. It is never taken away, only used again.
 * A page that is being left locks the vault, which opens another one. Safari would put the entry of that one behind the
 * page that comes, and nobody could go forward to the app again.
 */
function holdPlace(): void {
  if (open.length > 0 && !document.hidden && !holdsPlace()) history.pushState({ [MARK]: true }, '');
}

function holdsPlace(): boolean {
  return history.state?.[MARK] === true;
}

function goBack(): void {
  if (holdsPlace()) return; // that was the forward button
  const close = open.at(-1);
  if (close) {
    holdPlace();
    close();
  } else {
    history.back(); // the person wants to leave
  }
}
