/*
 * Draws the page that asks for the secret of an existing vault and passes it to `onUnlock`. It
 * keeps no typed text itself: `fields` comes from the parent, and each edit goes back through
 * `onChange` as a partial change. The `recovery` flag decides which of the two texts is shown,
 * edited and sent. The keyboard's submit and the arrow run the same `submit`, so the checks for
 * empty and busy hold for both.
 */
import { StyleSheet, View } from 'react-native';
import { text, tr } from '../../localization/translate';
import { NO_PASSPHRASE, SecretField } from '../../ui/controls/SecretField';
import { SecretSwitch } from '../../ui/controls/SecretSwitch';
import { SubmitArrow } from '../../ui/controls/SubmitArrow';
import { TextButton } from '../../ui/controls/TextButton';
import { ErrorText } from '../../ui/feedback/ErrorText';
import { NewsText } from '../../ui/feedback/NewsText';
import { onlyField } from '../../ui/interaction/onlyField';
import { useRefusal } from '../../ui/interaction/useRefusal';
import { space } from '../../ui/layout/tokens';
import { useKeyboardVisible } from '../../ui/layout/useKeyboardVisible';
import { VaultEntryPage } from './VaultEntryPage';

/** What is typed on the page. Passphrase and phrase are kept apart, so that switching loses neither. */
export interface UnlockFields {
  readonly passphrase: string;
  readonly phrase: string;
  readonly recovery: boolean;
}

export const emptyUnlockFields: UnlockFields = { passphrase: '', phrase: '', recovery: false };

interface UnlockPageProps {
  readonly fields: UnlockFields;
  /**
   * Carries just the keys that changed. The receiver must merge them into the other fields, or
   * switching would lose the text that is out of sight.
   */
  readonly onChange: (change: Partial<UnlockFields>) => void;
  readonly busy: boolean;
  readonly error: string;
  /** What the person should know, while nothing is wrong. */
  readonly news: string;
  readonly onUnlock: (secret: string, isRecovery: boolean) => void;
  readonly onRestore: () => void;
}

/** The way into the vault that this device has. */
export function UnlockPage({ fields, onChange, busy, error, news, onUnlock, onRestore }: UnlockPageProps) {
  const { recovery } = fields;
  const secret = recovery ? fields.phrase : fields.passphrase;
  // Trimming serves this test alone. The secret is sent as typed, so " with spaces " keeps its
  // spaces.
  const empty = secret.trim() === '';
  const [refused, refuse] = useRefusal(fields);
  const submit = () => {
    if (empty) refuse();
    else if (!busy) onUnlock(secret, recovery);
  };
  // A refused empty submit wins over the parent's error. Either one marks the field invalid and
  // hides the news.
  const problem = refused ? NO_PASSPHRASE : error;
  // The hook stands in the condition itself, so it runs on every render whichever branch is taken.
  const otherWay = useKeyboardVisible() ? null : (
    <TextButton label={text('Import a backup instead')} disabled={busy} onPress={onRestore} style={styles.otherWay} />
  );
  return (
    <VaultEntryPage title={tr('Unlock Quonda')} actions={otherWay}>
      <SecretField
        {...onlyField()}
        label={recovery ? text('Recovery phrase') : text('Vault passphrase')}
        placeholder={tr('Enter your passphrase')}
        recovery={recovery}
        aside={<SecretSwitch recovery={recovery} disabled={busy} onPress={() => onChange({ recovery: !recovery })} />}
        value={secret}
        onChangeText={(typed) => onChange(recovery ? { phrase: typed } : { passphrase: typed })}
        invalid={problem !== ''}
        onSubmit={submit}
        submit={
          <SubmitArrow
            label={busy ? tr('Opening…') : tr('Unlock wallet')}
            busy={busy}
            disabled={empty}
            onPress={submit}
            testID="unlock-submit"
          />
        }
      />
      <View style={styles.message}>
        {news && !problem ? <NewsText message={news} /> : <ErrorText lines={2} message={problem} />}
      </View>
    </VaultEntryPage>
  );
}

const styles = StyleSheet.create({ message: { marginTop: space.md }, otherWay: { alignSelf: 'center' } });
