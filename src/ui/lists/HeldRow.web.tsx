import { Component, createRef } from 'react';

interface HeldRowProps {
  /** What the list has. */
  readonly width: number;
}

interface Place {
  readonly row: HTMLElement;
  readonly top: number;
  readonly pressed: boolean;
}

/**
 * Stands in a list, and keeps the row that was pressed where it is on the screen when something opens or closes beside the
 * list: what stands above the rows comes and goes with the width. A class, because no hook is told before the page changes.
 */
export class HeldRow extends Component<HeldRowProps> {
  private readonly mark = createRef<HTMLSpanElement>();

  override getSnapshotBeforeUpdate({ width }: HeldRowProps): Place | null {
    const row = width === this.props.width ? undefined : rowInView(this.mark.current?.parentElement);
    return row ? { row, top: row.getBoundingClientRect().top, pressed: row.matches(PRESSED) } : null;
  }

  override componentDidUpdate(_props: HeldRowProps, _state: unknown, place: Place | null): void {
    // The header of the page takes its new place after the list.
    if (place) requestAnimationFrame(() => moveBack(this.mark.current?.parentElement, place));
  }

  override render() {
    return <span ref={this.mark} hidden />;
  }
}

/** Its details are open or about to open. */
const PRESSED = '[aria-current], :focus';

/** The pressed one, or else one that is seen. */
function rowInView(content: HTMLElement | null | undefined): HTMLElement | undefined {
  const view = content?.parentElement?.getBoundingClientRect();
  if (!content || !view) return undefined;
  const seen = [...content.querySelectorAll<HTMLElement>('[role="button"]')].filter((row) => {
    const { top, bottom } = row.getBoundingClientRect();
    return bottom > view.top && top < view.bottom;
  });
  return seen.find((row) => row.matches(PRESSED)) ?? seen.at(-1);
}

function moveBack(content: HTMLElement | null | undefined, { row, top, pressed }: Place): void {
  const list = content?.parentElement;
  if (!content || !list) return;
  content.style.minHeight = '';
  const offset = list.scrollTop + row.getBoundingClientRect().top - top;
  // A short list cannot scroll so far by itself.
  if (offset > list.scrollHeight - list.clientHeight) content.style.minHeight = `${offset + list.clientHeight}px`;
  list.scrollTop = offset;
  if (pressed) row.scrollIntoView({ block: 'nearest' }); // the header can cover its place
}
