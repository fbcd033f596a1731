import { StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { layout, space } from '../layout/tokens';
import { createThemedStyles } from '../theme/createThemedStyles';

/** Stays the same in the dark, where the palette's red is too light for white text. */
const DELETE_FILL = '#A92D29';
const CARD_RADIUS = 17;
const CONTROL_RADIUS = 14;
const BUTTON_HEIGHT = layout.controlHeight + space.xs;

/** The style sheet that settings, editors, the vault gate and the backup forms share. */
export const useSharedStyles = createThemedStyles((colors, outline, sidePadding) => {
  const page: ViewStyle = {
    width: '100%',
    maxWidth: layout.contentWidth,
    alignSelf: 'center',
    paddingTop: layout.screenInset,
    ...sidePadding,
  };
  const button: ViewStyle = {
    minHeight: BUTTON_HEIGHT,
    borderRadius: CONTROL_RADIUS,
    paddingHorizontal: space.lg,
    paddingVertical: space.sm,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.sm,
  };
  const outlinedButton: ViewStyle = {
    ...button,
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.surface,
  };
  const filledText: TextStyle = { color: colors.white, fontSize: 16, fontWeight: '700', textAlign: 'center' };
  const card: ViewStyle = {
    borderRadius: CARD_RADIUS,
    backgroundColor: colors.surface,
    overflow: 'hidden',
    ...outline,
  };
  const field = {
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: 12,
    backgroundColor: colors.surface,
    color: colors.ink,
  };
  const secondary: TextStyle = { color: colors.muted, fontSize: 13, lineHeight: 18 };
  const hairline = { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: colors.border };

  return StyleSheet.create({
    // Pages and panes
    safe: { flex: 1, backgroundColor: colors.background },
    flex: { flex: 1 },
    workspace: { flex: 1 },
    wideWorkspace: { flex: 1, flexDirection: 'row' },
    navigationPane: { width: 340, borderEndWidth: StyleSheet.hairlineWidth, borderEndColor: colors.border },
    sectionNavigation: { flex: 1 },
    sectionNavigationContent: { padding: space.xl, paddingBottom: space.xxl },
    wideContainer: { maxWidth: layout.workspaceWidth },
    homeGroups: { gap: space.section },
    homeColumn: { flex: 1, gap: space.section },
    container: { ...page, paddingBottom: layout.tabClearance },
    modalContent: { ...page, paddingBottom: layout.editorBottom },

    // Headings
    settingsHeader: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      minHeight: layout.controlHeight,
    },
    settingsTitle: { color: colors.ink, fontSize: 28, fontWeight: '700' },
    title: { color: colors.ink, fontSize: 28, fontWeight: '700', marginBottom: space.sm },
    section: { color: colors.ink, fontSize: 20, fontWeight: '700', marginTop: space.section, marginBottom: space.sm },
    subsection: { color: colors.ink, fontSize: 15, fontWeight: '700', marginTop: space.lg, marginBottom: space.sm },
    modalHeader: { minHeight: 60, flexDirection: 'row', alignItems: 'center', ...hairline },
    modalTitle: { color: colors.ink, fontSize: 22, fontWeight: '800' },

    // Cards and their rows
    card,
    divider: { height: StyleSheet.hairlineWidth, backgroundColor: colors.border },
    detail: {
      minHeight: layout.rowHeight,
      paddingHorizontal: layout.cardInset,
      paddingVertical: space.sm,
      flexDirection: 'row',
      alignItems: 'center',
      gap: space.md,
    },
    detailBorder: hairline,
    detailLabel: { flex: 1, color: colors.ink, fontSize: 15 },
    detailValue: { maxWidth: '58%', color: colors.ink, fontSize: 15, fontWeight: '600', textAlign: 'right' },
    settingRow: {
      minHeight: 70,
      paddingHorizontal: layout.cardInset,
      paddingVertical: space.md,
      flexDirection: 'row',
      alignItems: 'center',
      gap: space.md,
    },
    settingCopy: { flex: 1, gap: 2 },
    settingTitle: { color: colors.ink, fontSize: 15, fontWeight: '600' },
    balance: {
      minHeight: 52,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      gap: space.md,
    },
    balanceValue: { color: colors.ink, fontSize: 17, fontWeight: '700', fontVariant: ['tabular-nums'] },
    budgetRow: {
      minHeight: 57,
      paddingHorizontal: layout.cardInset,
      flexDirection: 'row',
      alignItems: 'center',
      gap: space.md,
      ...hairline,
    },
    budgetLabel: { flex: 1, color: colors.ink, fontSize: 15 },
    budgetInput: {
      ...field,
      width: 120,
      minHeight: layout.controlHeight,
      paddingHorizontal: space.md,
      fontSize: 16,
      textAlign: 'right',
    },

    // Texts
    muted: secondary,
    explanation: { color: colors.muted, fontSize: 14, lineHeight: 20, marginBottom: space.md },
    warningText: { color: colors.expense, fontSize: 14, lineHeight: 20, fontWeight: '600', marginVertical: space.sm },
    encryptionNote: { minHeight: 28, flexDirection: 'row', alignItems: 'center', gap: space.xs },
    encryptionNoteText: { flexShrink: 1, color: colors.muted, fontSize: 12 },

    // Fields
    input: { ...field, minHeight: 52, paddingHorizontal: space.lg, paddingVertical: space.md, fontSize: 16 },
    ltrInput: { textAlign: 'left', writingDirection: 'ltr' },

    // Buttons
    primary: { ...button, backgroundColor: colors.actionFill, marginTop: space.lg },
    primaryText: filledText,
    action: { ...outlinedButton, marginTop: space.md },
    actionText: { color: colors.brand, fontSize: 15, fontWeight: '700', textAlign: 'center' },
    actionRow: { flexDirection: 'row', flexWrap: 'wrap', gap: space.md },
    cloudAction: { ...outlinedButton, minHeight: 70, justifyContent: 'flex-start' },
    lock: { ...outlinedButton, marginTop: space.section },
    lockText: { color: colors.brand, fontSize: 15, fontWeight: '700' },
    deleteAction: { ...outlinedButton, borderColor: colors.expenseSoft, marginTop: space.md },
    deleteText: { color: colors.expense, fontSize: 15, fontWeight: '700' },
    deletePrimary: { ...button, backgroundColor: DELETE_FILL, marginTop: space.lg },
    deletePrimaryText: filledText,
    disabled: { opacity: 0.4 },

    // Choices
    segment: { flexDirection: 'row', padding: 3, borderRadius: CONTROL_RADIUS, backgroundColor: colors.surfaceMuted },
    segmentOption: {
      flex: 1,
      minHeight: layout.controlHeight,
      borderRadius: 11,
      paddingHorizontal: space.sm,
      alignItems: 'center',
      justifyContent: 'center',
    },
    segmentSelected: { backgroundColor: colors.actionFill },
    segmentText: { color: colors.ink, fontSize: 14, textAlign: 'center' },
    segmentTextSelected: { color: colors.white, fontWeight: '700' },
    choices: { flexDirection: 'row', flexWrap: 'wrap', gap: space.sm },
    choice: {
      minHeight: layout.controlHeight,
      paddingHorizontal: space.lg,
      borderRadius: 24,
      borderWidth: 1,
      borderColor: colors.border,
      backgroundColor: colors.surface,
      alignItems: 'center',
      justifyContent: 'center',
    },
    choiceSelected: { backgroundColor: colors.actionFill, borderColor: colors.brand },
    backupReminderChoice: { minWidth: layout.controlHeight },
    choiceText: { color: colors.ink, fontSize: 14 },
    choiceTextSelected: { color: colors.white, fontWeight: '700' },

    // Panels
    reminder: { padding: space.lg, borderRadius: CONTROL_RADIUS, backgroundColor: colors.warningSoft, gap: space.sm },
    reminderText: { color: colors.ink, fontSize: 13, lineHeight: 18 },
    privacyHero: { alignItems: 'center', paddingVertical: space.section, gap: space.sm },
    privacyTitle: { color: colors.ink, fontSize: 22, fontWeight: '700', textAlign: 'center' },
    privacyText: { color: colors.muted, fontSize: 15, lineHeight: 22, textAlign: 'center' },
    privacyGroup: { ...card, padding: layout.cardInset, marginTop: space.lg, gap: space.sm },
    privacyGroupTitle: { color: colors.ink, fontSize: 17, fontWeight: '700' },
    privacyParagraph: { color: colors.inkSoft, fontSize: 14, lineHeight: 21 },
    privacyVersion: { ...secondary, textAlign: 'center', marginTop: space.section },
  });
});
