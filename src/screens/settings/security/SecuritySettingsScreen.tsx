import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { AutoLockSeconds, Wallet } from '../../../ledger/types';
import { text, tr } from '../../../localization/translate';
import { SettingsRow } from '../../../ui/controls/SettingsRow';
import { ErrorText } from '../../../ui/feedback/ErrorText';
import { NewsText } from '../../../ui/feedback/NewsText';
import { space } from '../../../ui/layout/tokens';
import { AccessibleModal } from '../../../ui/pages/AccessibleModal';
import { Section } from '../../../ui/pages/Section';
import { SettingsSectionPage } from '../../../ui/pages/SettingsSectionPage';
import { useSettingsReturnFocus } from '../../../ui/pages/useSettingsReturnFocus';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';
import type { BiometricAvailability } from '../../../vault/biometrics';
import type { RecoveryReplacement } from '../../../vault/security/credentialChange';
import { useKeyWork } from '../useKeyWork';
import { AutoLockPicker } from './AutoLockPicker';
import { autoLockChoices } from './autoLockChoices';
import { BiometricRow } from './BiometricRow';
import { ChangePassphrase, type ChangePassphraseProps } from './ChangePassphrase';
import { ReplaceEncryptionKey } from './ReplaceEncryptionKey';
import { ReplaceRecoveryPhrase } from './ReplaceRecoveryPhrase';

interface SecuritySettingsProps {
  /** The active wallet, whose name is too easy to guess for a passphrase. */
  readonly state: Wallet;
  readonly autoLockSeconds: AutoLockSeconds;
  readonly biometric: BiometricAvailability;
  readonly biometricEnabled: boolean;
  readonly onClose: () => void;
  /** All of these reject with the sentence that the person reads. */
  readonly onUpdateAutoLock: (seconds: AutoLockSeconds) => Promise<void>;
  readonly onSetBiometric: (enabled: boolean) => Promise<void>;
  readonly onChangePassphrase: ChangePassphraseProps['onChangePassphrase'];
  readonly onRotateRecovery: (current: string) => Promise<RecoveryReplacement>;
  readonly onRekeyVault: (current: string, next: string) => Promise<RecoveryReplacement>;
}

type Task = 'lock' | 'passphrase' | 'recovery' | 'encryption';

/** When the vault locks, and what opens it. Each change has a page of its own. */
export function SecuritySettingsScreen(props: SecuritySettingsProps) {
  const { autoLockSeconds, biometric, biometricEnabled, onClose, onSetBiometric } = props;
  const shared = useSharedStyles();
  const [task, setTask] = useState<Task>();
  const [news, setNews] = useState('');
  const { busy, error, clearError, save } = useKeyWork();
  const { register, returnTo } = useSettingsReturnFocus();
  const rowOf = (opened: Task) => ({
    disabled: busy,
    focusRef: register(opened),
    onPress: () => {
      setNews('');
      clearError();
      setTask(opened);
    },
  });
  const leaveTask = (message = '') => {
    setTask(undefined);
    setNews(message);
    if (task) returnTo(task);
  };
  const taskPage = (
    <AccessibleModal
      visible={task !== undefined}
      animationType="slide"
      presentationStyle="pageSheet"
      onRequestClose={() => leaveTask()}
    >
      {task ? <TaskContent {...props} task={task} onClose={() => leaveTask()} onDone={leaveTask} /> : null}
    </AccessibleModal>
  );
  return (
    <SettingsSectionPage title={text('Security')} busy={busy} above={taskPage} onClose={onClose}>
      <View style={styles.group}>
        <View style={shared.card}>
          <BiometricRow
            biometric={biometric}
            enabled={biometricEnabled}
            disabled={busy}
            onSetBiometric={onSetBiometric}
            save={(work) => {
              setNews('');
              return save(work);
            }}
          />
          <SettingsRow
            {...rowOf('lock')}
            icon="time-outline"
            label={tr('Auto-lock')}
            value={tr(autoLockChoices[autoLockSeconds])}
            last
          />
        </View>
        <Text style={shared.muted}>{tr('All wallets on this device')}</Text>
      </View>
      <Section title={tr('Credentials')}>
        <View style={shared.card}>
          <SettingsRow {...rowOf('passphrase')} icon="key-outline" label={tr('Change passphrase')} />
          <SettingsRow {...rowOf('recovery')} icon="list-outline" label={tr('Replace recovery phrase')} />
          <SettingsRow {...rowOf('encryption')} icon="sync-outline" label={tr('Replace encryption key')} last />
        </View>
      </Section>
      <NewsText message={news} />
      <ErrorText message={error} />
    </SettingsSectionPage>
  );
}

interface TaskContentProps extends SecuritySettingsProps {
  readonly task: Task;
  readonly onDone: (message: string) => void;
}

function TaskContent({ task, state, onClose, onDone, ...props }: TaskContentProps) {
  const page = { onClose, onDone };
  const { walletName } = state.settings;
  switch (task) {
    case 'lock':
      return <AutoLockPicker seconds={props.autoLockSeconds} onChange={props.onUpdateAutoLock} onClose={onClose} />;
    case 'passphrase':
      return <ChangePassphrase {...page} walletName={walletName} onChangePassphrase={props.onChangePassphrase} />;
    case 'recovery':
      return <ReplaceRecoveryPhrase {...page} onRotateRecovery={props.onRotateRecovery} />;
    case 'encryption':
      return <ReplaceEncryptionKey {...page} walletName={walletName} onRekeyVault={props.onRekeyVault} />;
  }
}

const styles = StyleSheet.create({ group: { gap: space.sm } });
