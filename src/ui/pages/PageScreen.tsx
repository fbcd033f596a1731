import { type NavigationProp, type ParamListBase, usePreventRemove } from '@react-navigation/native';
import { type ReactNode, useEffect, useState, useSyncExternalStore } from 'react';
import { ScreenAreaProvider } from '../layout/screenArea';
import { useLatest } from '../layout/useLatest';
import { useThemeColors } from '../theme/appearance';
import { RaisedSurface } from '../theme/RaisedSurface';
import { type PageEntry, type PageProps, type Pages, resetTo, type StackNavigation } from './Pages';
import { type SettingsPageContext, SettingsPageProvider, useSettingsStack } from './pageContexts';
import { createPageNavigator } from './pageNavigator';
import { stackAppearance } from './stackAppearance';
import { pageIdOf, withoutSettingsPage } from './stackState';
import { underHeader } from './underHeader';

interface PageScreenProps {
  readonly navigation: NavigationProp<ParamListBase>;
  readonly route: { readonly params: { readonly id: string } };
}

type PageNavigation = SettingsPageContext['navigation'];

const PageStack = createPageNavigator<{ SettingsRoot: undefined }>();

/** Draws one registered page and tells its owner when the page has gone. */
export function PageScreen({ navigation, route }: PageScreenProps) {
  const { id } = route.params;
  const pages = useSettingsStack();
  const entry = useSyncExternalStore(pages?.subscribe ?? subscribeToNothing, () => pages?.items.get(id));
  const props = useLastProps(entry);
  const [blocked, setBlocked] = useState(false);
  const closing = entry?.closing === true;

  usePreventRemove((blocked || props?.stepsBack === true) && !closing, () => {
    if (!blocked) props?.onRequestClose?.({});
  });
  useClosing(closing, id, navigation as unknown as StackNavigation);
  useRemoval(id, props, pages, navigation);

  const page = { block: setBlocked, children: props?.children };
  if (props?.sheet) {
    return (
      <RaisedSurface value={true}>
        <PageContent {...page} navigation={navigation} hasTabBar={false} />
      </RaisedSurface>
    );
  }
  if (!pages?.modalHost) return <PageContent {...page} navigation={navigation} hasTabBar />;
  return <ModalPage {...page} />;
}

function subscribeToNothing(): () => void {
  return () => {};
}

/** The page still shows its content while it leaves, when its entry has already gone. */
function useLastProps(entry: PageEntry | undefined): PageProps | undefined {
  const [last, setLast] = useState(entry?.props);
  if (entry && entry.props !== last) setLast(entry.props);
  return entry?.props ?? last;
}

/** Takes the page off its stack once its owner has closed it. */
function useClosing(closing: boolean, id: string, navigation: StackNavigation): void {
  useEffect(() => {
    if (closing) navigation.dispatch((state) => resetTo(state, withoutSettingsPage(state, id)));
  }, [closing, id, navigation]);
}

function useRemoval(
  id: string,
  props: PageProps | undefined,
  pages: Pages | undefined,
  navigation: PageScreenProps['navigation'],
): void {
  const latest = useLatest(props);
  useEffect(
    () => () => {
      if (navigation.getState()?.routes.some((route) => pageIdOf(route) === id)) return; // the whole stack went, or React draws anew
      const entry = pages?.items.get(id);
      pages?.items.delete(id);
      if (entry && !entry.closing) latest.current?.onRequestClose?.({});
      else if (entry) latest.current?.onDismiss?.();
    },
    [id, pages, navigation, latest],
  );
}

interface PageContentProps {
  readonly navigation: PageNavigation;
  readonly block: (blocked: boolean) => void;
  readonly hasTabBar: boolean;
  readonly children: ReactNode;
}

function PageContent({ navigation, block, hasTabBar, children }: PageContentProps) {
  return (
    <ScreenAreaProvider>
      <SettingsPageProvider value={{ navigation, block, hasTabBar }}>{children}</SettingsPageProvider>
    </ScreenAreaProvider>
  );
}

/** A modal page has a stack of its own, and so a header of its own. */
function ModalPage({ block, children }: Pick<PageContentProps, 'block' | 'children'>) {
  return (
    <PageStack.Navigator screenOptions={stackAppearance(useThemeColors())} screenLayout={underHeader}>
      <PageStack.Screen name="SettingsRoot">
        {({ navigation }) => (
          <PageContent navigation={navigation as unknown as PageNavigation} block={block} hasTabBar={false}>
            {children}
          </PageContent>
        )}
      </PageStack.Screen>
    </PageStack.Navigator>
  );
}
