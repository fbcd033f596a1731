import { Pressable, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Icon } from '../icons/Icon';
import { type ArrowStep, steppedIndex } from '../interaction/arrowKeys';
import { optionKeys } from '../interaction/optionKeys';
import { OUTLINE_INSIDE, pressedFill } from '../interaction/pressedFill';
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
  /** None where this version is the record's deletion. */
  readonly lines: readonly string[];
  readonly deletion?: string;
}

interface VersionChoiceProps<Value extends string> {
  /** What these are versions of. All texts are shown unchanged. */
  readonly label: string;
  /** Mostly two. */
  readonly versions: readonly Version<Value>[];
  /** Absent until one is chosen. */
  readonly value: Value | undefined;
  readonly onChange: (value: Value) => void;
  readonly disabled?: boolean;
}

/** The versions of one record in one card. What they have in common steps back behind what differs. */
export function VersionChoice<Value extends string>(props: VersionChoiceProps<Value>) {
  const { label, versions, value, onChange, disabled = false } = props;
  const styles = useStyles();
  const beside = useContentLayout().panes && versions.length === 2;
  const chosen = versions.findIndex((version) => version.value === value);
  return (
    <View role="radiogroup" aria-label={label} style={[styles.card, beside && styles.beside]}>
      {versions.map((version, position) => (
        <VersionOption
          key={version.value}
          version={version}
          others={versions.filter((other) => other !== version && !other.deletion)}
          chosen={position === chosen}
          disabled={disabled}
          tabStop={position === Math.max(0, chosen)}
          onChoose={() => onChange(version.value)}
          onArrow={(step) => {
            const next = versions[steppedIndex(position, step, versions.length)];
            if (next) onChange(next.value);
          }}
          style={[beside && styles.share, position > 0 && (beside ? styles.dividedBeside : styles.divided)]}
        />
      ))}
    </View>
  );
}

interface VersionOptionProps {
  readonly version: Version<string>;
  /** What its lines are compared with. */
  readonly others: readonly Version<string>[];
  readonly chosen: boolean;
  readonly disabled: boolean;
  readonly tabStop: boolean;
  readonly onChoose: () => void;
  readonly onArrow: (step: ArrowStep) => void;
  readonly style: StyleProp<ViewStyle>;
}

function VersionOption({ version, others, chosen, disabled, tabStop, onChoose, onArrow, style }: VersionOptionProps) {
  const { source, label, lines, deletion } = version;
  const colors = useThemeColors();
  const styles = useStyles();
  const differs = (line: string) => others.some((other) => !other.lines.includes(line));
  return (
    <Pressable
      role="radio"
      aria-label={[source, label, ...lines, deletion].filter(Boolean).join(', ')}
      aria-checked={chosen}
      disabled={disabled}
      onPress={onChoose}
      {...optionKeys(tabStop, onArrow)}
      style={(state) => [
        styles.version,
        style,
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
        {source ? <Text style={[styles.line, styles.source, chosen && styles.onFill]}>{source}</Text> : null}
        <Text style={[styles.label, chosen && styles.chosenLabel]}>{label}</Text>
        {Object.entries(lines).map(([place, line]) => (
          <Text key={place} style={[styles.line, chosen && styles.onFill, differs(line) && styles.different]}>
            {line}
          </Text>
        ))}
        {deletion ? <Text style={[styles.line, chosen ? styles.different : styles.deletion]}>{deletion}</Text> : null}
      </View>
    </Pressable>
  );
}

const useStyles = createThemedStyles((colors, outline) =>
  StyleSheet.create({
    card: { borderRadius: radius.card, backgroundColor: colors.surface, overflow: 'hidden', ...outline },
    beside: { flexDirection: 'row' },
    share: { flex: 1 },
    version: { flexDirection: 'row', gap: space.md, padding: layout.cardInset },
    divided: { borderTopWidth: StyleSheet.hairlineWidth, borderColor: colors.border },
    dividedBeside: { borderStartWidth: StyleSheet.hairlineWidth, borderColor: colors.border },
    chosen: { backgroundColor: colors.secondaryContainer },
    resting: { opacity: 0.45 },
    texts: { flex: 1, gap: 2 },
    label: { color: colors.ink, ...type.strong },
    chosenLabel: { color: colors.brand },
    line: { color: colors.muted, ...type.caption },
    source: { fontWeight: '700' },
    onFill: { color: colors.inkSoft },
    different: { color: colors.ink, fontWeight: '600' },
    deletion: { color: colors.expense },
  }),
);
