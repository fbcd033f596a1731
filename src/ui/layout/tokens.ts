/** Distances, in layout points. */
export const space = { xs: 4, sm: 8, md: 12, lg: 16, xl: 20, section: 24, xxl: 32 } as const;

export const layout = {
  /** Side inset of every screen, on top of the safe area. */
  screenInset: space.xl,
  /** Inner padding of cards and grouped lists. */
  cardInset: space.lg,
  groupGap: space.md,
  /** Largest width of single-column content, ... */
  contentWidth: 840,
  /** ... of a workspace with several panes, ... */
  workspaceWidth: 1320,
  /** ... of forms and editors, ... */
  formWidth: 760,
  /** ... and of the storage recovery screen. */
  recoveryWidth: 560,
  /** Smallest height of a control, so that a finger hits it. */
  controlHeight: 48,
  rowHeight: 56,
  /** Keeps scrolling content clear of the floating tab bar. */
  tabClearance: 112,
  editorBottom: space.xxl,
} as const;
