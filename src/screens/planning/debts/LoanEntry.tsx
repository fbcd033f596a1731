/*
 * Lets the draft of a debt point to the entry with which the money was first lent or borrowed.
 * Choosing an entry or unlinking it only sets originEntryId in the draft, so nothing is stored
 * until the form is saved.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { originCandidates } from '../../../ledger/debtCandidates';
import { debtEntryIndex } from '../../../ledger/debts';
import type { Wallet } from '../../../ledger/types';
import { text, tr } from '../../../localization/translate';
import { Row, RowText } from '../../../ui/controls/Row';
import { TextButton } from '../../../ui/controls/TextButton';
import { Section } from '../../../ui/pages/Section';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';
import { entryLine } from './debtTexts';
import { EntryCandidates } from './EntryCandidates';
import type { DebtFormState } from './useDebtForm';

interface LoanEntryProps {
  readonly wallet: Wallet;
  readonly form: DebtFormState;
}

/** The entry with which the money went over. */
export function LoanEntry({ wallet, form: { draft, change, busy } }: LoanEntryProps) {
  const shared = useSharedStyles();
  // Needs no reset when the direction changes, because DebtForm uses the direction as the key and
  // so mounts this component anew.
  const [offset, setOffset] = useState(0);
  const { direction, originEntryId } = draft;
  // Is undefined in two cases: nothing is linked, or the linked entry is not in the wallet's
  // index. The rendering below tells them apart by originEntryId, so a link to a missing entry
  // stays visible and can be removed.
  const chosen = originEntryId === undefined ? undefined : debtEntryIndex(wallet).get(originEntryId);
  // The linked entry has its own row above the candidates, since the page in view need not contain
  // it. Choosing another candidate replaces the link directly, without unlinking first.
  return (
    <Section title={tr('Money lent or borrowed (optional)')} note={tr('The original loan is not a repayment.')}>
      {originEntryId === undefined ? null : (
        <View>
          <View style={shared.card}>
            <Row last icon="checkmark">
              {chosen ? (
                <RowText label={chosen.title} value={entryLine(chosen)} />
              ) : (
                <RowText label={tr('Linked entry is unavailable')} />
              )}
            </Row>
          </View>
          <TextButton
            label={text('Unlink the initial loan entry')}
            disabled={busy}
            onPress={() => change({ originEntryId: undefined })}
          />
        </View>
      )}
      <EntryCandidates
        page={originCandidates(wallet, direction, offset)}
        chosenId={originEntryId}
        disabled={busy}
        onPage={setOffset}
        onChoose={({ id }) => change({ originEntryId: id })}
      />
    </Section>
  );
}
