import { createContext, type ReactElement, useContext, useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { space } from '../layout/tokens';
import { createThemedStyles } from '../theme/createThemedStyles';

interface ScrolledHeader {
  readonly header: ReactElement;
  /** Hears whether the content has a place for it. Otherwise it stands above the content all the same. */
  readonly onPlace: (placed: boolean) => void;
}

/** For a page whose window has no room for a header that stands still. */
export const ScrolledHeaderContext = createContext<ScrolledHeader | undefined>(undefined);

/** Begins the content of a tab, inside its padding. There a header stands that scrolls with it. */
export function PageTop() {
  const styles = useStyles();
  const { header, onPlace } = useContext(ScrolledHeaderContext) ?? {};
  useLayoutEffect(() => {
    onPlace?.(true);
    return () => onPlace?.(false);
  }, [onPlace]);
  return header && <View style={styles.top}>{header}</View>;
}

const useStyles = createThemedStyles((_colors, _outline, { paddingLeft, paddingRight }) =>
  StyleSheet.create({
    top: { marginTop: -space.sm, marginBottom: space.sm, marginLeft: -paddingLeft, marginRight: -paddingRight },
  }),
);
