import { Pressable, StyleSheet, Text, TextInput, View } from 'react-native';
import { categoryColors, normalizeHexColor } from '../../ledger/categories/colors';
import { fieldSide } from '../../localization/presentation';
import { tr } from '../../localization/translate';
import { useFieldStyles } from '../controls/TextField';
import { Icon } from '../icons/Icon';
import { keepsFocus } from '../interaction/browserEnter';
import { chosenProps } from '../interaction/chosenProps';
import { heading } from '../interaction/heading';
import { pressedDim } from '../interaction/pressedDim';
import { iconSize, layout, radius, space, type } from '../layout/tokens';
import { useThemeColors } from '../theme/appearance';
import { createThemedStyles } from '../theme/createThemedStyles';
import { ownColor } from '../theme/ownColor';
import { useSharedStyles } from '../theme/useSharedStyles';
import { SystemColorPicker } from './SystemColorPicker';

interface CategoryColorPickerProps {
  /** As typed or chosen; it need not be a colour yet. */
  readonly value: string;
  readonly onChange: (text: string) => void;
  /** Colours to choose with one touch, each "#" and six capital digits. */
  readonly palette: readonly string[];
  /** Both already translated. */
  readonly help?: string;
  readonly emptyPaletteMessage?: string;
  readonly disabled?: boolean;
}

/** The card in which a category gets its colour. */
export function CategoryColorPicker(props: CategoryColorPickerProps) {
  const { value, onChange, palette, help, emptyPaletteMessage, disabled = false } = props;
  const colors = useThemeColors();
  const shared = useSharedStyles();
  const field = useFieldStyles();
  const styles = useCardStyles();
  const color = normalizeHexColor(value);
  const preview = { backgroundColor: color ?? colors.outlineVariant };
  return (
    <View style={[shared.card, styles.card]}>
      <View style={styles.header}>
        <View style={styles.titles}>
          <Text {...heading(2)} style={styles.title}>
            {tr('Category color')}
          </Text>
          {help ? <Text style={shared.muted}>{help}</Text> : null}
        </View>
        <View style={[styles.preview, preview]} />
      </View>
      <View style={styles.swatches}>
        {palette.map((swatch) => (
          <Swatch
            key={swatch}
            color={swatch}
            selected={swatch === color}
            disabled={disabled}
            onPress={() => onChange(swatch)}
          />
        ))}
        {palette.length === 0 && emptyPaletteMessage ? <Text style={shared.muted}>{emptyPaletteMessage}</Text> : null}
      </View>
      <View style={styles.custom}>
        <View style={styles.code}>
          <View style={[styles.dot, preview]} />
          <TextInput
            {...keepsFocus}
            aria-label={tr('Custom category color in hexadecimal')}
            autoCapitalize="characters"
            autoCorrect={false}
            autoComplete="off"
            maxLength={7}
            placeholder={categoryColors[1]}
            placeholderTextColor={colors.muted}
            value={value}
            onChangeText={onChange}
            editable={!disabled}
            style={[field.input, styles.codeInput, { textAlign: fieldSide() }]}
          />
        </View>
        <SystemColorPicker label={tr('Pick any color')} onChange={onChange} disabled={disabled} />
      </View>
      <Text style={shared.muted}>{tr('Slide across the bar or enter a color code.')}</Text>
    </View>
  );
}

interface SwatchProps {
  readonly color: string;
  readonly selected: boolean;
  readonly disabled: boolean;
  readonly onPress: () => void;
}

function Swatch({ color, selected, disabled, onPress }: SwatchProps) {
  const colors = useThemeColors();
  const styles = useCardStyles();
  return (
    <Pressable
      role="button"
      aria-label={tr('Category color {color}', undefined, { color })}
      {...chosenProps(selected)}
      disabled={disabled}
      onPress={onPress}
      style={(state) => [
        styles.swatch,
        { backgroundColor: color },
        selected && styles.chosen,
        pressedDim(state, disabled),
      ]}
    >
      {selected ? <Icon name="checkmark" size={iconSize.row} color={colors.white} /> : null}
    </Pressable>
  );
}

const SWATCH = 40;
const DOT = 18;

const useCardStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    card: { padding: layout.cardInset, gap: space.md },
    header: { flexDirection: 'row', alignItems: 'center', gap: space.md },
    titles: { flex: 1, gap: 2 },
    title: { color: colors.ink, ...type.heading },
    preview: { ...ownColor, width: 32, height: 32, borderRadius: radius.round },
    swatches: { flexDirection: 'row', flexWrap: 'wrap', gap: space.sm },
    swatch: {
      ...ownColor,
      width: SWATCH,
      height: SWATCH,
      borderRadius: radius.round,
      alignItems: 'center',
      justifyContent: 'center',
    },
    chosen: { borderWidth: 2, borderColor: colors.ink },
    custom: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space.md },
    // The input is the whole box, so that its focus outline is one too.
    code: { width: 132, justifyContent: 'center' },
    codeInput: {
      paddingStart: space.md + DOT + space.sm,
      paddingEnd: space.sm,
      writingDirection: 'ltr',
    },
    dot: {
      ...ownColor,
      position: 'absolute',
      start: space.md,
      zIndex: 1,
      width: DOT,
      height: DOT,
      borderRadius: radius.round,
      pointerEvents: 'none',
    },
  }),
);
