/*
 * Fills the entry frame with the two ways to begin, creating a wallet or restoring one, and two
 * short notes below them. It holds no state; both presses go straight to the parent.
 */
import { StyleSheet, Text, View } from 'react-native';
import { tr } from '../../localization/translate';
import { type } from '../../ui/layout/tokens';
import { createThemedStyles } from '../../ui/theme/createThemedStyles';
import { Primary, Secondary } from './GateButtons';
import { VaultEntryPage } from './VaultEntryPage';

interface WelcomePageProps {
  readonly onCreateWallet: () => void;
  readonly onRestore: () => void;
}

/** What a device without a vault shows. */
export function WelcomePage({ onCreateWallet, onRestore }: WelcomePageProps) {
  const styles = useStyles();
  // No title or children are passed, so the frame adds no heading of the page's own and its
  // tagline serves as one.
  return (
    <VaultEntryPage
      welcome
      actions={
        <>
          <Primary label={tr('Create a new wallet')} icon="wallet-outline" onPress={onCreateWallet} />
          <Secondary label={tr('Restore my wallet')} icon="arrow-undo-outline" onPress={onRestore} />
          <View>
            <Text style={styles.note}>{tr('No account required.')}</Text>
            <Text style={styles.note}>{tr('Protected on this device')}</Text>
          </View>
        </>
      }
    />
  );
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({ note: { color: colors.muted, ...type.caption, textAlign: 'center' } }),
);
