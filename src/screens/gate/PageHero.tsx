import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Icon } from '../../ui/icons/Icon';
import type { IconName, IconSymbol } from '../../ui/icons/iconSymbols';
import { radius, space } from '../../ui/layout/tokens';
import { useWideOnboarding } from '../../ui/pages/onboarding/onboardingMode';
import { useColorScheme, useThemeColors } from '../../ui/theme/appearance';
import { createThemedStyles } from '../../ui/theme/createThemedStyles';
import setupArtwork from './artwork/setup.svg';
import setupArtworkDark from './artwork/setupDark.svg';
import { BrandArtwork } from './BrandArtwork';

const BANNER_HEIGHT = { least: 64, most: 150 };
/** What a phone's page shows beside the banner, which is lower where the field below it would not be seen. */
const BESIDE_BANNER = 476;
/** As wide as a banner can get. */
const BANNER_ARTWORK = 560;
/** Brings the middle of the picture, where the wallet stands, closer. */
const SQUARE_ZOOM = 1.5;

/** The side of the pane that a wide page gives its hero. */
function useHeroSize(): number {
  const { width, height } = useWindowDimensions();
  return Math.min((Math.min(width, 1280) - 112) / 2, 480, height * 0.65);
}

/** The setup picture: a square beside the form, or a banner above it. */
export function SetupIllustration() {
  const styles = useStyles();
  const size = useHeroSize();
  const wide = useWideOnboarding();
  const dark = useColorScheme() === 'dark';
  const { height } = useWindowDimensions();
  const { least, most } = BANNER_HEIGHT;
  const banner = { height: Math.min(most, Math.max(least, height - BESIDE_BANNER)) };
  const artwork = wide ? size * SQUARE_ZOOM : BANNER_ARTWORK;
  return (
    <View
      aria-hidden
      style={[styles.frame, wide ? { width: size, height: size, borderRadius: 36 } : [styles.banner, banner]]}
    >
      <BrandArtwork asset={dark ? setupArtworkDark : setupArtwork} width={artwork} height={artwork} />
    </View>
  );
}

interface SymbolHeroProps {
  readonly name: IconName;
  readonly symbol: IconSymbol | undefined;
}

export function SymbolHero({ name, symbol }: SymbolHeroProps) {
  const colors = useThemeColors();
  const size = useHeroSize();
  const diameter = size * 0.8;
  const disc = { width: diameter, height: diameter, borderRadius: diameter / 2, backgroundColor: colors.brandSoft };
  return (
    <View aria-hidden style={[centred.view, { width: size }]}>
      <View style={[centred.view, disc]}>
        <Icon name={name} {...(symbol && { symbol })} size={size * 0.36} color={colors.brand} />
      </View>
    </View>
  );
}

const centred = StyleSheet.create({ view: { alignItems: 'center', justifyContent: 'center' } });

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    frame: {
      alignItems: 'center',
      justifyContent: 'center',
      overflow: 'hidden',
      borderWidth: 1,
      borderColor: colors.cardBorder,
      backgroundColor: colors.brandSoft,
    },
    banner: { width: '100%', borderRadius: radius.balance, marginBottom: space.lg },
  }),
);
