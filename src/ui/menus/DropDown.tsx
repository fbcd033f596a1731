import { useState } from 'react';
import {
  type LayoutChangeEvent,
  Platform,
  Pressable,
  ScrollView,
  StyleSheet,
  Text,
  useWindowDimensions,
  View,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { isRtl } from '../../localization/presentation';
import { ColorDot } from '../icons/ColorDot';
import { Icon } from '../icons/Icon';
import { pressedFill } from '../interaction/pressedFill';
import { webKeyDown } from '../interaction/webKeyDown';
import { DirectionView } from '../layout/DirectionView';
import { iconSize, layout, radius, space, type } from '../layout/tokens';
import { ModalWindow } from '../pages/dialogs/ModalWindow';
import { useThemeColors } from '../theme/appearance';
import { createThemedStyles } from '../theme/createThemedStyles';
import { focusMenu, menuKeys } from './menuKeys';
import { type Box, menuPlacement } from './menuPlacement';

export interface MenuAction {
  /** What the choice reports. */
  readonly id: string;
  readonly title: string;
  /** "on" shows a check mark. */
  readonly state?: 'on' | 'off' | undefined;
  /** Draws a dot before the title. */
  readonly color?: string | undefined;
  readonly attributes?: { readonly destructive?: boolean | undefined } | undefined;
}

interface DropDownProps {
  /** What the menu hangs on, in window coordinates. */
  readonly anchor: Box;
  readonly actions: readonly MenuAction[];
  readonly onChoose: (id: string) => void;
  readonly onClose: () => void;
}

/** The open menu, over everything else. */
export function DropDown({ anchor, actions, onChoose, onClose }: DropDownProps) {
  const styles = useStyles();
  const window = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  const [height, setHeight] = useState<number>();
  const rtl = isRtl();
  const width = Math.min(Math.max(anchor.width, WIDTH.least), WIDTH.most);
  // Its height shows once it is laid out; until then it is there, unseen.
  const place = menuPlacement(
    anchor,
    { width, height: height ?? 0 },
    { ...window, header: top + layout.rowHeight },
    rtl,
  );
  const measure = (event: LayoutChangeEvent) => setHeight(event.nativeEvent.layout.height + 2 * BORDER);
  return (
    <ModalWindow visible transparent animationType="fade" onShow={focusMenu} onRequestClose={onClose}>
      <View style={styles.window}>
        <Pressable accessible={false} aria-hidden tabIndex={-1} onPress={onClose} style={styles.outside} />
        <DirectionView
          direction={rtl ? 'rtl' : 'ltr'}
          style={[
            styles.menu,
            { left: place.x, top: place.y, width: place.width },
            height ? { maxHeight: place.height } : styles.unseen,
          ]}
        >
          <ScrollView>
            <View role="menu" onLayout={measure} style={styles.items} {...webKeyDown(menuKeys)}>
              {actions.map((action) => (
                <MenuActionItem
                  key={action.id}
                  action={action}
                  onPress={() => {
                    onChoose(action.id);
                    onClose();
                  }}
                />
              ))}
            </View>
          </ScrollView>
        </DirectionView>
      </View>
    </ModalWindow>
  );
}

function MenuActionItem({ action, onPress }: { readonly action: MenuAction; readonly onPress: () => void }) {
  const styles = useStyles();
  const colors = useThemeColors();
  const chosen = action.state === 'on';
  return (
    <Pressable
      {...itemRole(action.state)}
      onPress={onPress}
      style={(state) => [styles.item, pressedFill(state, colors)]}
    >
      {action.color ? <ColorDot color={action.color} /> : null}
      <Text style={[styles.title, action.attributes?.destructive && styles.destructive]}>{action.title}</Text>
      {chosen ? <Icon name="checkmark" size={iconSize.row} color={colors.brand} /> : null}
    </Pressable>
  );
}

/** An item that can carry the check mark says whether it does. */
function itemRole(state: MenuAction['state']): object {
  if (state === undefined) return { role: 'menuitem' };
  const chosen = state === 'on';
  return Platform.OS === 'web'
    ? { role: 'menuitemradio', 'aria-checked': chosen }
    : { role: 'menuitem', 'aria-selected': chosen };
}

const WIDTH = { least: 220, most: 360 };
const BORDER = 1;

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    window: { flex: 1 },
    outside: { ...StyleSheet.absoluteFill, cursor: 'auto' },
    menu: {
      position: 'absolute',
      borderRadius: radius.control,
      borderWidth: BORDER,
      borderColor: colors.outlineVariant,
      backgroundColor: colors.surface,
      boxShadow: '0 8px 28px #00000033',
      overflow: 'hidden',
    },
    unseen: { opacity: 0 },
    items: { padding: 6 },
    item: {
      minHeight: layout.controlHeight,
      paddingHorizontal: 10,
      paddingVertical: space.sm,
      borderRadius: radius.control - 6,
      flexDirection: 'row',
      alignItems: 'center',
      gap: space.md,
    },
    title: { flex: 1, color: colors.ink, ...type.body },
    destructive: { color: colors.expense },
  }),
);
