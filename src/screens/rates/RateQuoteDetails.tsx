import { Linking, Pressable, StyleSheet, Text, View } from 'react-native';
import { ECB_DATA_URL, MONTHLY_RATE_PROVIDER, MONTHLY_RATE_URL } from '../../ledger/rates/referenceQuotes';
import type { ReferenceQuote } from '../../ledger/types';
import { formatUiDate } from '../../localization/formatDates';
import { text, tr } from '../../localization/translate';
import { HelpInfo } from '../../ui/feedback/HelpInfo';
import { pressedDim } from '../../ui/interaction/pressedDim';
import { layout, space, type } from '../../ui/layout/tokens';
import { createThemedStyles } from '../../ui/theme/createThemedStyles';
import { useSharedStyles } from '../../ui/theme/useSharedStyles';
import { rateEquation } from './rateEquation';

const DAILY = {
  name: text('ECB: free reference estimate'),
  explanation: text(
    'ECB data is available free, through Frankfurter. Quonda calculates and rounds this estimate from euro reference rates.',
  ),
  link: text('View the ECB source'),
  address: ECB_DATA_URL,
};
const MONTHLY = {
  name: text('InforEuro: free monthly accounting estimate'),
  explanation: text(
    'European Commission InforEuro monthly accounting rate, available free through Frankfurter. Quonda calculates and rounds this estimate; it is not a daily market rate.',
  ),
  link: text('View the monthly InforEuro source'),
  address: MONTHLY_RATE_URL,
};

interface RateQuoteDetailsProps {
  readonly quote: ReferenceQuote;
  readonly showEquation?: boolean;
}

/** Where an estimate comes from, and what it is good for. */
export function RateQuoteDetails({ quote, showEquation = true }: RateQuoteDetailsProps) {
  const shared = useSharedStyles();
  const styles = useStyles();
  const { provider, effectiveDate, requestedDate, from, to, rateText } = quote;
  const source = provider === MONTHLY_RATE_PROVIDER ? MONTHLY : DAILY;
  return (
    <View style={styles.details}>
      <Text style={styles.title}>
        {tr('Reference estimate dated {date}', undefined, { date: formatUiDate(effectiveDate) })}
      </Text>
      {showEquation ? (
        <Text selectable style={styles.equation}>
          {rateEquation(from, to, rateText)}
        </Text>
      ) : null}
      <Text style={shared.muted}>{tr(source.name)}</Text>
      <Text style={shared.muted}>{tr('Not a bank quote. Use your actual amount when known.')}</Text>
      {source === DAILY && effectiveDate !== requestedDate ? (
        <Text style={shared.muted}>{tr('Earlier publication; no estimate for the requested date.')}</Text>
      ) : null}
      <View style={styles.more}>
        <HelpInfo title={text('Estimate details')} text={source.explanation} />
        <Pressable
          role="link"
          onPress={() => void Linking.openURL(source.address).catch(() => undefined)}
          style={(state) => [styles.link, pressedDim(state)]}
        >
          <Text style={styles.linkLabel}>{tr(source.link)}</Text>
        </Pressable>
      </View>
    </View>
  );
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    details: { gap: 2 },
    title: { color: colors.ink, ...type.strong },
    equation: { color: colors.ink, fontVariant: ['tabular-nums'], ...type.text },
    more: { flexDirection: 'row', flexWrap: 'wrap', columnGap: space.lg },
    link: { maxWidth: '100%', minHeight: layout.controlHeight, justifyContent: 'center' },
    linkLabel: { color: colors.brand, ...type.strong },
  }),
);
