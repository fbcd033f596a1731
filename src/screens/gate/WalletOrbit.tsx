/*
 * Draws the emblem on a glow with ripples, and three labelled marks drifting around it. Positions
 * and the sizes set inline are given on a grid of 300 and multiplied by `k`, so one `size` scales
 * the picture. The motion comes from `TurningView`, which asks a `poseAt` function for the pose at
 * a given part of the turn. Those functions build on `wave` and share one turn length, which keeps
 * the parts in step.
 */
import { StyleSheet, Text, View } from 'react-native';
import emblem from '../../../assets/emblem.svg';
import { text, tr } from '../../localization/translate';
import { Icon } from '../../ui/icons/Icon';
import type { IconName } from '../../ui/icons/iconSymbols';
import { radius } from '../../ui/layout/tokens';
import { TurningView } from '../../ui/motion/TurningView';
import { useMayMove } from '../../ui/motion/useMayMove';
import { useColorScheme } from '../../ui/theme/appearance';
import { createThemedStyles } from '../../ui/theme/createThemedStyles';
import emblemDark from './artwork/emblemDark.svg';
import { BrandArtwork } from './BrandArtwork';
import { OrbitRipples } from './OrbitRipples';

/** The grid that the emblem is drawn on. */
const GRID = 300;
/**
 * One full turn takes 16 seconds.
 */
const TURN_MS = 16_000;

/**
 * Gives 0 at the start, 1 after a quarter turn, -1 after three quarters and 0 again at the end.
 * Start and end agree, so a repeated turn shows no jump.
 */
const wave = (turn: number) => Math.sin(2 * Math.PI * turn);

interface Feature {
  readonly label: string;
  readonly icon: IconName;
  /**
   * The middle of the icon's tile on the grid, not a corner. `FeatureMark` takes off half the
   * mark's width (43) and half the tile's height (20): the mark at x 249 reaches from 206 to 292
   * and stays inside 300.
   */
  readonly x: number;
  readonly y: number;
}

/**
 * The labels stay source texts here and go through `tr` when drawn, since this list is built just
 * once. They also serve as React keys and must differ from each other.
 */
const FEATURES: readonly Feature[] = [
  { label: text('Private'), icon: 'eye-off-outline', x: 80, y: 48 },
  { label: text('Secure'), icon: 'lock-closed', x: 249, y: 139 },
  { label: text('Yours'), icon: 'phone-portrait-outline', x: 88, y: 246 },
];

/** The wallet and what it promises. Screen readers pass over it. */
export function WalletOrbit({ size }: { readonly size: number }) {
  const styles = useStyles();
  const dark = useColorScheme() === 'dark';
  // A size of 180 gives 0.6, so the tile of 88 by 84 becomes 52.8 by 50.4. Its left of 106 and top
  // of 108 put its middle at 150, the middle of the grid.
  const k = size / GRID;
  // Asked once and handed down, so that glow, ripples, tile and marks get the same answer.
  const moving = useMayMove();
  // The glow swings between 0.84 and 0.96 in opacity and between 0.985 and 1.015 in scale. The
  // order of the children matters: later ones lie over earlier ones, so the glow has to come
  // first.
  return (
    <View aria-hidden style={[styles.orbit, { width: size, height: size }]}>
      <TurningView
        moving={moving}
        turnMs={TURN_MS}
        poseAt={(turn) => ({ opacity: 0.9 + 0.06 * wave(turn), scale: 1 + 0.015 * wave(turn) })}
        style={[styles.glow, dark ? styles.darkGlow : styles.lightGlow]}
      />
      <OrbitRipples size={size} moving={moving} />
      <TurningView
        moving={moving}
        turnMs={TURN_MS}
        poseAt={(turn) => ({ y: 2 * k * wave(turn) })}
        style={[styles.tile, { left: 106 * k, top: 108 * k, width: 88 * k, height: 84 * k, borderRadius: 23 * k }]}
      >
        <BrandArtwork asset={dark ? emblemDark : emblem} width={57 * k} height={66 * k} />
      </TurningView>
      {FEATURES.map((feature, index) => (
        <FeatureMark key={feature.label} feature={feature} index={index} k={k} moving={moving} />
      ))}
    </View>
  );
}

interface FeatureMarkProps {
  readonly feature: Feature;
  readonly index: number;
  readonly k: number;
  readonly moving: boolean;
}

/** Each drifts on a way of its own. */
function FeatureMark({ feature, index, k, moving }: FeatureMarkProps) {
  const styles = useStyles();
  const { label, icon, x, y } = feature;
  // The quarter turn (0.25) between x and y bends the path into an ellipse, and `index / 3` sets
  // the marks a third of a turn apart. With `k` at 0.6 the first mark moves up to 3.6 sideways and
  // 2.4 up and down; each further index adds 0.6 to both.
  return (
    <TurningView
      moving={moving}
      turnMs={TURN_MS}
      poseAt={(turn) => ({
        x: (6 + index) * k * wave(turn + index / 3),
        y: (4 + index) * k * wave(turn + index / 3 + 0.25),
      })}
      style={[styles.mark, { left: (x - 43) * k, top: (y - 20) * k, width: 86 * k }]}
    >
      <View style={[styles.markTile, { width: 40 * k, height: 40 * k, borderRadius: 22 * k }]}>
        <Icon name={icon} size={21 * k} color={styles.markIcon.color} />
      </View>
      <Text allowFontScaling={false} numberOfLines={1} style={styles.markLabel}>
        {tr(label)}
      </Text>
    </TurningView>
  );
}

/**
 * `markIcon` is no style of a view: `FeatureMark` reads its colour for the `Icon`. The label's
 * font size of 12 does not follow `k`.
 */
const useStyles = createThemedStyles((colors, outline) =>
  StyleSheet.create({
    // Left and right as drawn: the emblem is a picture and does not mirror.
    orbit: { direction: 'ltr', alignSelf: 'center' },
    glow: { position: 'absolute', inset: 0, borderRadius: radius.round, opacity: 0.9 },
    lightGlow: { backgroundImage: 'radial-gradient(circle, #BFE3A3B3 0%, #BFE3A300 70%)' },
    darkGlow: { backgroundImage: 'radial-gradient(circle, #1F5A36B3 0%, #1F5A3600 70%)' },
    tile: {
      position: 'absolute',
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors.surface,
      ...outline,
    },
    mark: { position: 'absolute', alignItems: 'center', gap: 4 },
    markTile: {
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors.balanceSurface,
      ...outline,
    },
    markIcon: { color: colors.brand },
    markLabel: { color: colors.muted, fontSize: 12, fontWeight: '600' },
  }),
);
