import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { type RefObject, useLayoutEffect, useState } from 'react';
import { Platform } from 'react-native';

type SearchBarRef = NonNullable<NonNullable<NativeStackNavigationOptions['headerSearchBarOptions']>['ref']>;
type SearchBarCommands = SearchBarRef['current'];

/**
 * A header's search field keeps its text to itself, and whenever the header comes back it is a new, empty one. This holds
 * it to the text that its owner searches for.
 */
export class SearchBar {
  private field: SearchBarCommands = null;
  private shown = '';
  private wanted = '';

  /** React takes a function as well, though the phone's type asks for an object. */
  readonly ref = ((field: SearchBarCommands) => {
    this.field = field;
    if (Platform.OS === 'web') this.shown = ''; // a new one; phones give theirs again with every draw
    this.update();
  }) as unknown as RefObject<SearchBarCommands>;

  heard(text: string): void {
    this.shown = text;
  }

  show(text: string): void {
    this.wanted = text;
    this.update();
  }

  leave(): void {
    this.field = null;
    this.shown = '';
  }

  private update(): void {
    if (!this.field || this.shown === this.wanted) return;
    this.shown = this.wanted;
    this.field.setText(this.wanted);
  }
}

export function useSearchBar(text: string, hidden: boolean): SearchBar {
  const [bar] = useState(() => new SearchBar());
  useLayoutEffect(() => bar.show(text), [bar, text]);
  useLayoutEffect(() => {
    if (hidden) bar.leave();
  }, [bar, hidden]);
  return bar;
}
