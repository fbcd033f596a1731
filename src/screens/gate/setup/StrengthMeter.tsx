import { StyleSheet, Text, View } from 'react-native';
import { labelled, tr } from '../../../localization/translate';
import { FieldMessage } from '../../../ui/controls/TextField';
import { radius, space, type } from '../../../ui/layout/tokens';
import { createThemedStyles } from '../../../ui/theme/createThemedStyles';
import type { PassphraseStrength } from '../../../vault/passphrase';

const BEST_SCORE = 4;

interface StrengthMeterProps {
  readonly strength: PassphraseStrength;
  /** It was too weak to go on with. */
  readonly refused: boolean;
}

/** How long a new passphrase would resist, and what to do about it. */
export function StrengthMeter({ strength, refused }: StrengthMeterProps) {
  const styles = useStyles();
  const { score, label, checks } = strength;
  const title = labelled(tr('Passphrase strength'), label);
  return (
    <View style={styles.meter}>
      <View
        accessible
        role="progressbar"
        aria-label={title}
        aria-valuemin={0}
        aria-valuemax={BEST_SCORE}
        aria-valuenow={score}
        style={styles.track}
      >
        <View
          style={[
            styles.fill,
            score >= 3 ? styles.good : styles.poor,
            { width: `${Math.max(6, (score / BEST_SCORE) * 100)}%` },
          ]}
        />
      </View>
      <Text style={styles.label}>{title}</Text>
      <FieldMessage error={refused ? checks[0] : undefined} note={checks[0] ?? tr('Ready to protect your wallet')} />
    </View>
  );
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    meter: { gap: space.xs },
    track: { height: 6, borderRadius: radius.round, overflow: 'hidden', backgroundColor: colors.surfaceContainerHigh },
    fill: { height: 6, borderRadius: radius.round },
    good: { backgroundImage: 'linear-gradient(to right, #F28C28, #247A35)' },
    poor: { backgroundImage: 'linear-gradient(to right, #D9DDD8, #F28C28)' },
    label: { color: colors.ink, ...type.strong, marginTop: space.xs },
  }),
);
