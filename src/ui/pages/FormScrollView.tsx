import { type ComponentRef, useEffect, useRef } from 'react';
import { KeyboardAvoidingView, Platform, ScrollView, type ScrollViewProps, StyleSheet } from 'react-native';

interface FormScrollViewProps extends ScrollViewProps {
  /** The message at the top of the form, if there is one. A new one is scrolled into view. */
  readonly feedbackKey?: string | undefined;
}

/** Scrolls a form and keeps the field being typed in above the keyboard. */
export function FormScrollView({ feedbackKey, ...scroll }: FormScrollViewProps) {
  const scroller = useRef<ComponentRef<typeof ScrollView>>(null);
  useEffect(() => {
    if (feedbackKey) scroller.current?.scrollTo({ y: 0, animated: true });
  }, [feedbackKey]);

  return (
    <KeyboardAvoidingView style={styles.fill} behavior="padding" enabled={Platform.OS === 'android'}>
      <ScrollView
        ref={scroller}
        style={styles.fill}
        automaticallyAdjustKeyboardInsets
        keyboardShouldPersistTaps="handled"
        {...scroll}
      />
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
