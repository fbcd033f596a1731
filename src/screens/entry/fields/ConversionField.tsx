import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { walletDigits } from '../../../ledger/recordDigits';
import { formatUiDate } from '../../../localization/formatDates';
import { text, tr } from '../../../localization/translate';
import { Button } from '../../../ui/controls/Button';
import { ChoiceGroup } from '../../../ui/controls/ChoiceGroup';
import { Row, RowText } from '../../../ui/controls/Row';
import { amountPlaceholder, ratePlaceholder } from '../../../ui/inputs/amountPlaceholder';
import { heading } from '../../../ui/interaction/heading';
import { layout, space, type } from '../../../ui/layout/tokens';
import { useContentLayout } from '../../../ui/layout/useContentLayout';
import { createThemedStyles } from '../../../ui/theme/createThemedStyles';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';
import { RateChoice } from '../../rates/RateChoice';
import { ReferenceRatePicker } from '../../rates/ReferenceRatePicker';
import { rateEquation } from '../../rates/rateEquation';
import {
  applyReferenceRate,
  changeRate,
  changeWalletAmount,
  editConversion,
  offeredRate,
  reviewRateReuse,
  switchConversion,
  takePreviousRate,
} from '../draft/conversionChanges';
import { entryCurrency } from '../draft/draftMeaning';
import { entryConversion } from '../draft/entryConversion';
import type { EntryForm } from '../useEntryForm';
import { ConversionResult } from './ConversionResult';
import { NumberField } from './NumberField';

/** Below this width, at the usual size of letters, the two ways to enter a conversion stand on two lines. */
const ONE_LINE = 480;

/** How a foreign amount becomes one of the wallet's currency. */
export function ConversionField({ form }: { readonly form: EntryForm }) {
  const { draft, context, saving, change } = form;
  const shared = useSharedStyles();
  const styles = useStyles();
  const currency = entryCurrency(draft, context);
  const { conversion } = entryConversion(draft, context);
  return (
    <View style={shared.card}>
      <View style={styles.entry}>
        <Text {...heading(2)} style={styles.title}>
          {tr('Conversion')}
        </Text>
        <InputChoice form={form} />
        {draft.conversionInput === 'amount' ? <WalletAmount form={form} /> : <Rate form={form} currency={currency} />}
        {conversion && conversion.amount > 0 ? <ConversionResult form={form} conversion={conversion} /> : null}
      </View>
      <PreviousRate form={form} />
      <ReferenceRatePicker
        from={currency}
        to={context.wallet.settings.baseCurrency}
        date={draft.date}
        disabled={saving}
        applied={draft.rateQuote}
        onApply={(quote, retrieval) => change(applyReferenceRate(quote, retrieval))}
      />
      {conversion ? (
        <RateChoice
          key={`${currency} ${draft.date}`}
          wallet={context.wallet}
          from={currency}
          date={draft.date}
          text={conversion.rateText}
          quote={draft.rateQuote}
          quoteRetrieval={draft.quoteRetrieval}
          candidateOrigin={draft.candidateOrigin}
          review={draft.ratePolicyReview}
          disabled={saving}
          onEdit={() => change(reviewRateReuse(undefined))}
          onConfirm={(_, review) => change(reviewRateReuse(review))}
        />
      ) : null}
    </View>
  );
}

function InputChoice({ form }: { readonly form: EntryForm }) {
  const { draft, saving, change } = form;
  const { usableWidth } = useContentLayout();
  const { fontScale } = useWindowDimensions();
  return (
    <ChoiceGroup
      label={tr('Conversion input')}
      options={[
        { value: 'amount', label: tr('Enter wallet amount') },
        { value: 'rate', label: tr('Enter exchange rate') },
      ]}
      value={draft.conversionInput}
      onChange={(input) => change(switchConversion(input))}
      disabled={saving}
      inRow={Math.min(usableWidth, layout.formWidth) / fontScale >= ONE_LINE}
    />
  );
}

function WalletAmount({ form }: { readonly form: EntryForm }) {
  const { draft, context, change } = form;
  const { baseCurrency } = context.wallet.settings;
  const decimals = walletDigits(context.wallet);
  return (
    <NumberField
      form={form}
      field="conversion"
      label={tr('Wallet amount ({currency})', undefined, { currency: baseCurrency })}
      decimals={decimals}
      placeholder={amountPlaceholder(baseCurrency, context.locale, decimals)}
      value={draft.walletAmountText}
      onChangeText={(amount) => change(changeWalletAmount(amount))}
    />
  );
}

function Rate({ form, currency }: { readonly form: EntryForm; readonly currency: string }) {
  const { draft, context, saving, change } = form;
  const styles = useStyles();
  const held = draft.heldRateUse !== undefined;
  return (
    <View style={styles.rate}>
      <View style={styles.share}>
        <NumberField
          form={form}
          field="conversion"
          label={rateEquation(currency, context.wallet.settings.baseCurrency)}
          accessibilityLabel={tr('Exchange rate')}
          placeholder={ratePlaceholder(context.locale)}
          value={draft.rateText}
          onChangeText={(rate) => change(changeRate(rate))}
          editable={!held}
        />
      </View>
      {held ? (
        <Button kind="outlined" label={text('Change')} disabled={saving} onPress={() => change(editConversion())} />
      ) : null}
    </View>
  );
}

function PreviousRate({ form }: { readonly form: EntryForm }) {
  const { draft, saving, change } = form;
  const offered = offeredRate(draft);
  if (!offered) return null;
  return (
    <Row icon="time-outline" last disabled={saving} onPress={() => change(takePreviousRate())}>
      <RowText label={tr('Use previous rate')} value={formatUiDate(offered.confirmedAt)} />
    </Row>
  );
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    entry: { padding: layout.cardInset, gap: space.md },
    rate: { flexDirection: 'row', alignItems: 'flex-end', gap: space.sm },
    share: { flex: 1 },
    title: { color: colors.ink, ...type.heading },
  }),
);
