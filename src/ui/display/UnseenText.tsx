import { Platform, StyleSheet, Text } from 'react-native';

/** What a browser's screen reader says of a control beside the texts that it shows. On phones, its label says it. */
export function UnseenText({ text }: { readonly text: string }) {
  return Platform.OS === 'web' ? <Text style={styles.unseen}>{text}</Text> : null;
}

const styles = StyleSheet.create({
  unseen: { position: 'absolute', width: 1, height: 1, overflow: 'hidden', opacity: 0 },
});
