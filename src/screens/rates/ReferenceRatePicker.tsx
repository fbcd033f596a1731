import { useRef } from 'react';
import { type HostInstance, StyleSheet, Text, View } from 'react-native';
import { MONTHLY_RATE_PROVIDER, providerForPair, supportsReferencePair } from '../../ledger/rates/referenceQuotes';
import type { DateKey, ReferenceQuote } from '../../ledger/types';
import { text, tr } from '../../localization/translate';
import { Button } from '../../ui/controls/Button';
import { Disclosure } from '../../ui/controls/Disclosure';
import { useToday } from '../../ui/dates/useToday';
import { ErrorText } from '../../ui/feedback/ErrorText';
import { moveAccessibilityFocus } from '../../ui/interaction/moveAccessibilityFocus';
import { layout, space } from '../../ui/layout/tokens';
import { useStayInView } from '../../ui/layout/useStayInView';
import { useSharedStyles } from '../../ui/theme/useSharedStyles';
import { RateQuoteDetails } from './RateQuoteDetails';
import { type QuoteRetrieval, useRateLookup } from './useRateLookup';

interface ReferenceRatePickerProps {
  readonly from: string;
  readonly to: string;
  readonly date: DateKey;
  readonly disabled?: boolean;
  /** The estimate that is in use. */
  readonly applied?: ReferenceQuote | undefined;
  readonly onApply: (quote: ReferenceQuote, retrieval: QuoteRetrieval) => void;
}

/** Offers a public estimate of an exchange rate. Nobody is asked before the person has read who that is. */
export function ReferenceRatePicker(props: ReferenceRatePickerProps) {
  const { from, to, date, applied } = props;
  const shared = useSharedStyles();
  const today = useToday();
  const unavailable = !supportsReferencePair(from, to)
    ? tr('No estimate for this pair. Enter the wallet amount or rate.')
    : date > today && tr('For a future payment, enter an estimated amount or rate.');
  return (
    <View>
      {applied ? (
        <View style={styles.applied}>
          <RateQuoteDetails quote={applied} showEquation={false} />
        </View>
      ) : null}
      {unavailable ? (
        <Text style={[shared.muted, styles.inset]}>{unavailable}</Text>
      ) : (
        // A new one for another rate, which ends the lookup of the old one.
        <Lookup key={`${from} ${to} ${date}`} {...props} />
      )}
    </View>
  );
}

function Lookup({ from, to, date, disabled = false, onApply }: ReferenceRatePickerProps) {
  const shared = useSharedStyles();
  const loadButton = useRef<HostInstance>(null);
  const { state, load, cancel } = useRateLookup({ from, to, date });
  const panel = useStayInView(state.phase === 'found' || state.phase === 'failed');
  return (
    <Disclosure icon="search-outline" label={tr('Find an estimate')} disabled={disabled}>
      {(close) => (
        <View ref={panel} style={[styles.inset, styles.panel]}>
          <Text style={shared.muted}>
            {tr('Frankfurter receives the currencies, date and your IP address. Your wallet contents are not sent.')}
          </Text>
          {providerForPair(from, to) === MONTHLY_RATE_PROVIDER ? (
            <Text style={shared.muted}>{tr('Monthly accounting estimate, not a daily market rate.')}</Text>
          ) : null}
          <Button
            kind="outlined"
            label={text('Load dated estimate')}
            busy={state.phase === 'busy'}
            busyLabel={text('Loading estimate…')}
            disabled={disabled}
            focusRef={loadButton}
            onPress={load}
          />
          {state.phase === 'busy' ? (
            <Button
              kind="outlined"
              label={text('Cancel lookup')}
              onPress={() => {
                cancel();
                moveAccessibilityFocus(loadButton.current);
              }}
            />
          ) : null}
          {state.phase === 'found' ? (
            <>
              <RateQuoteDetails quote={state.quote} />
              <Button
                kind="outlined"
                label={text('Use this estimate')}
                disabled={disabled}
                onPress={() => {
                  onApply(state.quote, state.retrieval);
                  cancel();
                  close();
                }}
              />
            </>
          ) : null}
          {state.phase === 'failed' ? <ErrorText message={state.message} /> : null}
        </View>
      )}
    </Disclosure>
  );
}

const styles = StyleSheet.create({
  applied: { paddingHorizontal: layout.cardInset },
  inset: { paddingHorizontal: layout.cardInset, paddingBottom: layout.cardInset },
  panel: { gap: space.md },
});
