import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { inputDirectionStyle } from '../../localization/presentation';
import { tr } from '../../localization/translate';
import { LiveText } from '../interaction/LiveText';
import { type } from '../layout/tokens';
import { createThemedStyles } from '../theme/createThemedStyles';

interface ErrorTextProps {
  /** English source text, empty when nothing is wrong. */
  readonly message: string;
  /** English source text: what can be done about it. */
  readonly advice?: string;
  /** Keeps the room of so many lines while there is no message, so that nothing jumps when it comes. */
  readonly lines?: number;
  readonly style?: StyleProp<ViewStyle>;
}

/** Why something failed, read aloud at once. */
export function ErrorText({ message, advice, lines = 0, style }: ErrorTextProps) {
  const styles = useStyles();
  if (!message && lines === 0) return null;
  return (
    <View style={[{ minHeight: lines * type.strong.lineHeight }, style]}>
      {message ? (
        <LiveText urgent style={[styles.error, inputDirectionStyle()]}>
          {advice ? `${tr(message)} ${tr(advice)}` : tr(message)}
        </LiveText>
      ) : null}
    </View>
  );
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({ error: { color: colors.expense, ...type.strong } }),
);
