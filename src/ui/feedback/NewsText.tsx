import { StyleSheet } from 'react-native';
import { inputDirectionStyle } from '../../localization/presentation';
import { tr } from '../../localization/translate';
import { LiveText } from '../interaction/LiveText';
import { type } from '../layout/tokens';
import { createThemedStyles } from '../theme/createThemedStyles';

/** What has happened as its owner wanted, read aloud at once. The message is an English source text; "" says nothing. */
export function NewsText({ message }: { readonly message: string }) {
  const styles = useStyles();
  if (!message) return null;
  return (
    <LiveText urgent style={[styles.news, inputDirectionStyle()]}>
      {tr(message)}
    </LiveText>
  );
}

const useStyles = createThemedStyles((colors) => StyleSheet.create({ news: { color: colors.ink, ...type.strong } }));
