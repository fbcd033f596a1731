import { Platform, Pressable, StyleSheet, Text, TextInput, View } from 'react-native';
import { text, tr } from '../../localization/translate';
import { fieldWidth, SecretInput } from '../../ui/controls/SecretInput';
import { SubmitArrow } from '../../ui/controls/SubmitArrow';
import { TextButton } from '../../ui/controls/TextButton';
import { invalidProps } from '../../ui/controls/TextField';
import { ErrorText } from '../../ui/feedback/ErrorText';
import { onlyField } from '../../ui/interaction/onlyField';
import { pressedDim } from '../../ui/interaction/pressedDim';
import { secretInputProps } from '../../ui/interaction/secretInputProps';
import { radius, space, type } from '../../ui/layout/tokens';
import { useKeyboardVisible } from '../../ui/layout/useKeyboardVisible';
import { useThemeColors } from '../../ui/theme/appearance';
import { createThemedStyles } from '../../ui/theme/createThemedStyles';
import { VaultEntryPage } from './VaultEntryPage';

const PHRASE_WORDS = 12;

/** What is typed on the page. Passphrase and phrase are kept apart, so that switching loses neither. */
export interface UnlockFields {
  readonly passphrase: string;
  readonly phrase: string;
  readonly recovery: boolean;
}

export const emptyUnlockFields: UnlockFields = { passphrase: '', phrase: '', recovery: false };

interface UnlockPageProps {
  readonly fields: UnlockFields;
  readonly onChange: (change: Partial<UnlockFields>) => void;
  readonly busy: boolean;
  readonly error: string;
  readonly onUnlock: (secret: string, isRecovery: boolean) => void;
  readonly onRestore: () => void;
}

/** The way into the vault that this device has. */
export function UnlockPage({ fields, onChange, busy, error, onUnlock, onRestore }: UnlockPageProps) {
  const styles = useStyles();
  const { recovery } = fields;
  const secret = recovery ? fields.phrase : fields.passphrase;
  const empty = secret.trim() === '';
  const submit = () => {
    if (!busy && !empty) onUnlock(secret, recovery);
  };
  const typing = { invalid: error !== '', onSubmit: submit };
  const otherWay = useKeyboardVisible() ? null : (
    <TextButton label={text('Import a backup instead')} disabled={busy} onPress={onRestore} style={styles.otherWay} />
  );
  return (
    <VaultEntryPage title={tr('Unlock Quonda')} actions={otherWay}>
      <View style={styles.labels}>
        <Text style={styles.label}>{recovery ? tr('Recovery phrase') : tr('Vault passphrase')}</Text>
        <Pressable
          role="button"
          disabled={busy}
          hitSlop={8}
          onPress={() => onChange({ recovery: !recovery })}
          style={(state) => [styles.switch, pressedDim(state, busy)]}
        >
          <Text style={styles.switchText}>{recovery ? tr('Use passphrase') : tr('Forgot passphrase?')}</Text>
        </Pressable>
      </View>
      <View style={styles.row}>
        {recovery ? (
          <PhraseField {...typing} value={fields.phrase} onChangeText={(phrase) => onChange({ phrase })} />
        ) : (
          <PassphraseField
            {...typing}
            value={fields.passphrase}
            onChangeText={(passphrase) => onChange({ passphrase })}
          />
        )}
        <SubmitArrow
          label={busy ? tr('Opening…') : tr('Unlock wallet')}
          busy={busy}
          disabled={empty}
          onPress={submit}
        />
      </View>
      <ErrorText lines={2} message={error} style={styles.error} />
    </VaultEntryPage>
  );
}

interface FieldProps {
  readonly value: string;
  readonly invalid: boolean;
  readonly onChangeText: (text: string) => void;
  readonly onSubmit: () => void;
}

function PassphraseField({ onSubmit, ...field }: FieldProps) {
  const styles = useStyles();
  return (
    <SecretInput
      {...field}
      {...onlyField()}
      accessibilityLabel={tr('Vault passphrase')}
      placeholder={tr('Enter your passphrase')}
      onSubmitEditing={onSubmit}
      style={styles.passphrase}
    />
  );
}

function PhraseField({ invalid, onSubmit, ...field }: FieldProps) {
  const colors = useThemeColors();
  const styles = useStyles();
  // Enter begins a new line until all words are there: some people write them one below the other.
  const complete = Platform.OS === 'web' && field.value.trim().split(/\s+/).length === PHRASE_WORDS;
  return (
    <TextInput
      {...field}
      {...onlyField()}
      {...secretInputProps}
      {...invalidProps(invalid)}
      multiline
      blurOnSubmit={complete}
      onSubmitEditing={complete ? onSubmit : undefined}
      aria-label={tr('Recovery phrase')}
      placeholder={tr('12 recovery words…')}
      placeholderTextColor={colors.muted}
      style={[styles.phrase, invalid && styles.invalid]}
    />
  );
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    error: { marginTop: space.md },
    otherWay: { alignSelf: 'center' },
    labels: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      justifyContent: 'space-between',
      columnGap: space.md,
      marginBottom: space.sm,
    },
    label: { color: colors.ink, ...type.label },
    switch: { minHeight: 32, justifyContent: 'center' },
    switchText: { color: colors.brand, ...type.strong },
    row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'flex-end', gap: space.md },
    passphrase: { minHeight: 58 },
    phrase: {
      ...fieldWidth,
      minHeight: 112,
      padding: space.lg,
      borderWidth: 1,
      borderColor: colors.border,
      borderRadius: radius.control,
      backgroundColor: colors.surface,
      color: colors.ink,
      ...type.body,
      textAlign: 'left',
      textAlignVertical: 'top',
      writingDirection: 'ltr',
    },
    invalid: { borderColor: colors.expense },
  }),
);
