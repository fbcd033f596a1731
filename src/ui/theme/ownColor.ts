import type { ViewStyle } from 'react-native';

/**
 * For a colour that says something by itself, such as that of a category. A browser that draws in the few colours of
 * its user leaves it as it is; phones know no such property and pass over it.
 */
export const ownColor = { forcedColorAdjust: 'none' } as ViewStyle;
