import { useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { formatUiNumber } from '../../../localization/formatDates';
import { listed, text, tr } from '../../../localization/translate';
import { PhraseBox } from '../../../ui/controls/PhraseBox';
import { invalidProps, useFieldStyles } from '../../../ui/controls/TextField';
import { ErrorText } from '../../../ui/feedback/ErrorText';
import { RiskNotice } from '../../../ui/feedback/RiskNotice';
import { browserEnter } from '../../../ui/interaction/browserEnter';
import { secretInputProps } from '../../../ui/interaction/secretInputProps';
import { useRefusal } from '../../../ui/interaction/useRefusal';
import { space } from '../../../ui/layout/tokens';
import { useThemeColors } from '../../../ui/theme/appearance';
import { areWordsOf, WRONG_WORDS } from '../../../vault/security/phraseWords';
import { Primary } from '../GateButtons';
import { Label } from '../Label';
import { Page } from '../Page';

interface RecoveryPhrasePageProps {
  /** The words of the new vault, with single spaces between them. */
  readonly recoveryPhrase: string;
  readonly busy: boolean;
  readonly failed: boolean;
  readonly onConfirm: () => void;
}

/** Shows the second key of a new vault, once, and asks for three of its words. */
export function RecoveryPhrasePage({ recoveryPhrase, busy, failed, onConfirm }: RecoveryPhrasePageProps) {
  const styles = useFieldStyles();
  const words = recoveryPhrase.split(' ');
  const positions = confirmPositions(words);
  const [typed, setTyped] = useState<Readonly<Record<number, string>>>({});
  const asked = positions.map((position) => typed[position] ?? '');
  const [refused, refuse] = useRefusal(typed);
  const correct = areWordsOf(recoveryPhrase, positions, asked);
  const confirm = () => {
    if (!correct) refuse();
    else if (!busy) onConfirm();
  };
  return (
    <Page
      symbol="shield-checkmark-outline"
      title={tr('Save your recovery phrase')}
      subtitle={tr(
        'Write these {count} words down or save them in a password manager. They can unlock an imported backup if you forget your passphrase.',
        undefined,
        { count: words.length },
      )}
      actionsLast
      actions={
        <Primary
          label={busy ? tr('Finishing setup…') : tr('I saved it securely')}
          icon="shield-checkmark-outline"
          loading={busy}
          disabled={!correct && !busy}
          onPress={confirm}
        />
      }
    >
      <PhraseBox words={words} busy={busy} />
      <RiskNotice
        message={text(
          'Quonda cannot recover this phrase or your passphrase. Keep it offline or in a password manager, and never share it.',
        )}
      />
      <View style={styles.field}>
        <Label
          text={tr('Confirm words {indices}', undefined, {
            indices: listed(...positions.map((position) => formatUiNumber(position + 1))),
          })}
        />
        <View style={ownStyles.words}>
          {positions.map((position) => (
            <WordField
              key={position}
              number={position + 1}
              value={typed[position] ?? ''}
              onChangeText={(word) => setTyped((words) => ({ ...words, [position]: word }))}
              invalid={refused && !areWordsOf(recoveryPhrase, [position], [typed[position] ?? ''])}
              onEnter={confirm}
            />
          ))}
        </View>
      </View>
      <ErrorText lines={2} message={refused ? WRONG_WORDS : failed ? FAILED : ''} />
    </Page>
  );
}

const FAILED = text('Could not finish setup. Keep your saved recovery phrase and try again.');

/** The places, from 0, of the words that are asked for to see that the phrase was written down. */
function confirmPositions(words: readonly string[]): readonly number[] {
  return words.length === 12 ? [2, 6, 10] : [2, 10, 18];
}

interface WordFieldProps {
  readonly number: number;
  readonly value: string;
  readonly onChangeText: (text: string) => void;
  readonly invalid: boolean;
  readonly onEnter: () => void;
}

function WordField({ number, value, onChangeText, invalid, onEnter }: WordFieldProps) {
  const styles = useFieldStyles();
  const colors = useThemeColors();
  const label = `${tr('Word')} ${formatUiNumber(number)}`;
  return (
    <TextInput
      {...secretInputProps}
      {...browserEnter(onEnter)}
      {...invalidProps(invalid)}
      aria-label={label}
      placeholder={label}
      placeholderTextColor={colors.muted}
      value={value}
      onChangeText={onChangeText}
      style={[styles.input, ownStyles.word, invalid && styles.invalid]}
    />
  );
}

const ownStyles = StyleSheet.create({
  // The words run left to right in every language, as they stand in the phrase.
  words: { direction: 'ltr', flexDirection: 'row', flexWrap: 'wrap', gap: space.sm },
  word: {
    flexGrow: 1,
    flexShrink: 1,
    flexBasis: 96,
    minWidth: 0,
    paddingHorizontal: space.md,
    textAlign: 'left',
    writingDirection: 'ltr',
  },
});
