import { type ComponentRef, type RefObject, useEffect, useRef, useState } from 'react';
import { Keyboard, type LayoutChangeEvent, type ScrollView, TextInput, type View } from 'react-native';
import { revealOffset } from './revealOffset';

type Scroller = ComponentRef<typeof ScrollView>;
type Viewport = ComponentRef<typeof View>;

/** Follows one scroller and brings the focused field into view while the software keyboard is shown. */
class FieldRevealer {
  readonly scroller: RefObject<Scroller | null>;
  readonly viewport: RefObject<Viewport | null>;
  offset = 0;
  contentHeight = 0;
  private generation = 0;
  private frame = 0;

  constructor(scroller: RefObject<Scroller | null>, viewport: RefObject<Viewport | null>) {
    this.scroller = scroller;
    this.viewport = viewport;
  }

  readonly reveal = (): void => {
    this.cancel();
    if (!Keyboard.isVisible()) return;
    const attempt = this.generation;
    this.frame = requestAnimationFrame(() => this.measure(attempt));
  };

  readonly cancel = (): void => {
    this.generation += 1;
    cancelAnimationFrame(this.frame);
  };

  private measure(attempt: number): void {
    const field = TextInput.State.currentlyFocusedInput();
    if (!field) return;
    this.viewport.current?.measureInWindow((_x, scrollerTop, _width, scrollerHeight) => {
      field.measureInWindow((_fieldX, fieldTop, _fieldWidth, fieldHeight) => {
        const overtaken = attempt !== this.generation || TextInput.State.currentlyFocusedInput() !== field;
        if (overtaken || !Keyboard.isVisible()) return;
        const { offset, contentHeight } = this;
        this.scrollTo(revealOffset({ fieldTop, fieldHeight, scrollerTop, scrollerHeight, contentHeight, offset }));
      });
    });
  }

  private scrollTo(target: number | 'end' | undefined): void {
    if (target === 'end') this.scroller.current?.scrollToEnd({ animated: true });
    else if (target !== undefined) this.scroller.current?.scrollTo({ y: target, animated: true });
  }
}

/** The properties for a form's scroller and for the view that frames it. */
export function useFocusedFieldReveal(onViewportHeight: (height: number) => void) {
  const scroller = useRef<Scroller>(null);
  const viewport = useRef<Viewport>(null);
  const [revealer] = useState(() => new FieldRevealer(scroller, viewport));
  useEffect(() => {
    const shown = Keyboard.addListener('keyboardDidShow', revealer.reveal);
    const hidden = Keyboard.addListener('keyboardDidHide', revealer.cancel);
    return () => {
      shown.remove();
      hidden.remove();
      revealer.cancel();
    };
  }, [revealer]);
  return {
    viewportProps: {
      ref: viewport,
      onLayout: (event: LayoutChangeEvent) => {
        onViewportHeight(event.nativeEvent.layout.height);
        revealer.reveal();
      },
    },
    scrollerProps: {
      ref: scroller,
      onFocus: revealer.reveal,
      onBlur: revealer.cancel,
      scrollEventThrottle: 16,
      onScroll: (event: { readonly nativeEvent: { readonly contentOffset: { readonly y: number } } }) => {
        revealer.offset = event.nativeEvent.contentOffset.y;
      },
      onContentSizeChange: (_width: number, height: number) => {
        revealer.contentHeight = height;
      },
    },
  };
}
