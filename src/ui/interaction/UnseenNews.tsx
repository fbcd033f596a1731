import { useEffect } from 'react';
import { Platform, View } from 'react-native';
import { UnseenText } from '../display/UnseenText';
import { announce } from './useAccessibilityAnnouncement';

/** Has a screen reader say what eyes see from the whole page. "" says nothing. */
export function UnseenNews({ text }: { readonly text: string }) {
  useEffect(() => {
    if (text && Platform.OS !== 'web') announce(text);
  }, [text]);
  if (Platform.OS !== 'web') return null;
  return (
    // Always there: a browser reads what changes in it.
    <View role="status">
      <UnseenText text={text} />
    </View>
  );
}
