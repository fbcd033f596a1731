import { ScrollView, StyleSheet, Text, View } from 'react-native';
import type { Wallet } from '../../../ledger/types';
import { listed, text, tr } from '../../../localization/translate';
import { IconButton } from '../../../ui/controls/IconButton';
import { SettingsRow } from '../../../ui/controls/SettingsRow';
import { ErrorText } from '../../../ui/feedback/ErrorText';
import { heading } from '../../../ui/interaction/heading';
import { readWhenChanged } from '../../../ui/interaction/readAloud';
import { rowLabel } from '../../../ui/interaction/rowLabel';
import { layout, space, type } from '../../../ui/layout/tokens';
import { useSaving } from '../../../ui/pages/useSaving';
import { createThemedStyles } from '../../../ui/theme/createThemedStyles';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';

interface DeadlineReviewProps {
  readonly wallets: readonly Wallet[];
  /** Shows the schedules of a wallet. */
  readonly onOpen: (walletId: string) => Promise<void>;
  readonly onDismiss: () => void;
}

/** Answers a tapped reminder, which does not say whose deadline it is about. */
export function DeadlineReviewPrompt({ wallets, onOpen, onDismiss }: DeadlineReviewProps) {
  const shared = useSharedStyles();
  const styles = useStyles();
  const { busy, error, save } = useSaving();
  const shown = wallets.filter(hasDeadline);
  return (
    <View role="region" aria-label={tr('Review subscription deadlines')} style={[shared.card, styles.panel]}>
      <View style={styles.head}>
        <Text {...heading(2)} style={styles.title}>
          {tr('Review subscription deadlines')}
        </Text>
        <IconButton
          name="close"
          accessibilityLabel={tr('Dismiss deadline review')}
          disabled={busy}
          onPress={onDismiss}
        />
      </View>
      <ScrollView style={styles.scroller} keyboardShouldPersistTaps="handled">
        <Text style={[shared.explanation, styles.text]}>
          {shown.length > 0
            ? tr('Choose a wallet to review its trial and cancellation dates.')
            : tr('No saved trial or cancellation dates remain.')}
        </Text>
        {shown.map(({ settings: { walletId, walletName, baseCurrency } }, position) => (
          <SettingsRow
            key={walletId}
            icon="wallet-outline"
            label={listed(walletName, baseCurrency)}
            accessibilityLabel={rowLabel(tr('Review deadlines in {wallet}', undefined, { wallet: walletName }))}
            last={position === shown.length - 1}
            disabled={busy}
            onPress={() => void save(() => onOpen(walletId))}
          />
        ))}
        {busy ? (
          <Text {...readWhenChanged} style={[shared.muted, styles.text]}>
            {tr('Opening wallet…')}
          </Text>
        ) : null}
        {error ? (
          <ErrorText message={text('Could not open this wallet. Tap it to retry.')} style={styles.text} />
        ) : null}
      </ScrollView>
    </View>
  );
}

function hasDeadline({ recurringEntries }: Wallet): boolean {
  return recurringEntries.some(({ trialEndsOn, cancelBy }) => trialEndsOn !== undefined || cancelBy !== undefined);
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    panel: { width: '100%', maxWidth: 520, maxHeight: '100%', boxShadow: '0 8px 28px #00000033' },
    scroller: { flexGrow: 0 },
    head: { paddingStart: layout.cardInset, flexDirection: 'row', alignItems: 'center' },
    title: { flex: 1, color: colors.ink, ...type.heading },
    text: { paddingHorizontal: layout.cardInset, paddingBottom: space.md },
  }),
);
