import { createContext, type ReactElement, useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { space } from '../layout/tokens';
import { createThemedStyles } from '../theme/createThemedStyles';

/** The header of a page whose window has no room for one that stands still. */
export const ScrolledHeaderContext = createContext<ReactElement | null>(null);

/** Begins the content of a tab, inside its padding. There a header stands that scrolls with it. */
export function PageTop() {
  const styles = useStyles();
  const header = useContext(ScrolledHeaderContext);
  return header && <View style={styles.top}>{header}</View>;
}

const useStyles = createThemedStyles((_colors, _outline, { paddingLeft, paddingRight }) =>
  StyleSheet.create({
    top: { marginTop: -space.sm, marginBottom: space.sm, marginLeft: -paddingLeft, marginRight: -paddingRight },
  }),
);
