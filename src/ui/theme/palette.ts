/** A named colour. Where a high-contrast value is missing, the plain one serves. */
export type PaletteToken = {
  readonly light: string;
  readonly dark: string;
  readonly highContrastLight?: string;
  readonly highContrastDark?: string;
};

/** Every colour of the app. Lists made from this table keep its order. */
export const paletteTokens = {
  background: { light: '#FFFFFF', dark: '#000000' },
  surface: { light: '#FFFFFF', dark: '#1C1C1E' },
  surfaceContainer: { light: '#FFFFFF', dark: '#1C1C1E' },
  surfaceContainerHigh: { light: '#F1F3EF', dark: '#2C2C2E' },
  surfaceMuted: { light: '#F0F2EF', dark: '#242426' },
  balanceSurfaceTop: { light: '#E3F1D6', dark: '#22381F' },
  balanceSurface: { light: '#FFFFFF', dark: '#1C1C1E' },
  balanceBorder: { light: '#D8EACD', dark: '#35492C' },
  balanceBaseline: { light: '#EEF0ED', dark: '#35492C' },
  brand: { light: '#17663A', dark: '#8ED1A5', highContrastLight: '#0F4D2A', highContrastDark: '#B1E7C1' },
  actionFill: { light: '#17663A', dark: '#287247', highContrastLight: '#0F4D2A', highContrastDark: '#17663A' },
  brandSoft: { light: '#E8F2EB', dark: '#1D3326' },
  chartAccent: { light: '#84CC45', dark: '#A7D96D' },
  chartFill: { light: '#84CC4514', dark: '#A7D96D1A' },
  leafLight: { light: '#E8F2EB', dark: '#1D3326' },
  leaf: { light: '#84CC45', dark: '#A7D96D' },
  primary: { light: '#17663A', dark: '#8ED1A5', highContrastLight: '#0F4D2A', highContrastDark: '#B1E7C1' },
  primaryDark: { light: '#17663A', dark: '#8ED1A5', highContrastLight: '#0F4D2A', highContrastDark: '#B1E7C1' },
  primaryContainer: { light: '#103F29', dark: '#103F29' },
  secondaryContainer: { light: '#E8F2EB', dark: '#1D3326' },
  ink: { light: '#0D1712', dark: '#F2F2F7' },
  inkSoft: { light: '#39453F', dark: '#EBEBF5B8' },
  muted: { light: '#6B6F77', dark: '#EBEBF5B8', highContrastLight: '#565A62', highContrastDark: '#FFFFFFCC' },
  border: { light: '#DCE1DC', dark: '#38383A' },
  cardBorder: { light: '#E6E9E5', dark: '#2C2C2E' },
  outlineVariant: { light: '#C7C7CC', dark: '#48484A' },
  income: { light: '#247A35', dark: '#62D894', highContrastLight: '#176027', highContrastDark: '#8BEAAF' },
  incomeAccent: { light: '#2F9E44', dark: '#62D894' },
  incomeSoft: { light: '#E8F5E3', dark: '#183727' },
  incomeBadge: { light: '#E1F3DA', dark: '#1C402C' },
  expense: { light: '#C94640', dark: '#FF8F87', highContrastLight: '#A92D29', highContrastDark: '#FFB0AA' },
  expenseAccent: { light: '#FF6B63', dark: '#FF8F87' },
  expenseSoft: { light: '#FFF0EF', dark: '#3C211E' },
  expenseBadge: { light: '#FFDAD7', dark: '#4A2623' },
  warningSoft: { light: '#FFF4DD', dark: '#3A2C15' },
  navy: { light: '#202D55', dark: '#202D55' },
  navySoft: { light: '#EEF0F8', dark: '#24283A' },
  white: { light: '#FFFFFF', dark: '#FFFFFF' },
  black: { light: '#10150F', dark: '#F2F2F7' },
  warning: { light: '#925F12', dark: '#F2B85C' },
  heatLow: { light: '#EDF6E5', dark: '#203019' },
  heatMedium: { light: '#CFE8B6', dark: '#355624' },
  heatHigh: { light: '#96C965', dark: '#5E8F36' },
  shadow: { light: '#121417', dark: '#000000' },
  plannedText: { light: '#72767C', dark: '#B8BDC4', highContrastLight: '#565A62', highContrastDark: '#FFFFFFCC' },
} as const satisfies Record<string, PaletteToken>;

/** The same in light and dark. */
export const fixedColors = {
  /** The shade behind sheets and dialogs. */
  dim: '#00000080',
  /** Deleting, where it is confirmed. In the dark the palette's red is too light for white text. */
  deleteFill: '#A92D29',
} as const;

export type TokenName = keyof typeof paletteTokens;
/** `shadow` is for the browser's stylesheet alone. */
export type ColorName = Exclude<TokenName, 'shadow'>;
export type Palette = Readonly<Record<ColorName, string>>;
export type ColorScheme = 'light' | 'dark';

export const tokenNames = Object.keys(paletteTokens) as TokenName[];
export const colorNames = tokenNames.filter((name): name is ColorName => name !== 'shadow');

/** Built once: caches recognise a palette by its identity. */
export const palettes: Readonly<Record<ColorScheme, Palette>> = {
  light: paletteOf('light'),
  dark: paletteOf('dark'),
};

export const highContrastPalettes: Readonly<Record<ColorScheme, Palette>> = {
  light: paletteOf('highContrastLight'),
  dark: paletteOf('highContrastDark'),
};

export function tokenValue(name: TokenName, variant: keyof PaletteToken): string {
  const token: PaletteToken = paletteTokens[name];
  switch (variant) {
    case 'light':
    case 'dark':
      return token[variant];
    case 'highContrastLight':
      return token.highContrastLight ?? token.light;
    case 'highContrastDark':
      return token.highContrastDark ?? token.dark;
  }
}

/** Behind what lies above a page, such as a dialog. In the dark it is a little lighter, as a shade shows little there. */
const RAISED_BACKGROUND = '#131315';
const raisedPalettes = new Map(
  [palettes, highContrastPalettes].map(({ dark }) => [dark, { ...dark, background: RAISED_BACKGROUND }]),
);

export function raisedPalette(palette: Palette): Palette {
  return raisedPalettes.get(palette) ?? palette;
}

function paletteOf(variant: keyof PaletteToken): Palette {
  return Object.fromEntries(colorNames.map((name) => [name, tokenValue(name, variant)])) as Palette;
}
