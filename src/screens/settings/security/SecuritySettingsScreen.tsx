import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { AutoLockSeconds } from '../../../ledger/types';
import { text, tr } from '../../../localization/translate';
import { SettingsRow } from '../../../ui/controls/SettingsRow';
import { useSharedStyles } from '../../../ui/controls/useSharedStyles';
import { space } from '../../../ui/layout/tokens';
import { AccessibleModal } from '../../../ui/pages/AccessibleModal';
import { Editor } from '../../../ui/pages/Editor';
import { useSettingsReturnFocus } from '../../../ui/pages/useSettingsReturnFocus';
import { AutoLockPicker } from './AutoLockPicker';
import { autoLockLabel } from './autoLockChoices';

interface SecuritySettingsProps {
  readonly autoLockSeconds: AutoLockSeconds;
  readonly onClose: () => void;
  readonly onUpdateAutoLock: (seconds: AutoLockSeconds) => Promise<void>;
}

/** When the vault locks, and what opens it. */
export function SecuritySettingsScreen({ autoLockSeconds, onClose, onUpdateAutoLock }: SecuritySettingsProps) {
  const shared = useSharedStyles();
  const [choosing, setChoosing] = useState(false);
  const { register, returnTo } = useSettingsReturnFocus();
  const closePicker = () => {
    setChoosing(false);
    returnTo('lock');
  };
  return (
    <AccessibleModal visible animationType="slide" presentationStyle="pageSheet" onRequestClose={onClose}>
      <Editor title={text('Security')} onClose={onClose}>
        <View style={styles.blocks}>
          <View style={styles.group}>
            <View style={shared.card}>
              <SettingsRow
                icon="time-outline"
                label={tr('Auto-lock')}
                value={tr(autoLockLabel(autoLockSeconds))}
                focusRef={register('lock')}
                onPress={() => setChoosing(true)}
                last
              />
            </View>
            <Text style={shared.muted}>{tr('All wallets on this device')}</Text>
          </View>
        </View>
      </Editor>
      <AccessibleModal
        visible={choosing}
        animationType="slide"
        presentationStyle="pageSheet"
        onRequestClose={closePicker}
      >
        <AutoLockPicker seconds={autoLockSeconds} onChange={onUpdateAutoLock} onClose={closePicker} />
      </AccessibleModal>
    </AccessibleModal>
  );
}

const styles = StyleSheet.create({
  blocks: { gap: space.section },
  group: { gap: space.sm },
});
