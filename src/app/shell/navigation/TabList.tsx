import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { CommonActions } from '@react-navigation/native';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { rowSize, wordWidth } from '../../../ui/display/fittedSize';
import { hyphenated } from '../../../ui/display/hyphenated';
import { Icon } from '../../../ui/icons/Icon';
import { steppedIndex } from '../../../ui/interaction/arrowKeys';
import { optionKeys } from '../../../ui/interaction/optionKeys';
import { type PressableState, pressedFill } from '../../../ui/interaction/pressedFill';
import { iconSize, layout, radius, space, type } from '../../../ui/layout/tokens';
import { useThemeColors } from '../../../ui/theme/appearance';
import { createThemedStyles } from '../../../ui/theme/createThemedStyles';
import { type TabName, tabIcons } from '../tabs';

interface TabListProps extends Pick<BottomTabBarProps, 'state' | 'descriptors' | 'navigation'> {
  /** One below the other, each label beside its icon. */
  readonly vertical?: boolean;
  /** What there is for the labels beside each other. Where equal shares are too narrow, each takes what it needs. */
  readonly room?: number;
  /** As low as a finger allows. */
  readonly low?: boolean;
}

/** The buttons that lead from tab to tab. */
export function TabList({ state, descriptors, navigation, vertical = false, room, low = false }: TabListProps) {
  const colors = useThemeColors();
  const styles = useStyles();
  const titles = state.routes.map(({ key }) => descriptors[key]?.options.title ?? '');
  const tight = room !== undefined && wordWidth(titles.join(' '), type.badge.fontSize) > room / titles.length;
  // Where not all names have room, only that of the open tab is seen.
  const allNamed = !tight || rowSize(titles, room) >= SMALL;

  const open = (index: number) => {
    const route = state.routes[index];
    if (!route) return;
    const { defaultPrevented } = navigation.emit({
      type: 'tabPress',
      target: route.key,
      canPreventDefault: true,
      data: { behavior: { scrollToTop: true, popToTop: true } },
    });
    if (index === state.index || defaultPrevented) return;
    navigation.dispatch({ ...CommonActions.navigate(route.name, route.params), target: state.key });
  };

  return (
    <View role="tablist" style={vertical ? styles.column : styles.row}>
      {state.routes.map((route, index) => {
        const selected = index === state.index;
        const icon = tabIcons[route.name as TabName];
        const label = titles[index];
        return (
          <Pressable
            key={route.key}
            role="tab"
            aria-label={label}
            aria-selected={selected}
            onPress={() => open(index)}
            onLongPress={() => {
              navigation.emit({ type: 'tabLongPress', target: route.key });
              open(index); // releasing a long press is no press any more, and a slow thumb wants the tab as well
            }}
            {...optionKeys(selected, (step) => open(steppedIndex(index, step, state.routes.length)))}
            style={(state) => [
              styles.tab,
              vertical ? styles.beside : styles.below,
              tight && styles.tight,
              low && styles.low,
              vertical && selected && styles.selectedRow,
              !selected && pressedFill(state, colors),
            ]}
          >
            {({ hovered }: PressableState) => {
              const color = selected ? colors.primary : hovered ? colors.inkSoft : colors.muted;
              return (
                <>
                  <Icon
                    symbol={{ ios: selected ? icon.iosSelected : icon.ios, material: icon.android }}
                    size={iconSize.header}
                    color={color}
                  />
                  {allNamed || selected ? (
                    <Text style={[vertical ? styles.rowLabel : styles.label, tight && styles.smallLabel, { color }]}>
                      {label}
                    </Text>
                  ) : null}
                </>
              );
            }}
          </Pressable>
        );
      })}
    </View>
  );
}

const SMALL = 10;

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    row: { flex: 1, flexDirection: 'row' },
    column: { gap: space.xs },
    tab: { minHeight: 52, alignItems: 'center' },
    below: { flex: 1, justifyContent: 'center', gap: 3, borderRadius: radius.round },
    beside: { flexDirection: 'row', gap: space.md, paddingHorizontal: space.md, borderRadius: radius.control },
    selectedRow: { backgroundColor: colors.secondaryContainer },
    tight: { flexBasis: 'auto' },
    low: { minHeight: layout.controlHeight, gap: 0 },
    label: { maxWidth: '100%', ...type.badge, textAlign: 'center', ...hyphenated },
    smallLabel: { fontSize: SMALL },
    rowLabel: { flexShrink: 1, minHeight: layout.cardInset, ...type.strong },
  }),
);
