import { useState } from 'react';
import { View } from 'react-native';
import { NAME_LIMITS, nameIssue, requiredName } from '../../../ledger/names';
import { text, tr } from '../../../localization/translate';
import { TextField } from '../../../ui/controls/TextField';
import { onlyField } from '../../../ui/interaction/onlyField';
import { AccessibleModal } from '../../../ui/pages/AccessibleModal';
import { Editor } from '../../../ui/pages/Editor';
import { useSaving } from '../../../ui/pages/useSaving';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';

interface WalletNameModalProps {
  readonly name: string;
  /** Gets a valid name without space around it. */
  readonly onSave: (name: string) => Promise<void>;
  readonly onClose: () => void;
}

/** Gives the wallet another name. */
export function WalletNameModal({ name, onSave, onClose }: WalletNameModalProps) {
  const shared = useSharedStyles();
  const [typed, setTyped] = useState(name);
  const { busy, error, correcting, save } = useSaving({ fallback: text('Could not save this change. Try it again.') });
  const unchanged = typed.trim() === '' || typed.trim() === name;
  const close = () => {
    if (!busy) onClose();
  };
  const submit = async () => {
    if (unchanged) return;
    if (await save(async () => onSave(requiredName(typed, 'wallet')))) onClose();
  };
  return (
    <AccessibleModal visible presentationStyle="pageSheet" animationType="slide" onRequestClose={close}>
      <Editor
        title={text('Rename wallet')}
        onClose={close}
        closeDisabled={busy}
        feedbackKey={error}
        saveAction={{
          label: busy ? text('Saving…') : text('Save wallet name'),
          onPress: () => void submit(),
          disabled: busy || unchanged,
        }}
      >
        <View style={shared.form}>
          <TextField
            {...onlyField()}
            label={tr('Wallet name')}
            value={typed}
            onChangeText={correcting(setTyped)}
            invalid={error !== '' && nameIssue(typed, 'wallet') !== undefined}
            editable={!busy}
            maxLength={2 * NAME_LIMITS.wallet} // a character takes one or two units
            clearButtonMode="while-editing"
            returnKeyType="done"
            onSubmitEditing={() => void submit()}
          />
        </View>
      </Editor>
    </AccessibleModal>
  );
}
