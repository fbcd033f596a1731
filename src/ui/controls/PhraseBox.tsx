import { useEffect, useState } from 'react';
import { Platform, Pressable, StyleSheet, Text, View } from 'react-native';
import { formatUiNumber } from '../../localization/formatDates';
import { text, tr } from '../../localization/translate';
import { copySecret } from '../../platform/clipboard';
import { SECRET_CLIPBOARD_SECONDS } from '../../platform/clipboardContract';
import { errorMessage } from '../../platform/errorMessage';
import { Icon } from '../icons/Icon';
import { LiveText } from '../interaction/LiveText';
import { pressedDim } from '../interaction/pressedDim';
import { DirectionView } from '../layout/DirectionView';
import { iconSize, layout, radius, space, type } from '../layout/tokens';
import { useThemeColors } from '../theme/appearance';
import { createThemedStyles } from '../theme/createThemedStyles';

const COPIED_MS = 4000;

interface PhraseBoxProps {
  readonly words: readonly string[];
  readonly busy: boolean;
}

/** The numbered words, and a way to take them into a password manager. */
export function PhraseBox({ words, busy }: PhraseBoxProps) {
  const styles = useBoxStyles();
  const { copied, error, copy } = useCopy(words.join(' '));
  return (
    // Left to right in every language, like the words.
    <DirectionView direction="ltr" style={styles.box}>
      <View style={styles.header}>
        <View style={styles.about}>
          {copied || error ? (
            <LiveText urgent={error !== ''} style={[styles.advice, error !== '' && styles.error]}>
              {error ? tr(error) : pasteAdvice()}
            </LiveText>
          ) : (
            <Text style={styles.count}>{tr('{count} words, in order', undefined, { count: words.length })}</Text>
          )}
        </View>
        <CopyButton copied={copied} disabled={busy} onPress={copy} />
      </View>
      <View role="list" style={styles.words}>
        {words.map((word, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a word can stand in the phrase twice, its place cannot
          <View key={index} role="listitem" style={styles.card}>
            <Text style={styles.number}>{formatUiNumber(index + 1)}</Text>
            <Text selectable style={styles.word}>
              {word}
            </Text>
          </View>
        ))}
      </View>
    </DirectionView>
  );
}

function pasteAdvice(): string {
  const advice =
    Platform.OS === 'web'
      ? text('Paste it into your password manager. The clipboard clears in {seconds} seconds if this tab stays open.')
      : text('Paste it into your password manager. The clipboard clears in {seconds} seconds.');
  return tr(advice, undefined, { seconds: SECRET_CLIPBOARD_SECONDS });
}

function useCopy(phrase: string) {
  const [copied, setCopied] = useState(false);
  const [error, setError] = useState('');
  useEffect(() => {
    if (!copied) return undefined;
    const timer = setTimeout(() => setCopied(false), COPIED_MS);
    return () => clearTimeout(timer);
  }, [copied]);
  const copy = async () => {
    setError('');
    try {
      await copySecret(phrase);
      setCopied(true);
    } catch (reason) {
      setError(errorMessage(reason, text('Could not copy. Write the words down instead.')));
    }
  };
  return { copied, error, copy };
}

interface CopyButtonProps {
  readonly copied: boolean;
  readonly disabled: boolean;
  readonly onPress: () => void;
}

function CopyButton({ copied, disabled, onPress }: CopyButtonProps) {
  const styles = useBoxStyles();
  const colors = useThemeColors();
  return (
    <Pressable
      role="button"
      aria-label={copied ? tr('Phrase copied') : tr('Copy phrase')}
      disabled={disabled}
      onPress={onPress}
      style={(state) => [styles.copy, pressedDim(state, disabled)]}
    >
      <Icon name={copied ? 'checkmark' : 'copy-outline'} size={iconSize.row} color={colors.brand} />
      <Text style={styles.copyText}>{copied ? tr('Copied') : tr('Copy')}</Text>
    </Pressable>
  );
}

const useBoxStyles = createThemedStyles((colors, outline) =>
  StyleSheet.create({
    box: {
      padding: space.md,
      borderRadius: radius.card,
      backgroundColor: colors.surfaceMuted,
      gap: space.sm,
    },
    header: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: space.md },
    /** As high as the advice on a phone, which takes the place of the count for a while. */
    about: {
      flexGrow: 1,
      flexShrink: 1,
      flexBasis: 160,
      minHeight: 3 * type.caption.lineHeight,
      justifyContent: 'center',
    },
    count: { color: colors.ink, ...type.label },
    advice: { color: colors.inkSoft, ...type.caption },
    error: { color: colors.expense },
    copy: {
      minWidth: 112, // for both of its labels
      minHeight: layout.controlHeight,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'flex-end',
      gap: space.sm,
    },
    copyText: { color: colors.brand, ...type.label },
    words: { flexDirection: 'row', flexWrap: 'wrap', columnGap: space.sm, rowGap: 6 },
    card: {
      // Two to a row, with a gap between them, where there is room for the longest words.
      flexBasis: '40%',
      flexGrow: 1,
      minWidth: 128,
      minHeight: 36,
      flexDirection: 'row',
      alignItems: 'center',
      gap: space.sm,
      paddingHorizontal: space.md,
      borderRadius: radius.control,
      backgroundColor: colors.surface,
      ...outline,
    },
    number: { minWidth: 20, color: colors.muted, ...type.caption, fontVariant: ['tabular-nums'] },
    word: { flexShrink: 1, color: colors.ink, ...type.heading, fontWeight: '600' },
  }),
);
