/*
 * Lists the repayments that are linked to a debt, a limited number at first, each with a button
 * that removes its link. Removing is left to the caller through onUnlink, and the row goes once a
 * shorter list is passed in.
 */
import { View } from 'react-native';
import type { DebtSummary } from '../../../ledger/debts';
import { text, tr } from '../../../localization/translate';
import { Row, RowText } from '../../../ui/controls/Row';
import { TextButton } from '../../../ui/controls/TextButton';
import { useFirstRows } from '../../../ui/lists/useFirstRows';
import { useRowsAtRest } from '../../../ui/lists/useRowsAtRest';
import { Section } from '../../../ui/pages/Section';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';
import { entryLine } from './debtTexts';

interface LinkedRepaymentsProps {
  readonly linked: DebtSummary['linked'];
  readonly disabled: boolean;
  /**
   * Gets the id of the linked entry, which is present even where the entry itself is not.
   */
  readonly onUnlink: (entryId: string) => void;
}

const PAGE = 20;

export function LinkedRepayments({ linked, disabled, onUnlink }: LinkedRepaymentsProps) {
  const shared = useSharedStyles();
  const { shown, showMore } = useFirstRows(linked, PAGE);
  // Depends on the number of links, because removing one moves the rows below it up. A quick
  // second press could then fall on the button of the next repayment, so unlink ignores presses
  // while the rows are not at rest.
  const areAtRest = useRowsAtRest(linked.length);
  const unlink = (id: string) => {
    if (areAtRest()) onUnlink(id);
  };
  // A link needs both an entry and its available flag to show a title and an amount. Any other
  // link keeps a row with its button, as there would be no other way here to remove it.
  return (
    <Section title={tr('Linked repayments')}>
      <View style={shared.card}>
        {shown.map(({ id, entry, available }, position) => (
          <Row key={id} last={position === shown.length - 1}>
            {entry && available ? (
              <RowText label={entry.title} value={entryLine(entry)} />
            ) : (
              <RowText label={tr('Linked entry is unavailable')} />
            )}
            <TextButton quiet label={text('Remove repayment link')} disabled={disabled} onPress={() => unlink(id)} />
          </Row>
        ))}
      </View>
      {showMore ? <TextButton label={text('Show more entries')} disabled={disabled} onPress={showMore} /> : null}
    </Section>
  );
}
