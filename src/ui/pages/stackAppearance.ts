import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { Platform } from 'react-native';
import type { Palette } from '../theme/palette';

/** Content fades out under a header and runs freely to the bottom. */
export const softScrollEdges = { top: 'soft', bottom: 'hidden' } as const;

/** How a stack and its header look. The header shows only where an editor or a tab asks for it. */
export function stackAppearance(colors: Palette): NativeStackNavigationOptions {
  return {
    headerShown: false,
    // In a browser a header shows the page behind it, or the panel of its dialog.
    ...(Platform.OS !== 'web' && { headerStyle: { backgroundColor: colors.background } }),
    headerShadowVisible: false,
    headerTintColor: colors.brand,
    headerTitleStyle: { color: colors.ink },
    contentStyle: { backgroundColor: colors.background },
    freezeOnBlur: false, // covered pages keep what they show
    scrollEdgeEffects: softScrollEdges,
  };
}
