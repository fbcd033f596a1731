import { useImperativeHandle, useRef } from 'react';
import { VirtualizedList, type VirtualizedListInstance } from 'react-native';
import type { KeyedRow, ListRows, LongListProps } from './longListProps';

/** A scrolling list of which only the rows near the visible part are drawn. */
export function LongList<Row extends KeyedRow>({
  ref,
  rows,
  limit,
  drawRow,
  header,
  empty,
  footer,
  ...list
}: LongListProps<Row>) {
  const native = useRef<VirtualizedListInstance>(null);
  useImperativeHandle(ref, () => ({
    scrollTo: ({ y, animated }) => native.current?.scrollToOffset({ offset: y, animated }),
  }));
  return (
    <VirtualizedList
      {...list}
      ref={native}
      data={rows}
      getItemCount={({ rowCount }: ListRows<Row>) => Math.min(limit, rowCount)}
      getItem={({ getRow }: ListRows<Row>, index) => getRow(index)}
      keyExtractor={({ key }: Row) => key}
      renderItem={({ item }: { item: Row }) => <>{drawRow(item)}</>}
      ListHeaderComponent={header}
      ListEmptyComponent={empty}
      ListFooterComponent={footer}
      onEndReachedThreshold={0.6}
      initialNumToRender={12}
      maxToRenderPerBatch={12}
      windowSize={7}
      scrollEventThrottle={32}
      keyboardShouldPersistTaps="handled"
    />
  );
}
