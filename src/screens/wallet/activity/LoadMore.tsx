import { StyleSheet } from 'react-native';
import { text } from '../../../localization/translate';
import { TextButton } from '../../../ui/controls/TextButton';
import { space } from '../../../ui/layout/tokens';

/** For whoever does not scroll. */
export function LoadMore({ onPress }: { readonly onPress: () => void }) {
  return <TextButton label={text('Load more entries')} onPress={onPress} style={styles.button} />;
}

const styles = StyleSheet.create({ button: { marginTop: space.md, alignItems: 'center' } });
