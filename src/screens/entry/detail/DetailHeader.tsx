import { text, tr } from '../../../localization/translate';
import { IconButton } from '../../../ui/controls/IconButton';
import { SheetHeader } from '../../../ui/pages/SheetHeader';
import { useThemeColors } from '../../../ui/theme/appearance';

interface DetailHeaderProps {
  readonly busy: boolean;
  readonly onClose: () => void;
  /** Absent for an entry that cannot be changed. */
  readonly onEdit: (() => void) | undefined;
}

export function DetailHeader({ busy, onClose, onEdit }: DetailHeaderProps) {
  const colors = useThemeColors();
  return (
    <SheetHeader
      title={tr('Transaction details')}
      onClose={onClose}
      disabled={busy}
      closeLabel={text('Close transaction details')}
      right={
        onEdit && (
          <IconButton
            name="create-outline"
            color={colors.brand}
            accessibilityLabel={tr('Edit Transaction')}
            disabled={busy}
            onPress={onEdit}
          />
        )
      }
    />
  );
}
