import { Image, Pressable, StyleSheet, Text, View } from 'react-native';
import { isReceiptRef } from '../../../ledger/entries/receipts';
import type { StoredReceipt } from '../../../ledger/types';
import { tr } from '../../../localization/translate';
import { IconButton } from '../../../ui/controls/IconButton';
import { Icon } from '../../../ui/icons/Icon';
import { pressedDim } from '../../../ui/interaction/pressedDim';
import { iconSize, layout, radius, space, type } from '../../../ui/layout/tokens';
import { useThemeColors } from '../../../ui/theme/appearance';
import { createThemedStyles } from '../../../ui/theme/createThemedStyles';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';

interface ReceiptLineProps {
  readonly receipt: StoredReceipt;
  /** Its picture is looked at. */
  readonly shown: boolean;
  readonly downloading: boolean;
  readonly disabled: boolean;
  readonly onPreview: () => void;
  readonly onRemove: () => void;
}

/** One receipt, with its picture below while that is looked at. */
export function ReceiptLine({ receipt, shown, downloading, disabled, onPreview, onRemove }: ReceiptLineProps) {
  const colors = useThemeColors();
  const shared = useSharedStyles();
  const styles = useStyles();
  const { name, mimeType } = receipt;
  const isPicture = mimeType !== 'application/pdf';
  return (
    <View>
      <View style={styles.line}>
        <Icon name="receipt-outline" size={iconSize.row} color={colors.brand} />
        <Text selectable numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        {isPicture ? (
          <Pressable
            role="button"
            aria-expanded={shown}
            disabled={disabled}
            onPress={onPreview}
            style={(state) => [styles.preview, pressedDim(state, disabled)]}
          >
            <Text style={styles.previewLabel}>{tr(downloading ? 'Downloading…' : 'Preview receipt')}</Text>
          </Pressable>
        ) : null}
        <IconButton
          name="trash-outline"
          color={colors.muted}
          accessibilityLabel={tr('Remove receipt {name}', undefined, { name: { kind: 'user', value: name } })}
          disabled={disabled}
          onPress={onRemove}
          style={styles.atEnd}
        />
      </View>
      {isPicture ? null : (
        <Text style={shared.muted}>{tr('PDF retained in encrypted backups. In-app PDF preview is unavailable.')}</Text>
      )}
      {shown && isPicture && !isReceiptRef(receipt) ? (
        <Image
          source={{ uri: `data:${mimeType};base64,${receipt.data}` }}
          resizeMode="contain"
          aria-label={tr('Receipt image')}
          style={styles.picture}
        />
      ) : null}
    </View>
  );
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    line: { minHeight: layout.controlHeight, flexDirection: 'row', alignItems: 'center', gap: space.md },
    name: { flex: 1, color: colors.ink, ...type.text },
    preview: { minHeight: layout.controlHeight, justifyContent: 'center' },
    previewLabel: { color: colors.brand, ...type.label },
    // The icon, not its larger touch area, stands in line with the content.
    atEnd: { marginEnd: -space.md },
    picture: { width: '100%', height: 240, borderRadius: radius.control },
  }),
);
