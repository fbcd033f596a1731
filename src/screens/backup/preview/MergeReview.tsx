import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { ledgerSummary } from '../../../ledger/balances';
import { walletDigits } from '../../../ledger/recordDigits';
import type { Wallet } from '../../../ledger/types';
import type { WalletMergeChoices, WalletMergeConflict } from '../../../ledger/wallet/merge';
import { formatOriginalCurrency } from '../../../localization/formattingStore';
import { text, tr, withBoundSign } from '../../../localization/translate';
import { Button } from '../../../ui/controls/Button';
import { type Version, VersionChoice } from '../../../ui/controls/VersionChoice';
import { ErrorText } from '../../../ui/feedback/ErrorText';
import { heading } from '../../../ui/interaction/heading';
import { space, type } from '../../../ui/layout/tokens';
import { Section } from '../../../ui/pages/Section';
import { createThemedStyles } from '../../../ui/theme/createThemedStyles';
import { choiceFor, type MergeOutcome } from './mergeOutcome';
import { deletionLine, versionLines } from './versionLines';

const SHOWN = 25;
const KINDS = {
  entry: text('Transaction'),
  budget: text('Budget'),
  recurring_rule: text('Recurring schedule'),
} as const;

interface MergeReviewProps {
  readonly local: Wallet;
  readonly imported: Wallet;
  readonly outcome: MergeOutcome;
  readonly choices: WalletMergeChoices;
  readonly onChange: (choices: WalletMergeChoices) => void;
  readonly busy: boolean;
}

/** Lets a person decide every difference between a wallet and its backup, and says what comes of it. */
export function MergeReview(props: MergeReviewProps) {
  const { local, imported, outcome, choices, onChange, busy } = props;
  const { conflicts, decided, refused, merged, error } = outcome;
  const styles = useStyles();
  const [limit, setLimit] = useState(SHOWN);
  const progress =
    conflicts.length > 0
      ? tr('Reviewed {done} of {count}', undefined, { done: decided, count: conflicts.length })
      : tr('No conflicting records. New entries will be added; identical entries stay unchanged.');
  const choose = ({ id, fingerprint }: WalletMergeConflict, side: 'local' | 'imported') =>
    onChange(new Map(choices).set(id, { side, fingerprint }));
  return (
    <Section title={tr('Review merge')} note={progress}>
      {conflicts.slice(0, limit).map((conflict) => (
        <View key={conflict.id} style={styles.conflict}>
          <Text {...heading(3)} style={styles.kind}>
            {tr(KINDS[conflict.kind])}
          </Text>
          <VersionChoice
            label={tr(KINDS[conflict.kind])}
            versions={versionsOf(conflict, local, imported, choiceFor(conflict, choices))}
            value={choiceFor(conflict, choices)}
            onChange={(side) => choose(conflict, side)}
            disabled={busy}
          />
          <ErrorText message={refused.get(conflict.id) ?? ''} />
        </View>
      ))}
      {conflicts.length > limit ? (
        <Button
          kind="outlined"
          label={text('Load more conflicts')}
          disabled={busy}
          onPress={() => setLimit(limit + SHOWN)}
        />
      ) : null}
      <ErrorText message={error} />
      {merged ? (
        <View>
          <Text style={styles.result}>
            {`${tr('Recorded balance after merge:')} ${balanceOf(merged.wallet, merged.balance)}`}
          </Text>
          <Text style={styles.note}>
            {`${tr('Current balance:')} ${balanceOf(local, ledgerSummary(local).balance)}. ${tr('Planned entries remain separate.')}`}
          </Text>
        </View>
      ) : null}
    </Section>
  );
}

function balanceOf(wallet: Wallet, balance: number): string {
  return withBoundSign(formatOriginalCurrency(balance, wallet.settings.baseCurrency, walletDigits(wallet)));
}

function versionsOf(
  conflict: WalletMergeConflict,
  local: Wallet,
  imported: Wallet,
  chosen: 'local' | 'imported' | undefined,
): readonly Version<'local' | 'imported'>[] {
  const version = (side: 'local' | 'imported', wallet: Wallet, words: readonly [string, string, string]) => {
    const deletion = deletionLine(conflict[side]);
    const other = conflict[side === 'local' ? 'imported' : 'local'];
    const [source, choose, isChosen] = words;
    return {
      value: side,
      source: tr(source),
      label: tr(chosen === side ? isChosen : choose),
      lines: versionLines(conflict[side], other, wallet),
      ...(deletion && { deletion }),
    };
  };
  return [
    version('local', local, [
      text('On this device'),
      text('Choose this device’s version'),
      text('Selected: this device’s version'),
    ]),
    version('imported', imported, [
      text('In the backup'),
      text('Choose the backup’s version'),
      text('Selected: the backup’s version'),
    ]),
  ];
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    conflict: { gap: space.sm },
    kind: { color: colors.ink, ...type.label },
    result: { color: colors.ink, ...type.heading },
    note: { color: colors.muted, ...type.caption },
  }),
);
