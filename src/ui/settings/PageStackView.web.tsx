import type { ParamListBase, StackNavigationState } from '@react-navigation/native';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { type CSSProperties, type ReactNode, useId, useLayoutEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { DialogPanel, type PanelSize } from '../modal/DialogPanel';
import { closeOnEscape } from '../modal/dialogKeys';
import { nameAfterHeading } from '../modal/dialogName';
import { PageHeader } from './PageHeader';

interface PageStackViewProps {
  readonly state: StackNavigationState<ParamListBase>;
  readonly descriptors: Readonly<
    Record<string, { readonly options: NativeStackNavigationOptions; readonly render: () => ReactNode }>
  >;
  readonly onClose: () => void;
}

/** Draws every page of a stack, the last one on top. Covered pages keep their state but cannot be reached. */
export function PageStackView({ state, descriptors, onClose }: PageStackViewProps) {
  const sizes = state.routes.map((route) => panelSize(descriptors[route.key]?.options));
  const lastFull = sizes.lastIndexOf(undefined);
  return (
    <View style={styles.fill}>
      {state.routes.map((route, index) => {
        const descriptor = descriptors[route.key];
        if (!descriptor) return null;
        const page = { options: descriptor.options, size: sizes[index], onTop: index === state.index };
        return (
          <StackPage key={route.key} {...page} hidden={index < lastFull} onClose={index > 0 ? onClose : undefined}>
            {descriptor.render()}
          </StackPage>
        );
      })}
    </View>
  );
}

/** A modal page stands in a panel, any other fills the stack. */
function panelSize(options: NativeStackNavigationOptions | undefined): PanelSize | undefined {
  switch (options?.presentation) {
    case 'fullScreenModal':
      return 'page';
    case 'modal':
      return 'sheet';
    case 'formSheet':
      return options.sheetAllowedDetents === 'fitToContents' ? 'fitted' : 'sheet';
    default:
      return undefined;
  }
}

interface StackPageProps {
  readonly options: NativeStackNavigationOptions;
  readonly size: PanelSize | undefined;
  readonly onTop: boolean;
  readonly hidden: boolean;
  /** Absent at the root. */
  readonly onClose: (() => void) | undefined;
  readonly children: ReactNode;
}

function StackPage({ options, size, onTop, hidden, onClose, children }: StackPageProps) {
  const page = usePageFocus(onClose !== undefined);
  const content = (
    <>
      <PageHeader options={options} onBack={onClose} />
      <View style={styles.fill}>{children}</View>
    </>
  );
  return (
    <div
      ref={page}
      {...(size ? modalRole : pageRole)}
      inert={!onTop}
      tabIndex={-1}
      style={{ ...pageStyle, visibility: hidden ? 'hidden' : 'visible' }}
      {...(onClose && closeOnEscape(onClose))}
    >
      {size && onClose ? (
        <DialogPanel size={size} onPressOutside={onClose}>
          {content}
        </DialogPanel>
      ) : (
        <View style={[styles.fill, options.contentStyle]}>{content}</View>
      )}
    </div>
  );
}

/** Takes the focus to a page that opens, and back to where it was when the page has gone. */
function usePageFocus(moves: boolean) {
  const node = useRef<HTMLDivElement>(null);
  const headingId = useId();
  useLayoutEffect(() => {
    if (!moves) return;
    const opener = document.activeElement;
    const frame = requestAnimationFrame(() => {
      const page = node.current;
      if (!page) return;
      nameAfterHeading(page, headingId);
      if (!page.contains(document.activeElement)) page.focus();
    });
    return () => {
      cancelAnimationFrame(frame);
      // Until the page below has been drawn again, it takes no focus.
      requestAnimationFrame(() => {
        if (document.activeElement === document.body && opener instanceof HTMLElement) opener.focus();
      });
    };
  }, [moves, headingId]);
  return node;
}

const modalRole = { role: 'dialog', 'aria-modal': true } as const;
const pageRole = { role: 'group' } as const;

const pageStyle: CSSProperties = {
  position: 'absolute',
  inset: 0,
  display: 'flex',
  flexDirection: 'column',
  outline: 'none',
};

const styles = StyleSheet.create({ fill: { flex: 1 } });
