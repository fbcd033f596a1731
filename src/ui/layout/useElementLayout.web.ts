import { type RefObject, useLayoutEffect } from 'react';
import type { HostInstance, LayoutChangeEvent } from 'react-native';

type LayoutHandler = (event: LayoutChangeEvent) => void;

const handlers = new WeakMap<Element, LayoutHandler>();
const observer = new ResizeObserver((changes) => {
  for (const { target } of changes) tellLayout(target);
});

/**
 * How every view hears of its size, in place of react-native-web's own hook. That one names the view in a getter of the
 * event. Browsers remember such a getter, and with it a page that is long closed: a locked vault stayed in memory.
 */
export default function useElementLayout(view: RefObject<Element | null>, onLayout: LayoutHandler | undefined): void {
  const observed = onLayout !== undefined;
  useLayoutEffect(() => {
    if (view.current && onLayout) handlers.set(view.current, onLayout);
  }, [view, onLayout]);
  useLayoutEffect(() => {
    const element = view.current;
    if (!element || !observed) return undefined;
    observer.observe(element);
    return () => observer.unobserve(element);
  }, [view, observed]);
}

/** The observer knows no borders, so the view is measured as everywhere else. */
function tellLayout(element: Element): void {
  (element as Element & Pick<HostInstance, 'measure'>).measure((x, y, width, height, left, top) => {
    const layout = { x, y, width, height, left, top };
    handlers.get(element)?.({ nativeEvent: { layout }, timeStamp: Date.now() } as unknown as LayoutChangeEvent);
  });
}
