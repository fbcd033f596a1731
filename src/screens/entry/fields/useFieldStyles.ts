import { StyleSheet } from 'react-native';
import { layout, space } from '../../../ui/layout/tokens';
import { createThemedStyles } from '../../../ui/theme/createThemedStyles';

/** A heading and what is typed or chosen below it. */
export const useFieldStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    field: { gap: space.sm },
    heading: { color: colors.ink, fontSize: 15, fontWeight: '700' },
    aside: { color: colors.muted, fontWeight: '400' },
    input: {
      minHeight: 52,
      paddingHorizontal: layout.cardInset,
      paddingVertical: space.md,
      borderWidth: 1,
      borderColor: colors.border,
      borderRadius: 12,
      backgroundColor: colors.surface,
      color: colors.ink,
      fontSize: 16,
    },
    lines: { minHeight: 92, textAlignVertical: 'top' },
  }),
);
