import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { HeaderFade } from './HeaderFade';

interface PageLayout {
  readonly options: NativeStackNavigationOptions;
  readonly children: ReactElement;
}

/** Phones draw the header themselves, so there the page brings the fade that hangs on it. */
export function underHeader({ options, children }: PageLayout): ReactElement {
  return (
    <>
      {children}
      {options.headerShown ? (
        <View style={styles.foot}>
          <HeaderFade color={StyleSheet.flatten(options.headerStyle)?.backgroundColor} />
        </View>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({ foot: { position: 'absolute', top: 0, start: 0, end: 0, height: 0 } });
