import { type RefObject, useLayoutEffect, useRef } from 'react';

/** Holds the value of the last draw, for gesture handlers and listeners that are made once. */
export function useLatest<Value>(value: Value): RefObject<Value> {
  const holder = useRef(value);
  useLayoutEffect(() => {
    holder.current = value;
  });
  return holder;
}
