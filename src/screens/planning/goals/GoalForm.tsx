import { useState } from 'react';
import { View } from 'react-native';
import { nameIssue } from '../../../ledger/names';
import type { SavingsGoal } from '../../../ledger/types';
import { currentFormattingLocale } from '../../../localization/formattingStore';
import { text, tr } from '../../../localization/translate';
import { TextField } from '../../../ui/controls/TextField';
import { normalizeEntryNumber } from '../../../ui/inputs/normalizeEntryNumber';
import { typedAmount } from '../../../ui/inputs/typedAmount';
import { WalletAmountField } from '../../../ui/inputs/WalletAmountField';
import { browserEnter } from '../../../ui/interaction/browserEnter';
import { AccessibleModal } from '../../../ui/pages/AccessibleModal';
import { Editor } from '../../../ui/pages/Editor';
import { useSaving } from '../../../ui/pages/useSaving';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';
import type { GoalsProps } from './goalsProps';

interface GoalFormProps extends GoalsProps {
  /** Absent for a new goal. */
  readonly goal: SavingsGoal | undefined;
}

/** Names a goal and says how much it takes. */
export function GoalForm({ wallet, goal, onAction, onClose }: GoalFormProps) {
  const shared = useSharedStyles();
  const [locale] = useState(currentFormattingLocale);
  const [name, setName] = useState(goal?.name ?? '');
  const [target, setTarget] = useState(() => (goal ? typedAmount(wallet, goal.targetMinor, locale) : ''));
  const { busy, error, amountFails, correcting, save } = useSaving();
  const { baseCurrency: currency } = wallet.settings;
  const ready = name.trim() !== '' && target.trim() !== '';
  const nameFails = nameIssue(name, 'wallet') !== undefined;

  const submit = async () => {
    if (!ready) return;
    await save(async () => {
      const fields = { name, targetText: normalizeEntryNumber(target, locale) };
      await onAction(
        goal ? { kind: 'edit', goalId: goal.id, revision: goal.revision, ...fields } : { kind: 'create', ...fields },
      );
    }, onClose);
  };
  return (
    <AccessibleModal visible presentationStyle="pageSheet" animationType="slide" onRequestClose={onClose}>
      <Editor
        title={goal ? text('Edit savings goal') : text('Create savings goal')}
        back
        onClose={onClose}
        closeDisabled={busy}
        feedbackKey={error}
        saveAction={{
          label: busy ? text('Saving…') : text('Save savings goal'),
          disabled: busy || !ready,
          onPress: () => void submit(),
        }}
      >
        <View style={shared.form}>
          <TextField
            {...browserEnter(() => void submit())}
            label={tr('Goal name')}
            maxLength={200}
            value={name}
            onChangeText={correcting(setName)}
            invalid={error !== '' && !amountFails && nameFails}
            editable={!busy}
          />
          <WalletAmountField
            {...browserEnter(() => void submit())}
            label={tr('Goal target in {currency}', undefined, { currency })}
            wallet={wallet}
            locale={locale}
            value={target}
            onChangeText={correcting(setTarget)}
            invalid={amountFails}
            editable={!busy}
          />
        </View>
      </Editor>
    </AccessibleModal>
  );
}
