import type { ReactNode } from 'react';
import { View, type ViewProps, type ViewStyle } from 'react-native';

/**
 * Corners that run parallel to the window's own. Where a platform reports the window's corners,
 * `probe` is the view that measures them from inside the control; so far none does.
 */
export function useConcentricCorners(radius: number): { readonly probe: ReactNode; readonly style: ViewStyle } {
  return { probe: null, style: { borderRadius: radius } };
}

export function ConcentricView({ radius, style, children, ...view }: ViewProps & { readonly radius: number }) {
  const corners = useConcentricCorners(radius);
  return (
    <View {...view} style={[style, corners.style]}>
      {corners.probe}
      {children}
    </View>
  );
}
