import { type ReactNode, type Ref, useImperativeHandle } from 'react';
import { Platform, Pressable, type StyleProp, type ViewStyle } from 'react-native';
import { DropDown, type MenuAction } from './DropDown';
import { useAnchor } from './useAnchor';

export interface MenuHandle {
  show(): void;
}

interface MenuViewProps {
  readonly actions: readonly MenuAction[];
  readonly onPressAction: (id: string) => void;
  readonly onCloseMenu?: (() => void) | undefined;
  readonly ref?: Ref<MenuHandle>;
  readonly style?: StyleProp<ViewStyle>;
  /** The control that the menu hangs on. A tap on it opens the menu; a control with a press of its own calls `show`. */
  readonly children: ReactNode;
}

/** For the control: a browser's screen reader tells that it opens a menu. */
export const opensMenu: object = Platform.OS === 'web' ? { 'aria-haspopup': 'menu' } : {};

/** Hangs a menu on a control. */
export function MenuView({ actions, onPressAction, onCloseMenu, ref, style, children }: MenuViewProps) {
  const anchor = useAnchor(onCloseMenu);
  useImperativeHandle(ref, () => ({ show: anchor.open }));
  return (
    <>
      <Pressable
        ref={anchor.ref}
        accessible={false}
        tabIndex={-1}
        android_disableSound
        onPress={anchor.open}
        style={style}
      >
        {children}
      </Pressable>
      {anchor.box ? (
        <DropDown anchor={anchor.box} actions={actions} onChoose={onPressAction} onClose={anchor.close} />
      ) : null}
    </>
  );
}
