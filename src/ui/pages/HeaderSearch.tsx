import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { useImperativeHandle, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SearchField } from '../controls/SearchField';
import { space } from '../layout/tokens';
import { createThemedStyles } from '../theme/createThemedStyles';

type SearchOptions = NonNullable<NativeStackNavigationOptions['headerSearchBarOptions']>;
type SearchCommands = NonNullable<NonNullable<SearchOptions['ref']>['current']>;

/** The search field that phones put into a header by themselves, for the browser. */
export function HeaderSearch({ ref, placeholder = '', onChangeText, onClose }: SearchOptions) {
  const styles = useStyles();
  const [search, setSearch] = useState('');
  // The only one of the phone's commands that a header's owner uses.
  useImperativeHandle(ref, () => ({ setText: setSearch }) as SearchCommands, []);
  const change = (text: string) => {
    setSearch(text);
    // The field's text is all that a header's owner reads of the phone's event.
    onChangeText?.({ nativeEvent: { text } } as Parameters<NonNullable<typeof onChangeText>>[0]);
  };
  const clear = () => {
    setSearch('');
    onClose?.();
  };
  return (
    <View style={styles.header}>
      <SearchField placeholder={placeholder} value={search} onChangeText={change} onClear={clear} />
    </View>
  );
}

const useStyles = createThemedStyles((_colors, _outline, sidePadding) =>
  StyleSheet.create({ header: { width: '100%', flexDirection: 'row', paddingBottom: space.sm, ...sidePadding } }),
);
