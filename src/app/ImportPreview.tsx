import { StyleSheet, View } from 'react-native';
import { importTarget } from '../ledger/wallet/imports';
import { ImportPreviewModal } from '../screens/backup/preview/ImportPreviewModal';
import type { RestoreScope } from '../screens/backup/preview/importPreviewProps';
import { useStore } from '../ui/display/useStore';
import { cancelImport, confirmImport, importAsNewWallet, mergeImport } from './commands/imports';
import { noteActivity } from './duties/followPresence';
import type { Root } from './root';

const SCOPES: Readonly<Record<'unlocked' | 'locked' | 'missing', RestoreScope>> = {
  unlocked: 'wallet',
  locked: 'vault',
  missing: 'new',
};

/** The backup that waits, bound to what can become of it. */
export function ImportPreview({ root }: { readonly root: Root }) {
  const { vault, preparedImport, busy, error } = useStore(root.state);
  const snapshot = preparedImport?.snapshot;
  const open = vault.mode === 'unlocked' ? vault : undefined;
  const target = open && snapshot && importTarget(open, snapshot.wallet);
  const merges = target?.settings.baseCurrency === snapshot?.wallet.settings.baseCurrency;
  return (
    <View style={styles.layer} onTouchStart={() => noteActivity(root)}>
      <ImportPreviewModal
        visible
        snapshot={snapshot}
        restoreScope={SCOPES[vault.mode]}
        vault={open}
        targetWallet={target}
        busy={busy}
        error={error}
        onReplace={() => void confirmImport(root)}
        onImportAsNew={open && (() => void importAsNewWallet(root))}
        onMerge={open && merges ? (choices) => void mergeImport(root, choices) : undefined}
        onCancel={() => cancelImport(root)}
      />
    </View>
  );
}

const styles = StyleSheet.create({ layer: { position: 'absolute' } });
