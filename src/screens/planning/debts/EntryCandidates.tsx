/*
 * Draws one page of entries as rows to press and reports which entry was chosen or which offset is
 * wanted next. It keeps no state of its own: the caller holds the offset, works out the page from
 * it and passes the new page in. What a choice means is up to the caller too. In DebtDetail it
 * saves a link at once, in LoanEntry it only changes the draft.
 */
import { StyleSheet, Text, View } from 'react-native';
import { CANDIDATES_PER_PAGE, type CandidatePage } from '../../../ledger/debtCandidates';
import type { Transaction } from '../../../ledger/types';
import { text } from '../../../localization/translate';
import { Row, RowText } from '../../../ui/controls/Row';
import { TextButton } from '../../../ui/controls/TextButton';
import { chosenProps } from '../../../ui/interaction/chosenProps';
import { rowLabel } from '../../../ui/interaction/rowLabel';
import { space } from '../../../ui/layout/tokens';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';
import { entryLine } from './debtTexts';

interface EntryCandidatesProps {
  /**
   * Carries its own offset, which the page buttons count from.
   */
  readonly page: CandidatePage;
  /** The one that is chosen already. */
  readonly chosenId?: string | undefined;
  /** Shown where there are none, already translated. */
  readonly none?: string;
  readonly disabled: boolean;
  /** Called with how many to leave out. */
  readonly onPage: (offset: number) => void;
  readonly onChoose: (entry: Transaction) => void;
}

/** Entries to choose one of, a page at a time. */
export function EntryCandidates({ page, chosenId, none, disabled, onPage, onChoose }: EntryCandidatesProps) {
  const shared = useSharedStyles();
  const { entries, offset, hasNext } = page;
  // LoanEntry passes no sentence, so an empty list leaves no trace there, whereas DebtDetail
  // explains what to record first.
  if (entries.length === 0) return none ? <Text style={shared.explanation}>{none}</Text> : null;
  // Offsets count entries and not pages. If a page held 10, the buttons at offset 10 would ask for
  // 0 and 20. There is no way back from offset 0, and hasNext decides about the way forward, since
  // a full page alone does not show whether more follow.
  return (
    <View>
      <View style={shared.card}>
        {entries.map((entry, position) => {
          // Has three values. Where nothing is chosen it is undefined for each row, so the rows
          // are plain buttons and not unselected options. With chosenId "b", the rows "a", "b" and
          // "c" get false, true and false. Both undefined and false show the plus icon.
          const chosen = chosenId === undefined ? undefined : entry.id === chosenId;
          return (
            <Row
              key={entry.id}
              icon={chosen ? 'checkmark' : 'add-circle-outline'}
              selected={chosen}
              {...chosenProps(chosen)}
              aria-label={rowLabel(entry.title, entryLine(entry))}
              last={position === entries.length - 1}
              disabled={disabled}
              onPress={() => onChoose(entry)}
            >
              <RowText label={entry.title} value={entryLine(entry)} selected={chosen} />
            </Row>
          );
        })}
      </View>
      <View style={styles.pages}>
        {offset > 0 ? (
          <TextButton
            label={text('Previous entries')}
            disabled={disabled}
            onPress={() => onPage(offset - CANDIDATES_PER_PAGE)}
          />
        ) : null}
        {hasNext ? (
          <TextButton
            label={text('Next entries')}
            disabled={disabled}
            onPress={() => onPage(offset + CANDIDATES_PER_PAGE)}
          />
        ) : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ pages: { flexDirection: 'row', flexWrap: 'wrap', columnGap: space.section } });
