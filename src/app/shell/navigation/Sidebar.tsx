import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { isRtl } from '../../../localization/presentation';
import { listed, tr } from '../../../localization/translate';
import { Icon } from '../../../ui/icons/Icon';
import { pressedDim } from '../../../ui/interaction/pressedDim';
import { iconSize, layout, radius, space, type } from '../../../ui/layout/tokens';
import { useThemeColors } from '../../../ui/theme/appearance';
import { createThemedStyles } from '../../../ui/theme/createThemedStyles';
import { useShell } from '../useShell';
import { SIDEBAR_WIDTH } from './shellLayout';
import { TabList } from './TabList';

interface SidebarProps {
  readonly tabs: BottomTabBarProps;
  readonly onAdd: () => void;
  readonly walletName: string;
  readonly currency: string;
}

export function Sidebar({ tabs, onAdd, walletName, currency }: SidebarProps) {
  const colors = useThemeColors();
  const styles = useStyles();
  const { addButton } = useShell();
  const { top, bottom, left, right } = useSafeAreaInsets();
  const safeArea = { paddingTop: top, paddingBottom: bottom, paddingStart: isRtl() ? right : left };
  return (
    <View role="navigation" aria-label={tr('Main navigation')} style={[styles.sidebar, safeArea]}>
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.heading}>
          <Text style={styles.product}>{tr('Quonda')}</Text>
          <Text style={styles.wallet}>{walletName}</Text>
          <Text style={styles.detail}>{listed(currency, tr('Private wallet'))}</Text>
        </View>
        <TabList {...tabs} vertical />
        <Pressable
          ref={addButton}
          role="button"
          aria-label={tr('Add transaction')}
          onPress={onAdd}
          style={(state) => [styles.add, pressedDim(state)]}
        >
          <Icon name="add" size={iconSize.header} color={colors.white} />
          <Text style={styles.addLabel}>{tr('Add transaction')}</Text>
        </Pressable>
      </ScrollView>
    </View>
  );
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    sidebar: {
      boxSizing: 'content-box',
      width: SIDEBAR_WIDTH,
      borderEndWidth: StyleSheet.hairlineWidth,
      borderEndColor: colors.border,
      backgroundColor: colors.background,
    },
    content: { paddingHorizontal: space.md, paddingTop: space.xl, paddingBottom: space.section, gap: space.section },
    heading: { paddingHorizontal: space.md, gap: 2 },
    product: { color: colors.brand, ...type.tabTitle, marginBottom: space.md },
    wallet: { color: colors.ink, ...type.label },
    detail: { color: colors.muted, ...type.caption },
    add: {
      minHeight: layout.controlHeight,
      borderRadius: radius.control,
      paddingHorizontal: space.md,
      paddingVertical: space.sm,
      flexDirection: 'row',
      alignItems: 'center',
      gap: space.md,
      backgroundColor: colors.actionFill,
    },
    addLabel: { flexShrink: 1, color: colors.white, ...type.label },
  }),
);
