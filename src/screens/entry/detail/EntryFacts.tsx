import { Fragment } from 'react';
import { View } from 'react-native';
import { transactionCategoryType } from '../../../ledger/activity/activity';
import { getCategoryColor } from '../../../ledger/categories/colors';
import { canonicalRate } from '../../../ledger/rates/exactRates';
import { entrySchedule } from '../../../ledger/recurring/entrySchedule';
import type { ReferenceQuote, Transaction, Wallet } from '../../../ledger/types';
import { formatDate, formatOriginalCurrency } from '../../../localization/formattingStore';
import { tr } from '../../../localization/translate';
import { DetailRow, type DetailRowProps } from '../../../ui/controls/DetailRow';
import { Row } from '../../../ui/controls/Row';
import { categoryLabel } from '../../../ui/display/categoryLabel';
import { recurringFrequencyLabel } from '../../../ui/inputs/recurringFrequencyLabel';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';
import { RateQuoteDetails } from '../../rates/RateQuoteDetails';
import { rateEquation } from '../../rates/rateEquation';
import { entryKind } from '../../rows/entryKind';
import { entryNote } from '../../rows/entryWords';

interface EntryFactsProps {
  readonly transaction: Transaction;
  readonly state: Wallet;
  readonly busy: boolean;
  readonly onViewCategory: () => void;
  readonly onViewDate: () => void;
}

/** What is known of an entry, one fact a row. */
export function EntryFacts(props: EntryFactsProps) {
  const shared = useSharedStyles();
  const facts = entryFacts(props);
  return (
    <View style={shared.card}>
      {facts.map(({ quote, ...fact }, position) => {
        const last = position === facts.length - 1;
        return (
          <Fragment key={fact.icon}>
            <DetailRow {...fact} disabled={props.busy} last={last || quote !== undefined} />
            {quote ? (
              <Row last={last}>
                <View style={shared.flex}>
                  <RateQuoteDetails quote={quote} showEquation={false} />
                </View>
              </Row>
            ) : null}
          </Fragment>
        );
      })}
    </View>
  );
}

interface Fact extends DetailRowProps {
  /** The estimate behind it, told below. */
  readonly quote?: ReferenceQuote | undefined;
}

function entryFacts({ transaction, state, onViewCategory, onViewDate }: EntryFactsProps): Fact[] {
  const { category, date } = transaction;
  const note = entryNote(transaction);
  const type = transactionCategoryType(transaction);
  const schedule = entrySchedule(state, transaction);
  const kind = entryKind(transaction);
  const facts: (Fact | false | undefined)[] = [
    {
      icon: 'pricetag-outline',
      label: tr('Category'),
      value: categoryLabel(state, type, category),
      color: getCategoryColor(state, type, category),
      hint: tr('View {category} activity', undefined, { category: { kind: 'user', value: category } }),
      onPress: onViewCategory,
    },
    {
      icon: 'calendar-outline',
      label: tr('Date'),
      value: formatDate(date, { weekday: 'short', month: 'short', day: 'numeric', year: 'numeric' }),
      hint: tr('View this date in Calendar'),
      onPress: onViewDate,
    },
    schedule && {
      icon: 'repeat-outline',
      label: tr('Repeats'),
      value: recurringFrequencyLabel(schedule.frequency, schedule.interval),
    },
    kind.special && { icon: 'swap-vertical-outline', label: tr('Type'), value: tr(kind.label) },
    originalAmountFact(transaction),
    Boolean(note) && { icon: 'document-text-outline', label: tr('Note'), value: note ?? '' },
  ];
  return facts.filter((fact) => fact !== undefined && fact !== false);
}

function originalAmountFact(entry: Transaction): Fact | undefined {
  const { originalCurrency, baseCurrency, originalAmount, originalMinorDigits, rateText, exchangeRate } = entry;
  if (originalCurrency === baseCurrency) return undefined;
  return {
    icon: 'globe-outline',
    label: tr('Original amount'),
    value: formatOriginalCurrency(originalAmount, originalCurrency, originalMinorDigits),
    note: rateEquation(originalCurrency, baseCurrency, rateText ?? canonicalRate(exchangeRate)),
    quote: entry.rateQuote,
  };
}
