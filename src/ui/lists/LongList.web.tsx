import { type ComponentRef, Fragment, type ReactElement, type Ref, useEffect, useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useContentLayout } from '../layout/useContentLayout';
import { useLatest } from '../layout/useLatest';
import { awaitedRow } from './awaitedRow';
import { HeldRow } from './HeldRow';
import type { KeyedRow, LongListProps } from './longListProps';

/** Rows that are drawn, or left out, together. */
const BLOCK = 20;
/** What a row is taken for until it has been drawn once. */
const ROW_HEIGHT = 52;
/** Also in a low window, the Tab key goes on from the last control above the rows. */
const LEAST_NEARNESS = 600;

/**
 * A scrolling list of which only the blocks near the visible part are drawn. The browser itself tells which those are:
 * the list of react-native-web works it out from heights that it has guessed, and shows nothing for seconds after a
 * quick scroll.
 */
export function LongList<Row extends KeyedRow>(props: LongListProps<Row>) {
  const { ref, rows, limit, drawRow, header, empty, footer, onEndReached, ...scroller } = props;
  const count = Math.min(limit, rows.rowCount);
  const drawBlock = (start: number) =>
    Array.from({ length: Math.min(BLOCK, count - start) }, (_, index) => {
      const row = rows.getRow(start + index);
      return <Fragment key={row.key}>{drawRow(row)}</Fragment>;
    });
  return (
    <ScrollView {...scroller} ref={ref as Ref<ComponentRef<typeof ScrollView>>}>
      <HeldRow width={useContentLayout().width} />
      {header}
      {Array.from({ length: Math.ceil(count / BLOCK) }, (_, block) => {
        const start = block * BLOCK;
        return (
          <Block
            // biome-ignore lint/suspicious/noArrayIndexKey: a block is nothing but its place
            key={block}
            first={block === 0}
            height={Math.min(BLOCK, count - start) * ROW_HEIGHT}
            draw={() => drawBlock(start)}
          />
        );
      })}
      {count === 0 ? empty : <End key={count} onNear={onEndReached} />}
      {footer}
    </ScrollView>
  );
}

interface BlockProps {
  readonly first: boolean;
  /** About how much room it takes. */
  readonly height: number;
  readonly draw: () => readonly ReactElement[];
}

function Block({ first, height, draw }: BlockProps) {
  /** What the rows would take; nothing while they are drawn. */
  const [room, setRoom] = useState(first ? undefined : height);
  const place = useNearness((near, node) => {
    if (near) setRoom(undefined);
    // A row with the focus stays: the Tab key goes on from there.
    else if (!node.contains(document.activeElement)) setRoom(node.offsetHeight);
  });
  // After every draw, since the row that is to get the focus can have come here, however far away.
  useEffect(() => {
    const awaited = room === undefined ? undefined : awaitedRow();
    if (awaited && draw().some(({ key }) => key === awaited)) setRoom(undefined);
  });
  return (
    <View ref={place} style={{ height: room }}>
      {room === undefined ? draw() : null}
    </View>
  );
}

/** Stands behind the last row. After an arrival of rows it is a new one, which can be near at once. */
function End({ onNear }: { readonly onNear: () => void }) {
  return <View ref={useNearness((near) => near && onNear())} />;
}

/** Tells whether a view is about a screen away from the visible part, first and whenever that changes. */
function useNearness(tell: (near: boolean, node: HTMLElement) => void) {
  const place = useRef<ComponentRef<typeof View>>(null);
  const latest = useLatest(tell);
  useEffect(() => {
    const node = place.current as unknown as HTMLElement;
    const watch = new IntersectionObserver((changes) => latest.current(changes.at(-1)?.isIntersecting === true, node), {
      root: node.parentElement?.parentElement ?? null,
      rootMargin: `${Math.max(window.innerHeight, LEAST_NEARNESS)}px 0px`,
    });
    watch.observe(node);
    return () => watch.disconnect();
  }, [latest]);
  return place;
}
