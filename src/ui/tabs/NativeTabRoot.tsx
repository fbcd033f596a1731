import type { ReactNode } from 'react';
import { createPageNavigator } from '../pages/pageNavigator';
import { stackAppearance } from '../pages/stackAppearance';
import { underHeader } from '../pages/underHeader';
import { useThemeColors } from '../theme/appearance';

const Stack = createPageNavigator<{ TabRoot: undefined }>();

/** Gives a tab a header, which its screen fills with `useTabHeader`. */
export function NativeTabRoot({ children }: { readonly children: ReactNode }) {
  return (
    <Stack.Navigator screenOptions={stackAppearance(useThemeColors())} screenLayout={underHeader}>
      <Stack.Screen name="TabRoot">{() => children}</Stack.Screen>
    </Stack.Navigator>
  );
}
