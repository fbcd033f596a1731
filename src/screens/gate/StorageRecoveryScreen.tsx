import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { languageDirection } from '../../localization/languages';
import { currentLanguage } from '../../localization/presentation';
import { text, tr } from '../../localization/translate';
import { Primary } from '../../ui/controls/Button';
import { Icon } from '../../ui/icons/Icon';
import { heading } from '../../ui/interaction/heading';
import { LiveText } from '../../ui/interaction/LiveText';
import { DirectionView } from '../../ui/layout/DirectionView';
import { useScrollContentInsets } from '../../ui/layout/insets';
import { layout, radius, space, type } from '../../ui/layout/tokens';
import { useThemeColors } from '../../ui/theme/appearance';
import { createThemedStyles } from '../../ui/theme/createThemedStyles';
import type { AccessIssue } from '../../vault/browser/tabLease';
import { SupportLinks } from './SupportLinks';

type Issue = AccessIssue | 'no-room' | 'missing-pages';

interface StorageRecoveryScreenProps {
  /** Why this page may not use the vault, or cannot show it. Absent when storage itself failed. */
  readonly accessIssue?: Issue | undefined;
  readonly onRetry: () => void;
}

/** Shown in place of the gate or the wallet while the vault's storage, or a part of the app, cannot be opened. */
export function StorageRecoveryScreen({ accessIssue, onRetry }: StorageRecoveryScreenProps) {
  const colors = useThemeColors();
  const styles = useStyles();
  const insets = useScrollContentInsets(styles.page);
  const { title, explanation, advice, action } = problem(accessIssue);
  return (
    <DirectionView role="main" direction={languageDirection(currentLanguage())} style={styles.screen}>
      <ScrollView contentContainerStyle={[styles.page, insets]}>
        <View aria-hidden style={styles.badge}>
          <Icon name={accessIssue === 'another-tab' ? 'layers-outline' : 'warning-outline'} color={colors.brand} />
        </View>
        <Text {...heading(1)} style={styles.title}>
          {tr(title)}
        </Text>
        <LiveText urgent style={styles.text}>
          {tr(explanation)}
        </LiveText>
        {advice ? <Text style={styles.text}>{tr(advice)}</Text> : null}
        <Primary label={action} onPress={onRetry} />
        <SupportLinks email />
      </ScrollView>
    </DirectionView>
  );
}

function problem(issue: Issue | undefined) {
  switch (issue) {
    case 'another-tab':
      return {
        title: text('Quonda is open in another tab'),
        explanation: text(
          'Close the other Quonda tab or app window, then try again here. One window at a time keeps your changes from overwriting each other.',
        ),
        action: text('Try again'),
      };
    case 'unsupported-browser':
      return {
        title: text('Browser support required'),
        explanation: text(
          'This browser cannot safely coordinate wallet access. Update this browser and open Quonda over HTTPS, or use the native app.',
        ),
        action: text('Try again'),
      };
    case 'no-room':
      return {
        title: text('This device is out of storage'),
        explanation: text(
          'Quonda needs some free space to finish a change that was interrupted. Free up space on this device, then try again.',
        ),
        advice: text('Do not remove Quonda or its data to make room: your wallet is stored there.'),
        action: text('Try again'),
      };
    case 'missing-pages':
      return {
        title: text('Could not show your wallet'),
        explanation: text(
          'Your wallet is safe, but the part of Quonda that shows it did not load. Check your connection and try again. If that does not help, reload this page.',
        ),
        action: text('Try again'),
      };
    case undefined:
      return {
        title: text('Could not open local storage'),
        explanation: text(
          'Quonda could not safely open local storage or finish a previous restore or deletion. Try again to check storage and resume recovery.',
        ),
        advice: text(
          'If this continues, restart your device and reopen Quonda. Keep the app installed so its local recovery files remain available.',
        ),
        action: text('Retry recovery'),
      };
  }
}

const useStyles = createThemedStyles((colors, _outline, sidePadding) =>
  StyleSheet.create({
    screen: { flex: 1, backgroundColor: colors.background },
    page: {
      flexGrow: 1,
      justifyContent: 'center',
      width: '100%',
      maxWidth: layout.recoveryWidth,
      alignSelf: 'center',
      paddingVertical: space.xxl,
      gap: space.md,
      ...sidePadding,
    },
    badge: {
      width: 64,
      height: 64,
      borderRadius: radius.round,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors.brandSoft,
    },
    title: { color: colors.ink, ...type.display },
    text: { color: colors.inkSoft, ...type.body },
  }),
);
