import { StyleSheet, Text } from 'react-native';
import { inputDirectionStyle } from '../../localization/presentation';
import { tr } from '../../localization/translate';
import { type } from '../layout/tokens';
import { createThemedStyles } from '../theme/createThemedStyles';

interface ErrorTextProps {
  /** English source text. Nothing is drawn for an empty one. */
  readonly message: string | undefined;
  /** English source text: what can be done about it. */
  readonly advice?: string;
}

/** Why something failed, read aloud at once. */
export function ErrorText({ message, advice }: ErrorTextProps) {
  const styles = useStyles();
  if (!message) return null;
  return (
    <Text role="alert" style={[styles.error, inputDirectionStyle()]}>
      {advice ? `${tr(message)} ${tr(advice)}` : tr(message)}
    </Text>
  );
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({ error: { color: colors.expense, ...type.strong } }),
);
