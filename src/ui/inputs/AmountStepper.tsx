import { useEffect, useState } from 'react';
import { Animated, Pressable, type StyleProp, StyleSheet, TextInput, View, type ViewStyle } from 'react-native';
import { currentFormattingLocale } from '../../localization/formattingStore';
import { tr } from '../../localization/translate';
import { selectionTick } from '../../platform/haptics';
import { invalidProps } from '../controls/TextField';
import { Icon } from '../icons/Icon';
import type { IconName } from '../icons/iconSymbols';
import { browserEnter } from '../interaction/browserEnter';
import { pressedDim } from '../interaction/pressedDim';
import { iconSize, radius, space, type } from '../layout/tokens';
import { useLargeText } from '../layout/useLargeText';
import { useReducedMotion } from '../motion/reducedMotion';
import { useThemeColors } from '../theme/appearance';
import { createThemedStyles } from '../theme/createThemedStyles';
import { keypadNumber } from './keypadNumber';
import { changeTypedNumber, entryNumberText } from './normalizeEntryNumber';
import { SIGNED_KEYBOARD } from './signedKeyboard';
import { stepAmount } from './stepAmount';

interface AmountStepperProps {
  readonly accessibilityLabel: string;
  readonly value: string;
  /** Receives every new text, typed or stepped. */
  readonly onChangeText: (text: string) => void;
  /** In a browser, for the Enter key. */
  readonly onEnter?: () => void;
  /** Decimal places of the amount's currency. */
  readonly fractionDigits?: number;
  /** In whole units of the currency. */
  readonly step?: string | number;
  readonly minimum?: string | number;
  readonly autoFocus?: boolean;
  readonly disabled?: boolean;
  /** Something is wrong with the amount, which a message near the field tells. */
  readonly invalid?: boolean;
  readonly style?: StyleProp<ViewStyle>;
}

/** An amount to type, or to step with the buttons beside it. */
export function AmountStepper(props: AmountStepperProps) {
  const { accessibilityLabel, value, onChangeText, fractionDigits = 2, disabled = false, invalid = false } = props;
  const colors = useThemeColors();
  const styles = useStepperStyles();
  const bump = useBump();
  const stacked = useLargeText();
  const locale = currentFormattingLocale();
  const stepped = (direction: -1 | 1) =>
    changeTypedNumber(value, locale, (plain) =>
      stepAmount(plain, direction, fractionDigits, props.step, props.minimum),
    );
  const less = stepped(-1);
  const more = stepped(1);

  const press = (next: string | undefined, direction: -1 | 1) => {
    if (disabled || next === undefined) return;
    onChangeText(next);
    bump.start(direction);
  };
  const decrease = (
    <StepperButton
      icon="remove"
      label={tr('Decrease {field}', undefined, { field: accessibilityLabel })}
      disabled={disabled || less === undefined}
      onPress={() => press(less, -1)}
    />
  );
  return (
    <View style={[styles.row, stacked && styles.stacked, props.style]}>
      {stacked ? null : decrease}
      <Animated.View style={[styles.field, stacked && styles.ownLine, bump.style]}>
        <TextInput
          {...invalidProps(invalid)}
          aria-label={accessibilityLabel}
          aria-disabled={disabled}
          value={value}
          onChangeText={(typed) =>
            onChangeText(keypadNumber({ typed, before: value, locale, decimals: fractionDigits }))
          }
          editable={!disabled}
          autoFocus={props.autoFocus}
          selectTextOnFocus
          autoComplete="off"
          {...(props.onEnter && browserEnter(props.onEnter))}
          keyboardType={props.minimum === undefined ? SIGNED_KEYBOARD : 'decimal-pad'}
          placeholder={entryNumberText((0).toFixed(fractionDigits), locale)}
          placeholderTextColor={colors.muted}
          style={[styles.input, invalid && { color: colors.expense }]}
        />
      </Animated.View>
      {stacked ? decrease : null}
      <StepperButton
        icon="add"
        label={tr('Increase {field}', undefined, { field: accessibilityLabel })}
        disabled={disabled || more === undefined}
        onPress={() => press(more, 1)}
      />
    </View>
  );
}

interface StepperButtonProps {
  readonly icon: IconName;
  readonly label: string;
  readonly disabled: boolean;
  readonly onPress: () => void;
}

function StepperButton({ icon, label, disabled, onPress }: StepperButtonProps) {
  const colors = useThemeColors();
  const styles = useStepperStyles();
  return (
    <Pressable
      role="button"
      aria-label={label}
      disabled={disabled}
      hitSlop={4}
      onPress={onPress}
      style={(state) => [styles.button, pressedDim(state, disabled)]}
    >
      <Icon name={icon} size={iconSize.header} color={colors.brand} />
    </Pressable>
  );
}

/** Lets the field jump a little in the direction of a step. */
function useBump() {
  const reducedMotion = useReducedMotion();
  const [scale] = useState(() => new Animated.Value(1));
  const [offset] = useState(() => new Animated.Value(0));

  useEffect(() => {
    const rest = () => {
      scale.stopAnimation();
      offset.stopAnimation();
    };
    if (reducedMotion) {
      rest();
      scale.setValue(1);
      offset.setValue(0);
    }
    return rest;
  }, [reducedMotion, scale, offset]);

  const start = (direction: -1 | 1) => {
    if (reducedMotion) return;
    scale.setValue(0.94);
    offset.setValue(direction * 8);
    const spring = { useNativeDriver: true } as const;
    Animated.parallel([
      Animated.spring(scale, { ...spring, toValue: 1, damping: 13, stiffness: 260, mass: 0.55 }),
      Animated.spring(offset, { ...spring, toValue: 0, damping: 15, stiffness: 235, mass: 0.58 }),
    ]).start();
    selectionTick();
  };
  return { start, style: { transform: [{ translateY: offset }, { scale }] } };
}

const useStepperStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    row: { flexDirection: 'row', alignItems: 'center', gap: space.md },
    stacked: { flexWrap: 'wrap', justifyContent: 'center' },
    field: { flex: 1, minWidth: 96 },
    ownLine: { flexBasis: '100%' },
    input: {
      minHeight: 52,
      borderRadius: radius.control, // for the frame of the focus
      color: colors.ink,
      fontSize: type.tabTitle.fontSize,
      fontWeight: '700',
      fontVariant: ['tabular-nums'],
      textAlign: 'center',
      writingDirection: 'ltr',
    },
    button: {
      width: 46,
      height: 46,
      borderRadius: radius.round,
      borderWidth: 1,
      borderColor: colors.outlineVariant,
      backgroundColor: colors.surface,
      alignItems: 'center',
      justifyContent: 'center',
    },
  }),
);
