import type { ReactNode } from 'react';
import { Pressable, type StyleProp, View, type ViewStyle } from 'react-native';
import { tr } from '../../localization/translate';
import { chosenProps } from '../../ui/interaction/chosenProps';
import { OUTLINE_INSIDE, pressedFill } from '../../ui/interaction/pressedFill';
import { useThemeColors } from '../../ui/theme/appearance';
import { type MenuAccessibilityActions, rowActions } from './rowActions';
import { useAwaitedRow } from './useAwaitedRow';

export interface EntryTargetProps {
  readonly entryId: string;
  /** Read for the entry. Without one, what the target holds is read. */
  readonly label: string | undefined;
  readonly menuActions: MenuAccessibilityActions;
  /** Its details are open beside the list. */
  readonly selected?: boolean | undefined;
  readonly onPress?: (() => void) | undefined;
  readonly onLongPress?: (() => void) | undefined;
  readonly style: StyleProp<ViewStyle>;
  readonly children?: ReactNode;
}

/** The part of a row that opens the entry, or stands for it where nothing can be opened. */
export function EntryTarget({
  entryId,
  label,
  menuActions,
  selected,
  onPress,
  onLongPress,
  style,
  children,
}: EntryTargetProps) {
  const colors = useThemeColors();
  const row = useAwaitedRow(entryId);
  return onPress ? (
    <Pressable
      ref={row}
      role="button"
      aria-label={label}
      accessibilityHint={tr('Opens transaction details')}
      onPress={onPress}
      onLongPress={onLongPress}
      {...rowActions(menuActions)}
      {...(selected && chosenProps(true, 'current'))}
      style={(state) => [style, OUTLINE_INSIDE, !selected && pressedFill(state, colors)]}
    >
      {children}
    </Pressable>
  ) : (
    <View accessible aria-label={label} style={style}>
      {children}
    </View>
  );
}
