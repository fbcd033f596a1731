import { ActivityIndicator, Image, StyleSheet, View } from 'react-native';
import splashLogo from '../../../assets/splash-logo.png';
import { tr } from '../../localization/translate';
import { space } from '../../ui/layout/tokens';
import { useWideOnboarding } from '../../ui/pages/onboarding/onboardingMode';
import { useThemeColors } from '../../ui/theme/appearance';

/** What shows while the app starts. */
export function LaunchScreen() {
  const colors = useThemeColors();
  const size = useWideOnboarding() ? 168 : 120;
  return (
    <View testID="launch-screen" style={[styles.page, { backgroundColor: colors.background }]}>
      <Image aria-hidden source={splashLogo} style={{ width: size, height: size }} />
      <ActivityIndicator aria-label={tr('Working…')} color={colors.brand} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: space.section },
});
