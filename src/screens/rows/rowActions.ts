import type { AccessibilityActionEvent, ViewProps } from 'react-native';
import type { RowMenuItem } from '../../ui/menus/RowMenu';

/** The menu of a row, for whoever reaches it with a screen reader. */
export type MenuAccessibilityActions = readonly {
  readonly name: string;
  readonly label: string;
  readonly onPress: () => void;
}[];

export function menuAccessibilityActions(items: readonly RowMenuItem[]): MenuAccessibilityActions {
  return items.map(({ id, label, onPress }) => ({ name: id, label, onPress }));
}

export function rowActions(actions: MenuAccessibilityActions): ViewProps {
  if (actions.length === 0) return {};
  return {
    accessibilityActions: actions.map(({ name, label }) => ({ name, label })),
    onAccessibilityAction: ({ nativeEvent }: AccessibilityActionEvent) =>
      actions.find(({ name }) => name === nativeEvent.actionName)?.onPress(),
  };
}
