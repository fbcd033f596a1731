import type { ReactNode } from 'react';
import { createListeners } from '../../platform/store';
import { type StackRoute, type StackState, withoutSettingsPage, withSettingsDestination } from './stackState';

/** Makes a page a form sheet, as high as `detents` allow. With `header: false` it draws a heading of its own. */
export interface SheetOption {
  readonly header?: false;
  readonly detents?: readonly number[] | 'fitToContents';
}

/** What the modal that owns a page last drew. */
export interface PageProps {
  readonly children?: ReactNode;
  readonly sheet?: SheetOption;
  readonly presentationStyle?: string;
  readonly short?: boolean;
  readonly onRequestClose?: (event: object) => void;
  /** For now, `onRequestClose` leads a step back inside the page, which stays. */
  readonly stepsBack?: boolean;
  readonly onDismiss?: () => void;
}

export interface PageEntry {
  readonly props: PageProps;
  readonly closing: boolean;
}

/** The part of a navigation handle that moves a stack. */
export interface StackNavigation {
  dispatch(action: (state: StackState & { readonly key: string }) => StackAction): void;
}

export interface StackAction {
  readonly type: string;
  readonly payload?: object;
  readonly target?: string;
}

/** The modals that stand as pages of one settings stack. */
export class Pages {
  /** Pages open as modals over the whole stack. */
  readonly modalHost: boolean;
  readonly items = new Map<string, PageEntry>();
  private navigation: StackNavigation | undefined;
  /** Pages that were opened while the stack's root was still being drawn. */
  private waiting: (() => void)[] = [];
  private readonly listeners = createListeners();
  readonly subscribe = this.listeners.subscribe;

  constructor(modalHost = false) {
    this.modalHost = modalHost;
  }

  /** Takes the navigation of the stack's root, which pages wait for. */
  navigateWith(navigation: StackNavigation): void {
    this.navigation = navigation;
    const { waiting } = this;
    this.waiting = [];
    for (const openPage of waiting) openPage();
  }

  /** `atRoot` puts the page directly above the stack's root, under the pages that are open. */
  open(id: string, props: PageProps, atRoot: boolean): void {
    this.items.set(id, { props, closing: false });
    this.publish();
    if (this.navigation) this.push(id, atRoot);
    else this.waiting.push(() => this.push(id, atRoot));
  }

  private push(id: string, atRoot: boolean): void {
    if (this.items.get(id)?.closing) {
      this.items.delete(id); // closed while it waited
      return;
    }
    this.removeClosed();
    const route = { name: 'SettingsPage', params: { id } };
    this.navigation?.dispatch((state) =>
      atRoot
        ? resetTo(state, withSettingsDestination(state, { ...route, key: `SettingsPage-${id}` }))
        : { type: 'PUSH', payload: route, target: state.key },
    );
  }

  /** Otherwise the new page would for a moment lie on a dialog that closes, which a browser draws in another way. */
  private removeClosed(): void {
    for (const [id, { closing }] of this.items) {
      if (closing) this.navigation?.dispatch((state) => resetTo(state, withoutSettingsPage(state, id)));
    }
  }

  update(id: string, props: PageProps): void {
    const entry = this.items.get(id);
    if (!entry || entry.props === props) return;
    this.items.set(id, { ...entry, props });
    this.publish();
  }

  /** Marks the page. Its screen then takes it off the stack. */
  close(id: string): void {
    const entry = this.items.get(id);
    if (!entry || entry.closing) return;
    this.items.set(id, { ...entry, closing: true });
    this.publish();
  }

  publish(): void {
    this.listeners.tell();
  }
}

export function resetTo(state: StackState & { readonly key: string }, next: StackState<StackRoute>): StackAction {
  return { type: 'RESET', payload: { ...state, ...next }, target: state.key };
}

let lastPage = 0;

/** A new id for every opening, also when the same modal opens again. */
export function nextPageId(): string {
  lastPage += 1;
  return `settings-${lastPage}`;
}
