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

  override getSnapshotBeforeUpdate({ width }: HeldRowProps): readonly Place[] | null {
    return width === this.props.width ? null : placesInView(this.mark.current?.parentElement);
  }

  override componentDidUpdate(_props: HeldRowProps, _state: unknown, places: readonly Place[] | null): void {
    if (!places) return;
    // The header of the page takes its new place after the list. A row that was deleted has gone by then.
    requestAnimationFrame(() => {
      const place = places.find(({ row }) => row.isConnected);
      if (place) moveBack(this.mark.current?.parentElement, place);
    });
  }

  override render() {
    return <span ref={this.mark} hidden />;
  }
}

/** Its details are open or about to open. */
const PRESSED = '[aria-current], :focus';

/** The pressed one, those above it, and then the others from the end: any of them can be gone soon. */
function placesInView(content: HTMLElement | null | undefined): readonly Place[] {
  const view = content?.parentElement?.getBoundingClientRect();
  if (!content || !view) return [];
  const seen = [...content.querySelectorAll<HTMLElement>('[role="button"]')].filter((row) => {
    const { top, bottom } = row.getBoundingClientRect();
    return bottom > view.top && top < view.bottom;
  });
  const rest = seen.findIndex((row) => row.matches(PRESSED)) + 1;
  return [...seen.slice(0, rest).reverse(), ...seen.slice(rest).reverse()].map((row) => ({
    row,
    top: row.getBoundingClientRect().top,
    pressed: row.matches(PRESSED),
  }));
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
