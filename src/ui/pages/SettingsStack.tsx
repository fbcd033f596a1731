import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { type ReactNode, useLayoutEffect, useState } from 'react';
import { text, tr } from '../../localization/translate';
import { useReducedMotion } from '../motion/reducedMotion';
import { useThemeColors } from '../theme/appearance';
import { type Palette, raisedPalette } from '../theme/palette';
import { PageScreen } from './PageScreen';
import { type PageProps, Pages, type StackNavigation } from './Pages';
import { SettingsPageProvider, SettingsStackContext, useSettingsStack } from './pageContexts';
import { createPageNavigator } from './pageNavigator';
import { stackAppearance } from './stackAppearance';
import { underHeader } from './underHeader';

interface SettingsStackProps {
  /** What stands at the stack's root. */
  readonly children: ReactNode;
  /** English source text. */
  readonly title?: string;
  /** Pages open as modals over the whole stack. */
  readonly modalHost?: boolean;
}

const Stack = createPageNavigator<{ SettingsRoot: undefined; SettingsPage: { id: string } }>();

/** A stack in which the modals of its content stand as pages. */
export function SettingsStack({ children, title = text('Settings'), modalHost = false }: SettingsStackProps) {
  const [pages] = useState(() => new Pages(modalHost));
  const colors = useThemeColors();
  const reducedMotion = useReducedMotion();
  return (
    <SettingsStackContext value={pages}>
      <Stack.Navigator
        screenOptions={{ ...stackAppearance(colors), animation: reducedMotion ? 'none' : 'default' }}
        screenLayout={underHeader}
      >
        <Stack.Screen name="SettingsRoot" options={{ title: tr(title) }}>
          {({ navigation }) => <StackRoot navigation={navigation as unknown as StackNavigation}>{children}</StackRoot>}
        </Stack.Screen>
        <Stack.Screen
          name="SettingsPage"
          component={PageScreen}
          getId={({ params }) => params.id}
          options={({ route }) => pageOptions(pages.items.get(route.params.id)?.props, modalHost, colors)}
        />
      </Stack.Navigator>
    </SettingsStackContext>
  );
}

/** Lends the registry the root's navigation, with which it opens pages. */
function StackRoot({ navigation, children }: { navigation: StackNavigation; children: ReactNode }) {
  const pages = useSettingsStack();
  useLayoutEffect(() => {
    pages?.navigateWith(navigation);
  }, [pages, navigation]);
  return <SettingsPageProvider value={undefined}>{children}</SettingsPageProvider>;
}

function pageOptions(props: PageProps | undefined, modalHost: boolean, colors: Palette): NativeStackNavigationOptions {
  if (props?.sheet) {
    const raised = { backgroundColor: raisedPalette(colors).background };
    return {
      presentation: 'formSheet',
      headerShown: props.sheet.header !== false, // an iPhone draws the page anew when its header comes later
      sheetAllowedDetents: sheetHeights(props.sheet.detents),
      sheetGrabberVisible: true,
      sheetExpandsWhenScrolledToEdge: true,
      headerStyle: raised,
      contentStyle: raised,
    };
  }
  const contentStyle = { backgroundColor: colors.background };
  const page = { headerBackButtonDisplayMode: 'minimal', contentStyle } as const;
  if (!modalHost) return { ...page, presentation: 'card' };
  return {
    ...page,
    presentation: props?.presentationStyle === 'fullScreen' ? 'fullScreenModal' : 'modal',
    headerShown: false,
    ...(props?.short && { sheetAllowedDetents: 'fitToContents' }), // only browsers heed it here
  };
}

function sheetHeights(detents: readonly number[] | 'fitToContents' = [0.6, 1]): number[] | 'fitToContents' {
  return detents === 'fitToContents' ? detents : [...detents];
}
