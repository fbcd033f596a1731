import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { VaultSnapshot, Wallet } from '../../../ledger/types';
import type { WalletMergeChoices } from '../../../ledger/wallet/merge';
import { text, tr } from '../../../localization/translate';
import { Button } from '../../../ui/controls/Button';
import { ChoiceGroup } from '../../../ui/controls/ChoiceGroup';
import { ErrorText } from '../../../ui/feedback/ErrorText';
import { RiskNotice } from '../../../ui/feedback/RiskNotice';
import { space } from '../../../ui/layout/tokens';
import { Section } from '../../../ui/pages/Section';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';
import { backupWallets } from './BackupSummary';
import type { ImportPreviewModalProps, RestoreScope } from './importPreviewProps';
import { MergeReview } from './MergeReview';
import { type MergeOutcome, mergeOutcome } from './mergeOutcome';
import { replacementOutcome } from './replacementOutcome';

type ImportAction = 'copy' | 'merge' | 'replace';

interface ImportActionsProps extends Omit<ImportPreviewModalProps, 'visible' | 'snapshot' | 'onCancel'> {
  readonly snapshot: VaultSnapshot;
  /** The backup's main wallet, in today's form. */
  readonly imported: Wallet;
}

/** The choice of what becomes of a backup, with what each way asks for. */
export function ImportActions(props: ImportActionsProps) {
  const { onImportAsNew, onMerge, busy, error } = props;
  const chooses = Boolean(onImportAsNew || onMerge);
  const [chosen, setChosen] = useState<ImportAction>();
  const [choices, setChoices] = useState<WalletMergeChoices>(new Map()); // a look at another way costs none of them
  const action = chooses ? chosen : 'replace';
  return (
    <View style={styles.actions}>
      {chooses ? (
        <Section title={tr('Choose what to do')}>
          <ChoiceGroup
            label={tr('Choose what to do')}
            options={actionOptions(props)}
            value={chosen}
            onChange={setChosen}
            disabled={busy}
          />
        </Section>
      ) : (
        <GateExplanation scope={props.restoreScope} />
      )}
      <ErrorText message={error} advice={text('Retry this action or cancel to close the preview.')} />
      {action === 'merge' ? <MergeAction {...props} choices={choices} onChoices={setChoices} /> : null}
      {action === 'copy' ? <CopyAction {...props} /> : null}
      {action === 'replace' ? <ReplaceAction {...props} /> : null}
    </View>
  );
}

function actionOptions({ onImportAsNew, onMerge, vault, targetWallet, imported, restoreScope }: ImportActionsProps) {
  const other = targetWallet && targetWallet !== vault?.wallet;
  return [
    ...(onImportAsNew
      ? [
          {
            value: 'copy' as const,
            label: tr('Add separate wallets'),
            description: tr('Your current wallets stay as they are.'),
          },
        ]
      : []),
    ...(onMerge
      ? [
          {
            value: 'merge' as const,
            label: other
              ? tr('Merge with {wallet}', undefined, { wallet: named(targetWallet) })
              : tr('Merge with this wallet'),
            description: tr('Adds its entries and keeps this wallet’s settings. You choose when entries differ.'),
          },
        ]
      : []),
    {
      value: 'replace' as const,
      label: replaceLabel({ vault, targetWallet, restoreScope }),
      ...(targetWallet && {
        description: tr('Replaces “{current}” with “{imported}”. Your passphrase stays the same.', undefined, {
          current: named(targetWallet),
          imported: named(imported),
        }),
      }),
    },
  ];
}

const named = ({ settings }: Wallet) => ({ kind: 'user', value: settings.walletName }) as const;

type ReplacedWallet = Pick<ImportActionsProps, 'vault' | 'targetWallet' | 'restoreScope'>;

function replaceLabel({ vault, targetWallet, restoreScope }: ReplacedWallet): string {
  if (!targetWallet || targetWallet === vault?.wallet) return tr(REPLACE_LABELS[restoreScope]);
  return tr('Replace {wallet}', undefined, { wallet: named(targetWallet) });
}

const REPLACE_LABELS: Readonly<Record<RestoreScope, string>> = {
  wallet: text('Replace current wallet'),
  vault: text('Replace all local wallets'),
  new: text('Restore backup'),
};

function GateExplanation({ scope }: { readonly scope: RestoreScope }) {
  const shared = useSharedStyles();
  const sentences =
    scope === 'vault'
      ? [
          tr('Removes every wallet on this device. Afterwards, use this backup’s passphrase.'),
          tr('To keep existing wallets, cancel and unlock first. Then import this backup as separate wallets.'),
        ]
      : [tr('Afterwards, use this backup’s passphrase.')];
  return <Text style={shared.explanation}>{sentences.join(' ')}</Text>;
}

interface MergeActionProps extends ImportActionsProps {
  readonly choices: WalletMergeChoices;
  readonly onChoices: (choices: WalletMergeChoices) => void;
}

function MergeAction({ vault, targetWallet, imported, busy, onMerge, ...review }: MergeActionProps) {
  const shared = useSharedStyles();
  /** What is being merged: the wallet changes before the page goes, and to compare it again would take as long. */
  const [merging, setMerging] = useState<MergeOutcome>();
  const { choices, onChoices } = review;
  if (!vault || !targetWallet || !onMerge) return null;
  const outcome = (busy && merging) || mergeOutcome(vault, imported, choices);
  if (outcome.error && outcome.conflicts.length === 0) return <ErrorText message={outcome.error} />;
  const open = outcome.decided < outcome.conflicts.length;
  const mergeLabel =
    targetWallet === vault.wallet
      ? text('Merge entries into current wallet')
      : tr('Merge entries into {wallet}', undefined, { wallet: named(targetWallet) });
  return (
    <>
      {imported.settings.savingsGoals?.length ? (
        <Text style={shared.explanation}>{tr('Savings goals from the backup are not merged.')}</Text>
      ) : null}
      {imported.settings.debts?.length ? (
        <Text style={shared.explanation}>{tr('Debts from the backup are not merged.')}</Text>
      ) : null}
      {outcome.partsTransfers ? <OneSidedTransfers /> : null}
      <MergeReview
        local={targetWallet}
        imported={imported}
        outcome={outcome}
        choices={choices}
        onChange={onChoices}
        busy={busy}
      />
      <Button
        label={open ? text('Choose a version for each difference') : mergeLabel}
        disabled={open || outcome.error !== ''}
        busy={busy}
        busyLabel={text('Importing…')}
        onPress={() => {
          setMerging(outcome);
          onMerge(choices);
        }}
      />
    </>
  );
}

function OneSidedTransfers() {
  const shared = useSharedStyles();
  return (
    <Text style={shared.explanation}>
      {tr('If a transfer is taken from the backup, the other wallet keeps its own version.')}
    </Text>
  );
}

function CopyAction({ snapshot, busy, onImportAsNew }: ImportActionsProps) {
  const count = backupWallets(snapshot).length;
  const label =
    count === 1 ? tr('Add as a separate wallet') : tr('Add all {count} as separate wallets', undefined, { count });
  if (!onImportAsNew) return null;
  return <Button label={label} busy={busy} busyLabel={text('Importing…')} onPress={onImportAsNew} />;
}

/** Where something would be lost, the first press asks. */
function ReplaceAction({ busy, onReplace, imported, ...place }: ImportActionsProps) {
  const { restoreScope, vault } = place;
  const [outcome] = useState(() => vault && replacementOutcome(vault, imported)); // as the wallets are when this is chosen
  const [confirming, setConfirming] = useState(false);
  const label = replaceLabel(place);
  const work = { busy, busyLabel: text('Importing…') };
  if (outcome?.error) return <ErrorText message={outcome.error} />;
  if (restoreScope === 'new') return <Button {...work} label={label} onPress={onReplace} />;
  const question = restoreScope === 'wallet' ? text('Replace this wallet?') : text('Replace all local wallets?');
  return (
    <>
      {outcome?.partsTransfers ? <OneSidedTransfers /> : null}
      {confirming ? (
        <Section title={tr(question)}>
          <RiskNotice
            message={text('This can’t be undone. Save a backup first if you might need your current data.')}
          />
          <Button {...work} kind="delete" label={label} onPress={onReplace} />
        </Section>
      ) : (
        <Button {...work} kind="destructive" label={text('Review replacement')} onPress={() => setConfirming(true)} />
      )}
    </>
  );
}

const styles = StyleSheet.create({ actions: { gap: space.section } });
