import { useRef } from 'react';
import { SettingsRow, type SettingsRowProps } from '../../../ui/controls/SettingsRow';
import type { Option } from '../../../ui/interaction/options';
import { type MenuHandle, MenuView, opensMenu } from '../../../ui/menus/MenuView';

interface SettingsMenuRowProps<Value extends string> extends Omit<SettingsRowProps, 'onPress' | 'selected' | 'value'> {
  readonly options: readonly Option<Value>[];
  readonly selected: Value;
  readonly onSelect: (value: Value) => void;
}

/** A row that opens a short menu, and names the choice in force. */
export function SettingsMenuRow<Value extends string>(props: SettingsMenuRowProps<Value>) {
  const { options, selected, onSelect, disabled = false, ...row } = props;
  const menu = useRef<MenuHandle>(null);
  const actions = options.map(({ value, label }) => ({
    id: value,
    title: label,
    state: value === selected ? ('on' as const) : ('off' as const),
  }));
  const choose = (id: string) => {
    const chosen = options.find(({ value }) => value === id);
    if (chosen && chosen.value !== selected) onSelect(chosen.value);
  };
  // The row itself stays pressable: a browser would take the focus away while the choice is saved.
  const show = () => {
    if (!disabled) menu.current?.show();
  };
  return (
    <MenuView ref={menu} actions={actions} onPressAction={choose}>
      <SettingsRow
        {...row}
        {...opensMenu}
        value={options.find(({ value }) => value === selected)?.label}
        trailing="chevron-expand"
        onPress={show}
      />
    </MenuView>
  );
}
