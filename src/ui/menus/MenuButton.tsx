import { useRef } from 'react';
import { View } from 'react-native';
import type { Option } from '../interaction/options';
import { Chip } from './Chip';
import { type MenuHandle, MenuView } from './MenuView';

interface MenuButtonProps<Value extends string> {
  readonly label: string;
  readonly options: readonly Option<Value>[];
  readonly selected?: Value | undefined;
  readonly onSelect: (value: Value) => void;
  /** Shows the chip as selected. */
  readonly active?: boolean;
  readonly disabled?: boolean;
  readonly size?: 'regular' | 'compact';
  readonly accessibilityLabel?: string | undefined;
}

/** A chip that opens a list of options. */
export function MenuButton<Value extends string>(props: MenuButtonProps<Value>) {
  const { options, selected, onSelect, active, disabled = false, ...chip } = props;
  const menu = useRef<MenuHandle>(null);
  return (
    <View style={[{ maxWidth: '100%' }, disabled && { pointerEvents: 'none' }]}>
      <MenuView
        ref={menu}
        actions={options.map(({ value, label }) => ({
          id: value,
          title: label,
          state: value === selected ? 'on' : 'off',
        }))}
        onPressAction={(id) => onSelect(id as Value)}
      >
        <Chip
          {...chip}
          hasMenu
          selected={active}
          disabled={disabled}
          trailingIcon="chevron-down"
          onPress={() => menu.current?.show()}
        />
      </MenuView>
    </View>
  );
}
