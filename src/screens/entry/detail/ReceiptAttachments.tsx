import { useEffect, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { isReceiptRef, MAX_RECEIPTS_PER_ENTRY, PHOTO_BYTES, RECEIPT_TYPES } from '../../../ledger/entries/receipts';
import type { ReceiptRef, StoredReceipt } from '../../../ledger/types';
import { text, tr } from '../../../localization/translate';
import { errorMessage } from '../../../platform/errorMessage';
import { pickDocument, pickPhoto } from '../../../platform/pickers';
import { Button } from '../../../ui/controls/Button';
import { ErrorText } from '../../../ui/feedback/ErrorText';
import { heading } from '../../../ui/interaction/heading';
import { readWhenChanged } from '../../../ui/interaction/readAloud';
import { layout, space, type } from '../../../ui/layout/tokens';
import { useLargeText } from '../../../ui/layout/useLargeText';
import { useRowsAtRest } from '../../../ui/lists/useRowsAtRest';
import { useSaving } from '../../../ui/pages/useSaving';
import { createThemedStyles } from '../../../ui/theme/createThemedStyles';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';
import { ReconnectGoogle } from '../../cloud/ReconnectGoogle';
import { withNewReceipt } from './newReceipt';
import { ReceiptLine } from './ReceiptLine';

interface ReceiptAttachmentsProps {
  readonly receipts?: readonly StoredReceipt[] | undefined;
  /** A change of the entry is under way. */
  readonly busy: boolean;
  /** Gets the whole new list. What was drawn when a change began is called, so that it knows what the list was made of. */
  readonly onSave: (receipts: readonly StoredReceipt[]) => Promise<void>;
  /** Afterwards the receipt comes with its data. */
  readonly onDownload: (receipt: ReceiptRef) => Promise<void>;
}

/** The photos and documents that belong to an entry. */
export function ReceiptAttachments({ receipts = [], busy, onSave, onDownload }: ReceiptAttachmentsProps) {
  const shared = useSharedStyles();
  const styles = useStyles();
  const stacked = useLargeText();
  const isShown = useIsShown();
  const areAtRest = useRowsAtRest(receipts.length);
  const saving = useSaving();
  const download = (receipt: ReceiptRef) => {
    saving.clearError();
    return onDownload(receipt);
  };
  const preview = usePreview(download, isShown);
  const change = (produce: () => Promise<readonly StoredReceipt[] | undefined>) => {
    if (busy || !areAtRest()) return;
    preview.clearError();
    void saving.save(async () => {
      const next = await produce();
      if (!next || !isShown()) return;
      await onSave(next);
      preview.close();
    });
  };
  const disabled = busy || saving.busy;
  return (
    <View style={[shared.card, styles.card]}>
      <View style={styles.head}>
        <Text {...heading(2)} style={styles.heading}>
          {tr('Receipts')}
        </Text>
        {saving.busy ? (
          <Text {...readWhenChanged} style={shared.muted}>
            {tr('Saving…')}
          </Text>
        ) : null}
      </View>
      {receipts.map((receipt) => (
        <ReceiptLine
          key={receipt.id}
          receipt={receipt}
          shown={preview.id === receipt.id}
          downloading={preview.downloadingId === receipt.id}
          disabled={disabled}
          onPreview={() => void preview.toggle(receipt)}
          onRemove={() => change(async () => receipts.filter((other) => other !== receipt))}
        />
      ))}
      {receipts.length < MAX_RECEIPTS_PER_ENTRY ? (
        <View style={[styles.buttons, stacked && styles.stacked]}>
          <Button
            kind="outlined"
            icon="add-circle-outline"
            label={text('Add photo')}
            disabled={disabled}
            onPress={() => change(() => withNewReceipt(receipts, () => pickPhoto(PHOTO_BYTES), isShown))}
            style={!stacked && styles.half}
          />
          <Button
            kind="outlined"
            icon="folder-open-outline"
            label={text('Add file')}
            disabled={disabled}
            onPress={() => change(() => withNewReceipt(receipts, () => pickDocument(RECEIPT_TYPES), isShown))}
            style={!stacked && styles.half}
          />
        </View>
      ) : null}
      <ErrorText message={saving.error || preview.error} />
      <ReconnectGoogle failure={preview.error} onClearFailure={preview.clearError} />
    </View>
  );
}

/** A picker or a download can outlast the card. */
function useIsShown(): () => boolean {
  const shown = useRef(true);
  useEffect(() => {
    shown.current = true;
    return () => {
      shown.current = false;
    };
  }, []);
  return () => shown.current;
}

/** Which receipt is looked at. One that is only in the cloud is fetched first. */
function usePreview(onDownload: ReceiptAttachmentsProps['onDownload'], isShown: () => boolean) {
  const [id, setId] = useState<string>();
  const [downloadingId, setDownloadingId] = useState<string>();
  const [error, setError] = useState('');
  const toggle = async (receipt: StoredReceipt) => {
    if (receipt.id === id) return setId(undefined);
    if (!isReceiptRef(receipt)) return setId(receipt.id);
    if (downloadingId) return;
    setDownloadingId(receipt.id);
    setError('');
    const failure = await onDownload(receipt).then(
      () => '',
      (reason) => errorMessage(reason, text('Could not download this receipt. Check your connection and try again.')),
    );
    if (!isShown()) return;
    setDownloadingId(undefined);
    setError(failure);
    if (!failure) setId(receipt.id);
  };
  return { id, downloadingId, error, toggle, close: () => setId(undefined), clearError: () => setError('') };
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    card: { padding: layout.cardInset, gap: space.md },
    head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
    heading: { color: colors.ink, ...type.heading },
    buttons: { flexDirection: 'row', gap: space.md },
    stacked: { flexDirection: 'column' },
    half: { flex: 1 },
  }),
);
