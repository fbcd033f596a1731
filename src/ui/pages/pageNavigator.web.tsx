import {
  createNavigatorFactory,
  type NavigationAction,
  type ParamListBase,
  type StackActionHelpers,
  StackActions,
  type StackNavigationState,
  StackRouter,
  type StackRouterOptions,
  type TypedNavigator,
  useNavigationBuilder,
} from '@react-navigation/native';
import type {
  NativeStackNavigationEventMap,
  NativeStackNavigationOptions,
  NativeStackNavigatorProps,
  NativeStackTypeBag,
} from '@react-navigation/native-stack';
import { useEffect } from 'react';
import { PageStackView } from './PageStackView';

/** The same stack as on phones, drawn by the browser: pages side by side in the document, modals as panels. */
export function createPageNavigator<const ParamList extends ParamListBase>(): TypedNavigator<
  NativeStackTypeBag<ParamList>
> {
  return createNavigatorFactory(PageStackNavigator)();
}

function PageStackNavigator({ children, screenOptions, initialRouteName }: NativeStackNavigatorProps) {
  const { state, descriptors, navigation, render } = useNavigationBuilder<
    StackNavigationState<ParamListBase>,
    StackRouterOptions,
    StackActionHelpers<ParamListBase>,
    NativeStackNavigationOptions,
    NativeStackNavigationEventMap
  >(StackRouter, { children, screenOptions, initialRouteName });
  usePopOnTabPress(navigation as unknown as StackHandle);
  return render(<PageStackView state={state} descriptors={descriptors} onClose={() => navigation.goBack()} />);
}

interface StackHandle {
  readonly isFocused: () => boolean;
  readonly getState: () => { readonly index: number; readonly key: string };
  readonly dispatch: (action: NavigationAction) => void;
  /** Only a stack with a navigator around it hears events, those of a tab among them. */
  readonly addListener?: (type: 'tabPress', listener: (event: { defaultPrevented: boolean }) => void) => () => void;
}

/** Pressing the tab that is already shown leads back to its root. */
function usePopOnTabPress(navigation: StackHandle): void {
  useEffect(
    () =>
      navigation.addListener?.('tabPress', (event) => {
        const wasFocused = navigation.isFocused();
        // After all other listeners, any of which may keep the pages.
        requestAnimationFrame(() => {
          const { index, key } = navigation.getState();
          if (!wasFocused || index === 0 || event.defaultPrevented) return;
          navigation.dispatch({ ...StackActions.popToTop(), target: key });
        });
      }),
    [navigation],
  );
}
