import type { ParamListBase, StackNavigationState } from '@react-navigation/native';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { type CSSProperties, type ReactNode, useContext, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TabShownContext } from '../layout/screenArea';
import { useLatest } from '../layout/useLatest';
import { useLowWindow } from '../layout/useLowWindow';
import { BrowserDialog } from './dialogs/BrowserDialog';
import { useBrowserFocus, useKeptFocus } from './dialogs/browserFocus';
import type { PanelSize } from './dialogs/DialogPanel';
import { closeOnEscape } from './dialogs/dialogKeys';
import { useBackButton } from './dialogs/useBackButton';
import { PageHeader } from './PageHeader';
import { ScrolledHeaderContext } from './PageTop';

interface PageStackViewProps {
  readonly state: StackNavigationState<ParamListBase>;
  readonly descriptors: Readonly<
    Record<string, { readonly options: NativeStackNavigationOptions; readonly render: () => ReactNode }>
  >;
  readonly onClose: () => void;
}

/** Draws every page of a stack: modals as dialogs, the others over one another. Covered pages keep their state. */
export function PageStackView({ state, descriptors, onClose }: PageStackViewProps) {
  const optionsOf = (position: number) => descriptors[state.routes[position]?.key ?? '']?.options;
  const firstDialog = state.routes.findIndex((_, position) => dialogSize(optionsOf(position)));
  const lastCard = firstDialog < 0 ? state.index : firstDialog - 1;
  return (
    <View style={styles.fill}>
      {state.routes.map((route, position) => {
        const descriptor = descriptors[route.key];
        if (!descriptor) return null;
        const { options } = descriptor;
        const page = { options, onClose: position > 0 ? onClose : undefined };
        if (position <= lastCard) {
          const covered = position < lastCard;
          return (
            <CardPage {...page} key={route.key} covered={covered} onTop={position === state.index}>
              {descriptor.render()}
            </CardPage>
          );
        }
        return (
          // What opens above a dialog has to be one too.
          <BrowserDialog key={route.key} size={dialogSize(options) ?? 'sheet'} onRequestClose={onClose}>
            <PageHeader options={options} onBack={onClose} />
            <View style={styles.fill}>{descriptor.render()}</View>
          </BrowserDialog>
        );
      })}
    </View>
  );
}

function dialogSize(options: NativeStackNavigationOptions | undefined): PanelSize | undefined {
  switch (options?.presentation) {
    case 'fullScreenModal':
      return 'page';
    case 'modal':
      return options.sheetAllowedDetents === 'fitToContents' ? 'short' : 'sheet';
    case 'formSheet':
      return options.sheetAllowedDetents === 'fitToContents' ? 'fitted' : 'sheet';
    default:
      return undefined;
  }
}

interface CardPageProps {
  readonly options: NativeStackNavigationOptions;
  readonly onTop: boolean;
  readonly covered: boolean;
  /** Absent at the root. */
  readonly onClose: (() => void) | undefined;
  readonly children: ReactNode;
}

function CardPage({ options, onTop, covered, onClose, children }: CardPageProps) {
  const page = useRef<HTMLElement>(null);
  useBrowserFocus(page, onClose !== undefined);
  useKeptFocus(page);
  const mayScroll = useLowWindow() && !onClose && options.headerShown;
  const [scrolls, setScrolls] = useState(false);
  const header = <PageHeader options={options} onBack={onClose} scrolls={scrolls} />;
  const reachable = useContext(TabShownContext) && onTop;
  useBackGesture(reachable ? onClose : undefined);
  useBackButton(reachable ? onClose : undefined);
  return (
    <section
      ref={page}
      inert={covered}
      tabIndex={-1}
      style={{ ...cardStyle, ...(onClose ? aboveRoot : root), visibility: covered ? 'hidden' : 'inherit' }}
      {...(onClose && closeOnEscape(onClose))}
    >
      <View style={[styles.fill, options.contentStyle]}>
        {scrolls ? null : header}
        <ScrolledHeaderContext value={mayScroll ? { header, onPlace: setScrolls } : undefined}>
          <View style={styles.fill}>{children}</View>
        </ScrolledHeaderContext>
      </View>
    </section>
  );
}

/** On Android, going back closes the page on top instead of leaving the app, where the browser can tell of it. */
function useBackGesture(close: (() => void) | undefined): void {
  const latest = useLatest(close);
  const closes = close !== undefined;
  useEffect(() => {
    if (!closes || !('CloseWatcher' in window)) return;
    const watcher = new CloseWatcher();
    watcher.oncancel = (event) => {
      event.preventDefault(); // a page that is saving stays, and must hear of the next gesture too
      latest.current?.();
    };
    watcher.onclose = () => latest.current?.();
    return () => watcher.destroy();
  }, [closes, latest]);
}

const cardStyle: CSSProperties = { display: 'flex', flexDirection: 'column', outline: 'none' };
/** Gives a short dialog its height. */
const root: CSSProperties = { position: 'relative', flex: '1 1 0%', minHeight: 0 };
const aboveRoot: CSSProperties = { position: 'absolute', inset: 0 };

const styles = StyleSheet.create({ fill: { flex: 1 } });
