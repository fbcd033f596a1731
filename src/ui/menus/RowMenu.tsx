import { cloneElement, type ReactElement } from 'react';
import { Platform, View } from 'react-native';
import { DropDown } from './DropDown';
import { useAnchor } from './useAnchor';

export interface RowMenuItem {
  readonly id: string;
  readonly label: string;
  readonly destructive?: boolean;
  readonly onPress: () => void;
}

interface RowMenuProps {
  readonly items: readonly RowMenuItem[];
  /** The row: an element that takes `onLongPress`. */
  readonly children: ReactElement<{ onLongPress?: () => void }>;
}

/** Gives a row a menu for a long press, in a browser for the secondary button as well. Without items the row stays as it is. */
export function RowMenu({ items, children }: RowMenuProps) {
  return items.length > 0 ? <RowWithMenu items={items}>{children}</RowWithMenu> : children;
}

function RowWithMenu({ items, children }: RowMenuProps) {
  const anchor = useAnchor();
  return (
    <View ref={anchor.ref} collapsable={false} {...(Platform.OS === 'web' && onContextMenu(anchor.open))}>
      {cloneElement(children, { onLongPress: anchor.open })}
      {anchor.box ? (
        <DropDown
          anchor={anchor.box}
          actions={items.map(({ id, label, destructive }) => ({ id, title: label, attributes: { destructive } }))}
          onChoose={(id) => items.find((item) => item.id === id)?.onPress()}
          onClose={anchor.close}
        />
      ) : null}
    </View>
  );
}

function onContextMenu(open: () => void): object {
  return {
    onContextMenu: (event: { preventDefault(): void }) => {
      event.preventDefault();
      open();
    },
  };
}
