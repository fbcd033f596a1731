import { createContext, type ReactNode, useContext } from 'react';
import type { ColorValue } from 'react-native';
import type { Pages } from './Pages';

type HeaderButton = (header: { readonly tintColor?: ColorValue }) => ReactNode;

/** What the header of a page can be told. Both the native stack and the browser's draw these. */
export interface PageHeaderOptions {
  readonly title?: string;
  readonly headerShown?: boolean;
  readonly headerBackVisible?: boolean;
  readonly headerLeft?: HeaderButton | undefined;
  readonly headerRight?: HeaderButton | undefined;
  readonly unstable_headerLeftItems?: undefined;
  readonly unstable_headerRightItems?: undefined;
}

export interface SettingsPageContext {
  readonly navigation: { setOptions(options: PageHeaderOptions): void };
  /** While blocked, the user cannot remove the page. */
  readonly block: (blocked: boolean) => void;
  /** True for a page under the floating tab deck. */
  readonly hasTabBar: boolean;
  /** False for a section that is kept drawn but not shown. */
  readonly active?: boolean;
}

export const SettingsStackContext = createContext<Pages | undefined>(undefined);
export const SettingsPageProvider = createContext<SettingsPageContext | undefined>(undefined);

/** Given by a screen that shows its sections as pages or, `inline`, in a pane at its side. */
export const SettingsPanePresentation = createContext<
  { readonly inline: boolean; readonly active: boolean } | undefined
>(undefined);

/** Hears from every editor header in a pane whether its editor is saving. */
export const SettingsPaneBusy = createContext<((token: object, busy: boolean) => void) | undefined>(undefined);

export function useSettingsStack(): Pages | undefined {
  return useContext(SettingsStackContext);
}

export function useSettingsPage(): SettingsPageContext | undefined {
  return useContext(SettingsPageProvider);
}

/** Marks the page's content as shown or hidden: hidden editors leave its header alone. */
export function SettingsPageActivity({ active, children }: { active: boolean; children: ReactNode }) {
  const page = useSettingsPage();
  return <SettingsPageProvider value={page && { ...page, active }}>{children}</SettingsPageProvider>;
}
