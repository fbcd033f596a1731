import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { CloudFile } from '../../cloud/storage/storageTypes';
import { text, tr } from '../../localization/translate';
import { NO_PASSPHRASE, SecretField } from '../../ui/controls/SecretField';
import { SubmitArrow } from '../../ui/controls/SubmitArrow';
import { useRefusal } from '../../ui/interaction/useRefusal';
import { useTypedSecrets } from '../../ui/interaction/useTypedSecrets';
import { space, type } from '../../ui/layout/tokens';
import { Segmented } from '../../ui/menus/Segmented';
import { useEndOfPage } from '../../ui/pages/useEndOfPage';
import { createThemedStyles } from '../../ui/theme/createThemedStyles';
import { useSharedStyles } from '../../ui/theme/useSharedStyles';
import { uploadTime } from './lastBackupLines';

interface VersionUnlockFormProps {
  readonly version: CloudFile;
  readonly busy: boolean;
  readonly invalid: boolean;
  /** The vault keeps its own passphrase. */
  readonly opensCopy?: boolean;
  /**
   * Answers whether the backup is open. `recovery` says that the secret is the recovery phrase. Whoever leaves the form
   * ends the restore by `end`.
   */
  readonly onUnlock: (secret: string, recovery: boolean, end: AbortSignal) => Promise<boolean>;
}

/** Takes what opens a version that was chosen. Passphrase and phrase are kept apart while it is shown. */
export function VersionUnlockForm({ version, busy, invalid, opensCopy = false, onUnlock }: VersionUnlockFormProps) {
  const shared = useSharedStyles();
  const styles = useStyles();
  const [secrets, setSecrets] = useTypedSecrets(NOTHING);
  const [method, setMethod] = useState<keyof typeof NOTHING>('passphrase');
  const endOfForm = useEndOfPage();
  const secret = secrets[method];
  const recovery = method === 'recovery';
  const [refused, refuse] = useRefusal(secret);
  const unlock = async () => {
    if (!secret.trim()) return refuse();
    if (busy) return;
    if (await onUnlock(secret, recovery, endOfForm())) setSecrets(NOTHING);
  };
  return (
    <View style={styles.form}>
      <Text style={styles.time}>{uploadTime(version)}</Text>
      <Text style={shared.explanation}>
        {tr('Use the passphrase or recovery phrase from when this backup was saved.')}
      </Text>
      <Segmented
        label={tr('Unlock this backup')}
        options={[
          { value: 'passphrase', label: tr('Passphrase') },
          { value: 'recovery', label: tr('Recovery phrase') },
        ]}
        value={method}
        onChange={setMethod}
        disabled={busy}
      />
      <SecretField
        key={method}
        label={recovery ? text('Backup recovery phrase') : text('Backup passphrase')}
        recovery={recovery}
        opensCopy={opensCopy}
        value={secret}
        onChangeText={(typed) => setSecrets({ ...secrets, [method]: typed })}
        disabled={busy}
        invalid={invalid}
        error={refused && !recovery ? tr(NO_PASSPHRASE) : ''}
        dismissOnSubmit
        onSubmit={() => {
          if (!recovery) void unlock();
        }}
        submit={
          <SubmitArrow
            label={tr('Preview selected backup')}
            busy={busy}
            disabled={!secret.trim()}
            onPress={() => void unlock()}
          />
        }
      />
    </View>
  );
}

const NOTHING = { passphrase: '', recovery: '' };

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({ form: { gap: space.lg }, time: { color: colors.ink, ...type.strong } }),
);
