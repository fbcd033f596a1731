import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { VaultSnapshot } from '../../../ledger/types';
import { normalizeWalletState } from '../../../ledger/wallet/create';
import { text, tr } from '../../../localization/translate';
import { Button } from '../../../ui/controls/Button';
import { HelpInfo } from '../../../ui/feedback/HelpInfo';
import { ContentWidthContext } from '../../../ui/layout/screenArea';
import { space } from '../../../ui/layout/tokens';
import { useContentLayout } from '../../../ui/layout/useContentLayout';
import { AccessibleModal } from '../../../ui/pages/AccessibleModal';
import { Editor } from '../../../ui/pages/Editor';
import { howToJoinThisDevice } from '../joinDevices';
import { BackupSummary } from './BackupSummary';
import { ImportActions } from './ImportActions';
import type { ImportPreviewModalProps } from './importPreviewProps';

/** What is in a backup, and what can become of it. Nothing has changed yet. */
export function ImportPreviewModal({ snapshot, visible, ...props }: ImportPreviewModalProps) {
  const cancel = () => {
    if (!props.busy) props.onCancel();
  };
  return (
    <AccessibleModal
      visible={visible && snapshot !== undefined}
      presentationStyle="fullScreen"
      animationType="slide"
      onRequestClose={cancel}
    >
      {snapshot ? (
        <Editor title={text('Backup preview')} closeDisabled={props.busy} onClose={cancel}>
          <Preview key={snapshot.savedAt} {...props} snapshot={snapshot} onCancel={cancel} />
        </Editor>
      ) : null}
    </AccessibleModal>
  );
}

function Preview({ snapshot, ...props }: Omit<ImportPreviewModalProps, 'visible'> & { snapshot: VaultSnapshot }) {
  // As the vault would load it; made once, since it is compared with the wallet here.
  const [imported] = useState(() => normalizeWalletState(snapshot.wallet));
  return (
    <Columns first={<BackupSummary snapshot={snapshot} />}>
      <ImportActions {...props} snapshot={snapshot} imported={imported} />
      <HelpInfo
        title={text('How restore works')}
        text={
          props.restoreScope === 'wallet'
            ? { shown: howToJoinThisDevice() }
            : text(
                'This restores a copy. To share later changes across devices, connect the same cloud provider and enable sync.',
              )
        }
      />
      <Button
        kind="outlined"
        label={text('Cancel')}
        accessibilityLabel={tr('Cancel')}
        disabled={props.busy}
        onPress={props.onCancel}
      />
    </Columns>
  );
}

function Columns({ first, children }: { readonly first: ReactNode; readonly children: ReactNode }) {
  const { usableWidth, panes: beside } = useContentLayout();
  return (
    <View style={[styles.columns, beside && styles.beside]}>
      <View style={beside && styles.share}>{first}</View>
      <ContentWidthContext value={beside ? usableWidth / 2 : usableWidth}>
        <View style={[styles.column, beside && styles.share]}>{children}</View>
      </ContentWidthContext>
    </View>
  );
}

const styles = StyleSheet.create({
  columns: { gap: space.section },
  beside: { flexDirection: 'row' },
  share: { flex: 1 },
  column: { gap: space.section },
});
