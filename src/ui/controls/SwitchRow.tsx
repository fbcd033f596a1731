import { StyleSheet, View } from 'react-native';
import type { IconName, IconSymbol } from '../icons/iconSymbols';
import { toggledBySpace } from '../interaction/toggledBySpace';
import { radius } from '../layout/tokens';
import { createThemedStyles } from '../theme/createThemedStyles';
import { Row, RowText } from './Row';

interface SwitchRowProps {
  readonly icon?: IconName | undefined;
  readonly iconSymbol?: IconSymbol;
  readonly label: string;
  readonly description?: string | undefined;
  readonly on: boolean;
  readonly onChange: (on: boolean) => void;
  readonly disabled?: boolean;
  readonly last?: boolean;
}

/** A setting that is on or off. The whole row switches it. */
export function SwitchRow({ label, description, on, onChange, ...row }: SwitchRowProps) {
  const styles = useStyles();
  const toggle = () => onChange(!on);
  return (
    <Row
      {...row}
      role="switch"
      aria-label={label}
      accessibilityHint={description}
      aria-checked={on}
      onPress={toggle}
      {...(!row.disabled && toggledBySpace(toggle))}
    >
      <RowText label={label} value={description} />
      <View aria-hidden style={[styles.track, on && styles.trackOn]}>
        <View style={[styles.thumb, on && styles.thumbOn]} />
      </View>
    </Row>
  );
}

const HEIGHT = 30;
const GAP = 3;

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    track: {
      width: 50,
      height: HEIGHT,
      padding: GAP - 1,
      borderWidth: 1,
      borderColor: colors.muted,
      borderRadius: radius.round,
      alignItems: 'flex-start',
      backgroundColor: colors.surfaceMuted,
    },
    trackOn: { alignItems: 'flex-end', borderColor: colors.actionFill, backgroundColor: colors.actionFill },
    thumb: {
      width: HEIGHT - 2 * GAP,
      height: HEIGHT - 2 * GAP,
      borderRadius: radius.round,
      borderWidth: 2, // stays where the system takes the colours away
      borderColor: colors.muted,
      backgroundColor: colors.muted,
    },
    thumbOn: { borderColor: colors.white, backgroundColor: colors.white },
  }),
);
