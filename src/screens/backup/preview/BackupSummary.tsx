import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ledgerSummary } from '../../../ledger/balances';
import { walletDigits } from '../../../ledger/recordDigits';
import type { VaultSnapshot, Wallet } from '../../../ledger/types';
import { formatUiNumber } from '../../../localization/formatDates';
import { formatOriginalCurrency } from '../../../localization/formattingStore';
import { text, tr } from '../../../localization/translate';
import { DetailRow } from '../../../ui/controls/DetailRow';
import { TextButton } from '../../../ui/controls/TextButton';
import { StatusLine } from '../../../ui/feedback/StatusLine';
import { layout, space } from '../../../ui/layout/tokens';
import { Section } from '../../../ui/pages/Section';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';

/** Every wallet of a backup. */
export function backupWallets({ wallet, wallets }: VaultSnapshot): readonly Wallet[] {
  return wallets?.length ? wallets : [wallet];
}

/** When a backup was made, and what is in it. */
export function BackupSummary({ snapshot }: { readonly snapshot: VaultSnapshot }) {
  const saved = tr('Saved {date}', undefined, {
    date: { kind: 'date', value: snapshot.savedAt, options: { dateStyle: 'medium', timeStyle: 'short' } },
  });
  return (
    <View style={styles.summary}>
      <StatusLine icon="shield-checkmark-outline" text={tr('Backup authenticated')} notes={[saved]} />
      <Section title={tr('Wallets included')}>
        {backupWallets(snapshot).map((wallet) => (
          <WalletCard key={wallet.settings.walletId} wallet={wallet} />
        ))}
      </Section>
    </View>
  );
}

function WalletCard({ wallet }: { readonly wallet: Wallet }) {
  const shared = useSharedStyles();
  const [open, setOpen] = useState(false);
  const { walletName, baseCurrency, savingsGoals = [] } = wallet.settings;
  const balance = formatOriginalCurrency(ledgerSummary(wallet).balance, baseCurrency, walletDigits(wallet));
  const counts = [
    [text('Transactions'), wallet.transactions],
    [text('Budgets'), wallet.budgets],
    [text('Savings goals'), savingsGoals],
    [text('Recurring schedules'), wallet.recurringEntries],
  ] as const;
  return (
    <View style={shared.card}>
      <DetailRow label={tr('Wallet')} value={walletName} />
      <DetailRow label={tr('Recorded balance')} value={balance} />
      {open ? (
        <>
          <DetailRow label={tr('Main currency')} value={baseCurrency} />
          {counts.map(([label, records]) => (
            <DetailRow key={label} label={tr(label)} value={formatUiNumber(records.length)} />
          ))}
        </>
      ) : null}
      <TextButton
        label={open ? text('Hide wallet details') : text('Show wallet details')}
        onPress={() => setOpen(!open)}
        style={styles.toggle}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  summary: { gap: space.section },
  toggle: { paddingHorizontal: layout.cardInset },
});
