import { useState } from 'react';
import { Text, View } from 'react-native';
import type { Wallet } from '../../../ledger/types';
import { previewWalletRemoval, type WalletRemovalPreview } from '../../../ledger/wallet/removal';
import { text, tr } from '../../../localization/translate';
import { Button } from '../../../ui/controls/Button';
import { AccessibleModal } from '../../../ui/pages/AccessibleModal';
import { Editor } from '../../../ui/pages/Editor';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';
import { useKeyWork } from '../useKeyWork';
import { DeleteWalletForm } from './DeleteWalletForm';
import { ShareWalletForm } from './ShareWalletForm';

interface WalletManagementProps {
  readonly mode: 'share' | 'delete';
  /** The active wallet. */
  readonly wallet: Wallet;
  readonly wallets: readonly Wallet[];
  readonly onDeleteOne: (preview: WalletRemovalPreview, passphrase: string, confirmed: boolean) => Promise<void>;
  /** `basis` is the JSON text of the wallet as the sheet showed it. */
  readonly onShareOne: (walletId: string, basis: string, passphrase: string, confirmed: boolean) => Promise<void>;
  readonly onClose: () => void;
  readonly onDeleteAll: () => void;
  readonly onSaveBackup: () => void;
}

/** Gives a copy of the wallet away, or removes it from this device. */
export function WalletManagementModal({ mode, wallet, wallets, onClose, ...props }: WalletManagementProps) {
  const shared = useSharedStyles();
  // What is confirmed is what was shown, whatever has changed behind the sheet.
  const [reviewed] = useState(() => ({ wallet, preview: previewWalletRemoval(wallets, wallet.settings.walletId) }));
  const [isLast] = useState(wallets.length < 2);
  const work = useKeyWork();
  const submit = async (action: () => Promise<void>) => {
    if (await work.save(action)) onClose();
  };
  const close = () => {
    if (!work.busy) onClose();
  };
  const form = { ...reviewed, work };
  return (
    <AccessibleModal visible presentationStyle="pageSheet" animationType="slide" onRequestClose={close}>
      <Editor
        title={mode === 'share' ? text('Share a wallet copy') : text('Delete this wallet')}
        onClose={close}
        closeDisabled={work.busy}
      >
        <View style={shared.form}>
          {mode === 'share' ? (
            <ShareWalletForm
              {...form}
              onSubmit={(passphrase) => {
                const { walletId } = reviewed.preview;
                return submit(() => props.onShareOne(walletId, JSON.stringify(reviewed.wallet), passphrase, true));
              }}
            />
          ) : isLast ? (
            <LastWallet {...props} />
          ) : (
            <DeleteWalletForm
              {...form}
              onSaveBackup={props.onSaveBackup}
              onSubmit={(passphrase) => submit(() => props.onDeleteOne(reviewed.preview, passphrase, true))}
            />
          )}
        </View>
      </Editor>
    </AccessibleModal>
  );
}

function LastWallet({ onSaveBackup, onDeleteAll }: Pick<WalletManagementProps, 'onSaveBackup' | 'onDeleteAll'>) {
  const shared = useSharedStyles();
  return (
    <>
      <Text style={shared.explanation}>
        {tr('This is your last wallet. Deleting it removes all wallets from this device.')}
      </Text>
      <Button kind="outlined" label={text('Save a backup first')} onPress={onSaveBackup} />
      <Button kind="destructive" label={text('Delete all wallets on this device')} onPress={onDeleteAll} />
    </>
  );
}
