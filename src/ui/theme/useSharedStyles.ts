import { StyleSheet, type ViewStyle } from 'react-native';
import { layout, PAGE_WIDTH, radius, space, type } from '../layout/tokens';
import { createThemedStyles } from './createThemedStyles';

/** What many pages have in common and no control draws. */
export const useSharedStyles = createThemedStyles((colors, outline, sidePadding) => {
  const column: ViewStyle = {
    width: '100%',
    maxWidth: layout.contentWidth,
    alignSelf: 'center',
    paddingTop: space.sm,
    ...sidePadding,
  };
  return StyleSheet.create({
    safe: { flex: 1, backgroundColor: colors.background },
    flex: { flex: 1 },
    /** The content of a tab, ... */
    container: column,
    /** ... and of an editor. */
    modalContent: { ...column, maxWidth: PAGE_WIDTH, paddingBottom: layout.editorBottom },
    /** The fields of an editor, below each other. */
    form: { width: '100%', maxWidth: layout.formWidth, alignSelf: 'center', gap: space.lg },
    card: { borderRadius: radius.card, backgroundColor: colors.surface, overflow: 'hidden', ...outline },
    muted: { color: colors.muted, ...type.caption },
    explanation: { color: colors.muted, ...type.text },
  });
});
