import { StyleSheet, Text, View } from 'react-native';
import { walletDigits } from '../../../ledger/recordDigits';
import { formatUiDate } from '../../../localization/formatDates';
import { formatOriginalCurrency } from '../../../localization/formattingStore';
import { tr } from '../../../localization/translate';
import { type } from '../../../ui/layout/tokens';
import { createThemedStyles } from '../../../ui/theme/createThemedStyles';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';
import { rateEquation } from '../../rates/rateEquation';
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
  return (
    <View aria-live="polite" style={styles.result}>
      <Text style={styles.amount}>{formatOriginalCurrency(amount, baseCurrency, walletDigits(context.wallet))}</Text>
      <Text style={shared.muted}>
        {rateEquation(entryCurrency(draft, context), baseCurrency, rateText, { approximate })}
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
