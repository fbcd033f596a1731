import { Pressable, StyleSheet, Text, View } from 'react-native';
import { Icon } from '../icons/Icon';
import { steppedIndex } from '../interaction/arrowKeys';
import { optionKeys } from '../interaction/optionKeys';
import { OUTLINE_INSIDE, pressedFill } from '../interaction/pressedFill';
import { spoken } from '../interaction/spoken';
import { iconSize, layout, radius, space, type } from '../layout/tokens';
import { useContentLayout } from '../layout/useContentLayout';
import { useThemeColors } from '../theme/appearance';
import { createThemedStyles } from '../theme/createThemedStyles';

export interface Version<Value extends string> {
  readonly value: Value;
  /** Where it comes from, such as "On this device". */
  readonly source?: string;
  /** What choosing it means. */
  readonly label: string;
  readonly lines: readonly string[];
}

interface VersionChoiceProps<Value extends string> {
  /** What the two are versions of. All texts are shown unchanged. */
  readonly label: string;
  readonly versions: readonly [Version<Value>, Version<Value>];
  /** Absent until one is chosen. */
  readonly value: Value | undefined;
  readonly onChange: (value: Value) => void;
  readonly disabled?: boolean;
}

/** Two versions of one record in one card. What they have in common steps back behind what differs. */
export function VersionChoice<Value extends string>({ label, versions, ...choice }: VersionChoiceProps<Value>) {
  const styles = useStyles();
  const { panes: beside } = useContentLayout();
  const [first, second] = versions;
  return (
    <View role="radiogroup" aria-label={label} style={[styles.card, beside && styles.beside]}>
      <VersionOption {...choice} version={first} other={second} tabStop={choice.value !== second.value} />
      <View style={styles.line} />
      <VersionOption {...choice} version={second} other={first} tabStop={choice.value === second.value} />
    </View>
  );
}

interface VersionOptionProps<Value extends string> extends Omit<VersionChoiceProps<Value>, 'label' | 'versions'> {
  readonly version: Version<Value>;
  readonly other: Version<Value>;
  readonly tabStop: boolean;
}

function VersionOption<Value extends string>(props: VersionOptionProps<Value>) {
  const { version, other, value, onChange, disabled = false, tabStop } = props;
  const colors = useThemeColors();
  const styles = useStyles();
  const chosen = value === version.value;
  const choices = [version.value, other.value];
  return (
    <Pressable
      role="radio"
      aria-label={spoken(version.source, version.label, ...version.lines)}
      aria-checked={chosen}
      disabled={disabled}
      onPress={() => onChange(version.value)}
      {...optionKeys(tabStop, (step) => onChange(choices[steppedIndex(0, step, 2)] ?? version.value))}
      style={(state) => [
        styles.version,
        OUTLINE_INSIDE,
        chosen ? styles.chosen : pressedFill(state, colors),
        disabled && styles.resting,
      ]}
    >
      <Icon
        name={chosen ? 'radio-button-on' : 'radio-button-off'}
        size={iconSize.row}
        color={chosen ? colors.brand : colors.muted}
      />
      <View style={styles.texts}>
        {version.source ? <Text style={[styles.source, chosen && styles.onFill]}>{version.source}</Text> : null}
        <Text style={[styles.label, chosen && styles.chosenLabel]}>{version.label}</Text>
        {version.lines.map((text) => (
          <Text
            key={text}
            style={[styles.text, chosen && styles.onFill, !other.lines.includes(text) && styles.differs]}
          >
            {text}
          </Text>
        ))}
      </View>
    </Pressable>
  );
}

const useStyles = createThemedStyles((colors, outline) =>
  StyleSheet.create({
    card: { borderRadius: radius.card, backgroundColor: colors.surface, overflow: 'hidden', ...outline },
    beside: { flexDirection: 'row' },
    line: { minWidth: StyleSheet.hairlineWidth, minHeight: StyleSheet.hairlineWidth, backgroundColor: colors.border },
    version: { flexGrow: 1, flexShrink: 1, flexDirection: 'row', gap: space.md, padding: layout.cardInset },
    chosen: { backgroundColor: colors.secondaryContainer },
    resting: { opacity: 0.45 },
    texts: { flex: 1, gap: 2 },
    source: { color: colors.muted, ...type.caption, fontWeight: '700' },
    label: { color: colors.ink, ...type.strong },
    chosenLabel: { color: colors.brand },
    text: { color: colors.muted, ...type.text },
    onFill: { color: colors.inkSoft },
    differs: { color: colors.ink, fontWeight: '600' },
  }),
);
