import { type ComponentRef, useEffect, useRef } from 'react';
import { ScrollView, type ScrollViewProps, StyleSheet, View } from 'react-native';
import { useCoveredByKeyboard } from '../layout/useCoveredByKeyboard';

interface FormScrollViewProps extends ScrollViewProps {
  /** The message at the top of the form, if there is one. A new one is scrolled into view. */
  readonly feedbackKey?: string | undefined;
}

/** Scrolls a form and keeps the field being typed in above the keyboard. */
export function FormScrollView({ feedbackKey, ...scroll }: FormScrollViewProps) {
  const scroller = useRef<ComponentRef<typeof ScrollView>>(null);
  const { covered, measured } = useCoveredByKeyboard();
  useEffect(() => {
    if (feedbackKey) scroller.current?.scrollTo({ y: 0, animated: true });
  }, [feedbackKey]);

  return (
    <View {...measured} style={[styles.fill, { paddingBottom: covered }]}>
      <ScrollView
        ref={scroller}
        style={styles.fill}
        automaticallyAdjustKeyboardInsets
        keyboardShouldPersistTaps="handled"
        {...scroll}
      />
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
