/*
 * Takes an amount and sets it aside for a goal or releases it again, and offers to undo the latest
 * change. Both buttons lead to allocate, which sends the text in normalized form and empties the
 * field after a success. The saving state belongs to GoalDetail, which shows the error and
 * disables its own rows while a change is running.
 */
import { type ComponentRef, useRef, useState } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';
import type { SavingsGoal } from '../../../ledger/types';
import { currentFormattingLocale } from '../../../localization/formattingStore';
import { text, tr } from '../../../localization/translate';
import { Button } from '../../../ui/controls/Button';
import { TextButton } from '../../../ui/controls/TextButton';
import { normalizeEntryNumber } from '../../../ui/inputs/normalizeEntryNumber';
import { WalletAmountField } from '../../../ui/inputs/WalletAmountField';
import { browserEnter } from '../../../ui/interaction/browserEnter';
import { space } from '../../../ui/layout/tokens';
import type { Saving } from '../../../ui/pages/useSaving';
import type { GoalsProps } from './goalsProps';

interface GoalAllocationProps extends Pick<GoalsProps, 'wallet' | 'onAction'> {
  readonly goal: SavingsGoal;
  readonly saving: Saving;
}

/** Sets money aside for a goal, or makes it available again. */
export function GoalAllocation({ wallet, goal, saving, onAction }: GoalAllocationProps) {
  const { busy, amountFails, correcting, save } = saving;
  // Read once, so that a change of format while the sheet is open does not alter how the typed
  // text is understood.
  const [locale] = useState(currentFormattingLocale);
  const [amount, setAmount] = useState('');
  const field = useRef<ComponentRef<typeof TextInput>>(null);
  const { baseCurrency: currency } = wallet.settings;
  const mark = { goalId: goal.id, revision: goal.revision };
  // The latest change stands at the end of the list; GoalHistory reverses the same list to show it
  // first.
  const last = goal.contributions.at(-1);

  // The direction lies in the release flag and not in a sign: for 50 set aside and 50 released,
  // the same text is sent, with false or true.
  const allocate = async (release: boolean) => {
    // No error: a second press after the first has succeeded must not look like a failure.
    if (amount.trim() === '') return field.current?.focus();
    // The number is normalized inside the async callback, so that an error thrown there would
    // reach save as a rejection, just like one from onAction.
    const saved = await save(async () =>
      onAction({ kind: 'allocate', ...mark, amountText: normalizeEntryNumber(amount, locale), release }),
    );
    // After a failure the text stays, so that it can be corrected and sent again.
    if (saved) setAmount('');
  };
  // Undo is offered only if the latest change is not an undo itself. After an allocation of 150
  // the button is there; once that is undone, the last contribution has reverses set and the
  // button goes. The amount is not marked as invalid while the field is empty, as there is nothing
  // in it to correct.
  return (
    <View style={styles.allocation}>
      <WalletAmountField
        ref={field}
        {...browserEnter(() => void allocate(false))}
        label={tr('Allocation amount in {currency}', undefined, { currency })}
        wallet={wallet}
        locale={locale}
        value={amount}
        onChangeText={correcting(setAmount)}
        invalid={amountFails && amount.trim() !== ''}
        editable={!busy}
      />
      <Button
        label={text('Allocate existing funds')}
        busy={busy}
        busyLabel={text('Saving…')}
        onPress={() => void allocate(false)}
      />
      <Button
        kind="outlined"
        label={text('Release allocated funds')}
        disabled={busy}
        onPress={() => void allocate(true)}
      />
      {last && last.reverses === undefined ? (
        <TextButton
          label={text('Undo latest allocation change')}
          disabled={busy}
          onPress={() => void save(() => onAction({ kind: 'undo', ...mark, contributionId: last.id }))}
          style={styles.undo}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({ allocation: { gap: space.md }, undo: { alignItems: 'center' } });
