import { StyleSheet, Text } from 'react-native';
import { inputDirectionStyle } from '../../localization/presentation';
import { tr } from '../../localization/translate';
import { readAtOnce } from '../interaction/readAloud';
import { type } from '../layout/tokens';
import { createThemedStyles } from '../theme/createThemedStyles';

/** What has happened as its owner wanted, read aloud at once. The message is an English source text; "" says nothing. */
export function NewsText({ message }: { readonly message: string }) {
  const styles = useStyles();
  if (!message) return null;
  return (
    <Text {...readAtOnce} style={[styles.news, inputDirectionStyle()]}>
      {tr(message)}
    </Text>
  );
}

const useStyles = createThemedStyles((colors) => StyleSheet.create({ news: { color: colors.ink, ...type.strong } }));
