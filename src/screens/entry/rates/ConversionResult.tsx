import { StyleSheet, Text, View } from 'react-native';
import { walletDigits } from '../../../ledger/precision';
import { formatUiDate, formatUiDecimal, formatUiNumber } from '../../../localization/formatDates';
import { formatOriginalCurrency } from '../../../localization/formattingStore';
import { tr } from '../../../localization/translate';
import { useSharedStyles } from '../../../ui/controls/useSharedStyles';
import { type } from '../../../ui/layout/tokens';
import { createThemedStyles } from '../../../ui/theme/createThemedStyles';
import { entryCurrency } from '../draft/draftMeaning';
import type { EntryConversion } from '../draft/entryConversion';
import { rateSource } from '../draft/rateSource';
import type { EntryForm } from '../useEntryForm';

interface ConversionResultProps {
  readonly form: EntryForm;
  readonly conversion: EntryConversion;
}

/** What leaves the wallet, at which rate, and where that comes from. Read aloud as it changes. */
export function ConversionResult({ form, conversion }: ConversionResultProps) {
  const { draft, context } = form;
  const { amount, rateText, approximate } = conversion;
  const shared = useSharedStyles();
  const styles = useStyles();
  const { baseCurrency } = context.wallet.settings;
  const equation = {
    one: formatUiNumber(1),
    from: entryCurrency(draft, context),
    rate: formatUiDecimal(rateText),
    to: baseCurrency,
  };
  return (
    <View aria-live="polite" style={styles.result}>
      <Text style={styles.amount}>{formatOriginalCurrency(amount, baseCurrency, walletDigits(context.wallet))}</Text>
      <Text style={shared.muted}>
        {approximate
          ? tr('{one} {from} ≈ {rate} {to}', undefined, equation)
          : tr('{one} {from} = {rate} {to}', undefined, equation)}
      </Text>
      <Text style={shared.muted}>{tr(rateSource(draft, conversion))}</Text>
      {draft.candidateOrigin && draft.quoteRetrieval === 'last-used' ? (
        <Text style={shared.muted}>{formatUiDate(draft.candidateOrigin.confirmedAt)}</Text>
      ) : null}
    </View>
  );
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    result: { gap: 2 },
    amount: { color: colors.ink, fontVariant: ['tabular-nums'], ...type.heading },
  }),
);
