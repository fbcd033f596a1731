import type { TextStyle } from 'react-native';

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
  /** Above the titles beside the sidebar, which are as high as a row. */
  titleTop: space.sm,
  editorBottom: space.xxl,
  /** A phone on its side is lower than this, and so is a browser's window when its page is enlarged to be read. */
  shortWindow: 480,
  /** Below this height, headers and the deck scroll with the page. */
  lowWindow: 300,
} as const;

/** Of a page with a header bar: its buttons stand in line with the edges of a form. */
export const PAGE_WIDTH = layout.formWidth + 2 * layout.screenInset;

/** From this scale of the letters on, what stands side by side needs more lines. */
export const LARGE_TEXT = 1.3;

/** Keeps a text to the side where the page's reading starts, whatever its own letters. */
const textAlign = 'start';

/** Sizes of text, by role. Bold is for headings, semi-bold for values. */
export const type = {
  /** The one figure that a page is about. */
  figure: { fontSize: 38, lineHeight: 46, fontWeight: '700', textAlign },
  /** A second figure, and a tab's title beside the sidebar. */
  display: { fontSize: 28, lineHeight: 36, fontWeight: '700', textAlign },
  /** A tab's title on phones. */
  tabTitle: { fontSize: 24, lineHeight: 32, fontWeight: '700', textAlign },
  /** The main blocks of a tab. */
  block: { fontSize: 20, lineHeight: 28, fontWeight: '700', textAlign },
  /** The title of a page with a header bar. */
  title: { fontSize: 19, lineHeight: 26, fontWeight: '700', textAlign },
  /** Over and inside cards, and figures in a row of them. */
  heading: { fontSize: 17, lineHeight: 24, fontWeight: '700', textAlign },
  /** Names and amounts in lists, and what is typed. */
  body: { fontSize: 16, lineHeight: 22, textAlign },
  /** Buttons. */
  action: { fontSize: 16, lineHeight: 22, fontWeight: '700', textAlign },
  text: { fontSize: 15, lineHeight: 21, textAlign },
  /** The first line of a row, and values. */
  strong: { fontSize: 15, lineHeight: 21, fontWeight: '600', textAlign },
  /** Above fields and days. */
  label: { fontSize: 15, lineHeight: 21, fontWeight: '700', textAlign },
  /** Second lines and notes. */
  caption: { fontSize: 13, lineHeight: 18, textAlign },
  badge: { fontSize: 11, fontWeight: '600', textAlign },
} as const satisfies Record<string, TextStyle>;

/** Of corners. */
export const radius = { card: 17, balance: 22, run: 16, control: 14, sheet: 20, round: 9999 } as const;

export const iconSize = { row: 19, header: 22, empty: 28 } as const;
