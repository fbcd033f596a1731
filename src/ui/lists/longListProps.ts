import type { ReactElement, ReactNode, Ref } from 'react';
import type { ScrollViewProps } from 'react-native';

export interface KeyedRow {
  readonly key: string;
}

/** Rows that are made when the list asks for them. */
export interface ListRows<Row extends KeyedRow> {
  readonly rowCount: number;
  readonly getRow: (index: number) => Row;
}

export interface Scroller {
  readonly scrollTo: (place: { readonly y: number; readonly animated?: boolean }) => void;
}

export interface LongListProps<Row extends KeyedRow> extends Pick<ScrollViewProps, 'style' | 'contentContainerStyle'> {
  readonly ref?: Ref<Scroller>;
  readonly rows: ListRows<Row>;
  /** How many of the rows stand in the list. */
  readonly limit: number;
  readonly drawRow: (row: Row) => ReactNode;
  readonly header: ReactElement;
  /** Stands in for rows when there are none. */
  readonly empty?: ReactElement | undefined;
  readonly footer?: ReactElement | undefined;
  /** The end of the list is near. */
  readonly onEndReached: () => void;
}
