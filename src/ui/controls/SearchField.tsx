import { type ComponentRef, useRef } from 'react';
import { StyleSheet, TextInput, type TextInputProps, View } from 'react-native';
import { fieldSide, inputDirectionStyle } from '../../localization/presentation';
import { tr } from '../../localization/translate';
import { Icon } from '../icons/Icon';
import { keepsFocus } from '../interaction/browserEnter';
import { iconSize, layout, radius, space, type } from '../layout/tokens';
import { useThemeColors } from '../theme/appearance';
import { createThemedStyles } from '../theme/createThemedStyles';
import { IconButton } from './IconButton';

interface SearchFieldProps {
  /** Translated, as is the label. */
  readonly placeholder: string;
  readonly label?: string;
  readonly value: string;
  readonly onChangeText: (text: string) => void;
  readonly onClear: () => void;
  readonly disabled?: boolean;
}

export function SearchField(props: SearchFieldProps) {
  const { placeholder, label = placeholder, value, onChangeText, onClear, disabled = false } = props;
  const colors = useThemeColors();
  const styles = useStyles();
  const input = useRef<ComponentRef<typeof TextInput>>(null);
  const clear = () => {
    onClear();
    input.current?.focus(); // the button goes, and would take the focus along
  };
  const clearOnEscape: TextInputProps['onKeyPress'] = (event) => {
    if (event.nativeEvent.key !== 'Escape' || !value) return;
    event.preventDefault(); // the dialog around it stays
    onClear();
  };
  return (
    <View style={styles.field}>
      {/* The input is the whole pill, so that its focus outline is one too. */}
      <TextInput
        {...keepsFocus}
        ref={input}
        role="searchbox"
        aria-label={label}
        placeholder={placeholder}
        placeholderTextColor={colors.muted}
        autoCapitalize="none"
        autoComplete="off"
        editable={!disabled}
        value={value}
        onChangeText={onChangeText}
        onKeyPress={clearOnEscape}
        style={[styles.input, inputDirectionStyle(), { textAlign: fieldSide() }]}
      />
      <Icon name="search" size={iconSize.row} color={colors.muted} style={styles.icon} />
      {value && !disabled ? (
        <IconButton
          name="close"
          size={iconSize.row}
          accessibilityLabel={tr('Clear search')}
          onPress={clear}
          style={styles.clear}
        />
      ) : null}
    </View>
  );
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    field: { flexGrow: 1, flexShrink: 1, maxWidth: layout.contentWidth, justifyContent: 'center' },
    input: {
      minHeight: layout.controlHeight,
      borderRadius: radius.round,
      paddingHorizontal: layout.controlHeight,
      backgroundColor: colors.surfaceMuted,
      color: colors.ink,
      fontSize: type.body.fontSize,
    },
    icon: { position: 'absolute', start: space.lg, pointerEvents: 'none' },
    clear: { position: 'absolute', end: 0 },
  }),
);
