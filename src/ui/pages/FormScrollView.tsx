import { type ComponentRef, createContext, useContext, useEffect, useRef } from 'react';
import { type HostInstance, ScrollView, type ScrollViewProps, StyleSheet, View } from 'react-native';
import { layout } from '../layout/tokens';
import { useCoveredByKeyboard } from '../layout/useCoveredByKeyboard';

const FormScroller = createContext<((part: HostInstance) => void) | undefined>(undefined);

interface FormScrollViewProps extends ScrollViewProps {
  /** The message at the top of the form, if there is one. A new one is scrolled into view. */
  readonly feedbackKey?: string | undefined;
}

/** Scrolls a form and keeps the field being typed in above the keyboard. */
export function FormScrollView({ feedbackKey, ...scroll }: FormScrollViewProps) {
  const scroller = useRef<ComponentRef<typeof ScrollView>>(null);
  const content = useRef<ComponentRef<typeof View>>(null);
  const { covered, measured } = useCoveredByKeyboard();
  useEffect(() => {
    if (feedbackKey) scroller.current?.scrollTo({ y: 0, animated: true });
  }, [feedbackKey]);
  const show = (part: HostInstance) => {
    if (!content.current) return;
    part.measureLayout(content.current, (_x, y) => {
      scroller.current?.scrollTo({ y: Math.max(0, y - layout.rowHeight), animated: true });
    });
  };
  return (
    <FormScroller value={show}>
      <View {...measured} style={[styles.fill, { paddingBottom: covered }]}>
        <ScrollView
          ref={scroller}
          innerViewRef={content}
          style={styles.fill}
          automaticallyAdjustKeyboardInsets
          keyboardShouldPersistTaps="handled"
          {...scroll}
        />
      </View>
    </FormScroller>
  );
}

/** Scrolls a part of the form into view. In a browser the focus does that by itself. */
export function useShowInForm(): (part: HostInstance) => void {
  const show = useContext(FormScroller);
  return (part) => show?.(part);
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
