import { StyleSheet, Text, View } from 'react-native';
import { text, tr } from '../../../localization/translate';
import { IconButton } from '../../../ui/controls/IconButton';
import { heading } from '../../../ui/interaction/heading';
import { useFocusedHeading } from '../../../ui/interaction/useFocusedHeading';
import { layout, space, type } from '../../../ui/layout/tokens';
import { headerBar } from '../../../ui/pages/headerBar';
import { SettingsPageHeader } from '../../../ui/pages/SettingsPageHeader';
import { useThemeColors } from '../../../ui/theme/appearance';
import { createThemedStyles } from '../../../ui/theme/createThemedStyles';

interface DetailHeaderProps {
  readonly busy: boolean;
  readonly onClose: () => void;
  /** Absent for an entry that cannot be changed. */
  readonly onEdit: (() => void) | undefined;
}

const TITLE = text('Transaction details');
const CLOSE = text('Close transaction details');

/** In the header of the page, or drawn here when the details stand beside the list. */
export function DetailHeader({ busy, onClose, onEdit }: DetailHeaderProps) {
  const colors = useThemeColors();
  const styles = useStyles();
  const title = useFocusedHeading(TITLE);
  const edit = onEdit && (
    <IconButton
      name="create-outline"
      color={colors.brand}
      accessibilityLabel={tr('Edit Transaction')}
      disabled={busy}
      onPress={onEdit}
    />
  );
  return (
    <SettingsPageHeader title={TITLE} busy={busy} onClose={onClose} closeLabel={CLOSE} right={edit}>
      <View style={styles.header}>
        <IconButton
          name="close"
          color={colors.brand}
          accessibilityLabel={tr(CLOSE)}
          disabled={busy}
          onPress={onClose}
          style={styles.atStart}
        />
        <Text ref={title} {...heading(1)} style={styles.title}>
          {tr(TITLE)}
        </Text>
        <View style={styles.atEnd}>{edit}</View>
      </View>
    </SettingsPageHeader>
  );
}

const useStyles = createThemedStyles((colors, _outline, sidePadding) =>
  StyleSheet.create({
    header: { ...headerBar, marginTop: layout.titleTop, ...sidePadding },
    // The icons, not their larger touch areas, stand in line with the content.
    atStart: { marginStart: -space.md },
    atEnd: { marginEnd: -space.md },
    title: { flex: 1, color: colors.ink, ...type.title },
  }),
);
