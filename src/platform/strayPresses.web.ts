/** Two taps of one finger that were meant as one: how many milliseconds and points they can be apart. */
const [SECOND_TAP_MS, SECOND_TAP_REACH] = [600, 24];
/** The next of these is often meant when it comes under the finger: another day, or the way back from another page. */
const ONE_AFTER_THE_OTHER = ['[role="radio"]', '[data-testid="page-back"]'];
/** Whoever goes from one to the next looks at each. */
const NEXT_MS = 300;
/** What these press, or close, can bring something else under them that they would press as well. */
const PRESSING_KEYS = ['Enter', ' ', 'Escape'];

interface Press extends Pick<MouseEvent, 'clientX' | 'clientY' | 'timeStamp'> {
  readonly control: WeakRef<Element>; // weak, or it would still hold the texts of a locked vault
}

let last: Press | undefined;
let byFinger = false;
/** What had the focus when a key went down. */
let keyedOn: WeakRef<EventTarget> | undefined;

/**
 * The second half of a double click or tap is meant for what was pressed, and not for what lies there now. What was
 * pressed can have opened a page, be gone, or have moved: a row that is taken off a list, or a button whose form opens.
 * A key that is held down is meant for what had the focus first, and not for what has it meanwhile.
 */
export function ignoreStrayPresses(): void {
  const options = { capture: true };
  const note = ({ pointerType }: PointerEvent) => {
    byFinger = pointerType === 'touch';
  };
  const keepFocus = (event: MouseEvent) => {
    if (isStray(event)) event.preventDefault(); // or the focus went there
  };
  const press = (event: MouseEvent) => {
    if (event.detail === 0) return; // by a key, or by the app itself
    if (isStray(event)) {
      event.preventDefault(); // of a link
      event.stopPropagation();
      return;
    }
    const { clientX, clientY, timeStamp } = event;
    last = { control: new WeakRef(controlOf(event.target as Element)), clientX, clientY, timeStamp };
  };
  const hold = (event: KeyboardEvent) => {
    if (!isHeldElsewhere(event)) return;
    event.preventDefault();
    event.stopPropagation();
  };
  globalThis.addEventListener('keydown', hold, options);
  globalThis.addEventListener('pointerdown', note, options);
  globalThis.addEventListener('mousedown', keepFocus, options);
  globalThis.addEventListener('click', press, options);
}

function isStray(event: MouseEvent): boolean {
  if (!last || !isSecond(event, last)) return false;
  const [pressed, meant] = [last.control.deref(), controlOf(event.target as Element)];
  if (pressed === meant) return false;
  const isNext = ONE_AFTER_THE_OTHER.some((kind) => pressed?.matches(kind) && meant.matches(kind));
  if (isNext && event.timeStamp - last.timeStamp > NEXT_MS) return false;
  // If it still lies there, nothing has taken its place: whoever presses beside it had missed, or means its neighbour.
  return pressed !== controlOf(document.elementFromPoint(last.clientX, last.clientY));
}

function isSecond({ detail, clientX, clientY, timeStamp }: MouseEvent, first: Press): boolean {
  if (detail === 2) return true;
  if (timeStamp - first.timeStamp > SECOND_TAP_MS) return false; // a third press that comes later is meant
  // An iPhone's browser counts every tap as the first, and others give up before a slow thumb does.
  const way = Math.hypot(clientX - first.clientX, clientY - first.clientY);
  return detail > 2 || (byFinger && way <= SECOND_TAP_REACH);
}

function isHeldElsewhere({ key, repeat, target }: KeyboardEvent): boolean {
  if (!target || !PRESSING_KEYS.includes(key)) return false;
  if (!repeat) keyedOn = new WeakRef(target);
  return keyedOn?.deref() !== target;
}

/** Its label can change with the press. */
function controlOf(place: Element | null): Element {
  const lowest = place ?? document.documentElement;
  return lowest.closest('a, [role], [tabindex]') ?? lowest;
}
