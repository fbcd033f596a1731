import { StyleSheet, Text } from 'react-native';
import { withBoundSign } from '../../localization/translate';
import { type } from '../layout/tokens';
import { createThemedStyles } from '../theme/createThemedStyles';

interface AmountSentenceProps {
  /** Translated, its placeholders still to be filled. */
  readonly sentence: string;
  /** Formatted, by the names of the placeholders. */
  readonly amounts: Readonly<Record<string, string>>;
}

/** A sentence in which the amounts stand out. */
export function AmountSentence({ sentence, amounts }: AmountSentenceProps) {
  const styles = useStyles();
  const parts = sentence.split(/\{(\w+)\}/); // every second part is a name
  return (
    <Text style={styles.words}>
      {parts.map((part, position) =>
        position % 2 === 0 ? (
          part
        ) : (
          <Text key={part} style={styles.amount}>
            {withBoundSign(amounts[part] ?? '')}
          </Text>
        ),
      )}
    </Text>
  );
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    words: { color: colors.inkSoft, ...type.text },
    amount: { color: colors.ink, fontVariant: ['tabular-nums'], ...type.strong },
  }),
);
