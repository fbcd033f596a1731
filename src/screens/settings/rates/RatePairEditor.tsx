import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { canonicalRateOf } from '../../../ledger/rates/exactRates';
import { rateReviewDue } from '../../../ledger/rates/savedRates';
import type { RateSettingsAction } from '../../../ledger/requests';
import type { RatePolicy, Wallet } from '../../../ledger/types';
import { formatUiDecimal } from '../../../localization/formatDates';
import { currentFormattingLocale } from '../../../localization/formattingStore';
import { text, tr } from '../../../localization/translate';
import type { RateReminderState } from '../../../reminders/reminderSwitch';
import { Button } from '../../../ui/controls/Button';
import { DateStrip } from '../../../ui/dates/DateStrip';
import { useToday } from '../../../ui/dates/useToday';
import { RiskNotice } from '../../../ui/feedback/RiskNotice';
import { DecimalField } from '../../../ui/inputs/DecimalField';
import { typedNumber } from '../../../ui/inputs/typedNumber';
import { browserEnter } from '../../../ui/interaction/browserEnter';
import { onlyField } from '../../../ui/interaction/onlyField';
import { space } from '../../../ui/layout/tokens';
import { AccessibleModal } from '../../../ui/pages/AccessibleModal';
import { Editor } from '../../../ui/pages/Editor';
import { PageGroups } from '../../../ui/pages/PageGroups';
import { Section } from '../../../ui/pages/Section';
import { useSaving } from '../../../ui/pages/useSaving';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';
import { RateChoice } from '../../rates/RateChoice';
import { ReferenceRatePicker } from '../../rates/ReferenceRatePicker';
import { savedRateOf } from '../../rates/rateReuse';
import type { PairRate } from './pairRate';
import { RateReminderControl } from './RateReminderControl';

interface RatePairEditorProps {
  readonly wallet: Wallet;
  readonly rate: PairRate | undefined;
  readonly reminders: RateReminderState;
  readonly onChange: (rate: PairRate) => void;
  readonly onAction: (action: RateSettingsAction) => Promise<void>;
  readonly onClose: () => void;
}

/** One saved rate, or a new one, on a page above the list. */
export function RatePairEditor({ rate, ...props }: RatePairEditorProps) {
  return (
    <AccessibleModal visible={rate !== undefined} presentationStyle="pageSheet" onRequestClose={props.onClose}>
      {rate ? <PairEditor {...props} rate={rate} /> : null}
    </AccessibleModal>
  );
}

function PairEditor(props: RatePairEditorProps & { readonly rate: PairRate }) {
  const { rate, onChange, onClose } = props;
  const [wallet] = useState(props.wallet); // as it was reviewed: a rate that sync brings meanwhile is not replaced unseen
  const shared = useSharedStyles();
  const [locale] = useState(currentFormattingLocale);
  const { busy, error, clearError, correcting, save } = useSaving({
    fallback: text('Could not save this change. Try it again.'),
  });
  const submit = useRef<() => void>(null);
  const rateText = typedNumber(rate.rateText, { locale });
  const { baseCurrency } = wallet.settings;
  const saved = savedRateOf({ wallet, from: rate.from });
  const send = async (action: RateSettingsAction) => {
    if (await save(() => props.onAction(action))) onClose();
  };
  const saveRate = () => {
    if (rate.rateText.trim()) submit.current?.();
  };
  const change = correcting(onChange);
  const typeRate = (typed: string) => change({ from: rate.from, startsOn: rate.startsOn, rateText: typed });
  return (
    <Editor
      back
      title={{ shown: `${rate.from} → ${baseCurrency}` }}
      onClose={onClose}
      closeDisabled={busy}
      feedbackKey={error}
      saveAction={{
        label: busy ? text('Saving…') : text('Save this rate choice'),
        disabled: busy || !rate.rateText.trim(),
        onPress: saveRate,
      }}
    >
      <PageGroups>
        <View style={styles.group}>
          <DecimalField
            {...onlyField()}
            {...browserEnter(saveRate)}
            label={tr('Exchange rate')}
            maxLength={100}
            locale={locale}
            value={rate.rateText}
            onChangeText={typeRate}
            invalid={error !== '' && canonicalRateOf(rateText) === undefined}
            editable={!busy}
          />
          <View style={shared.card}>
            <ReferenceRatePicker
              from={rate.from}
              to={baseCurrency}
              date={rate.startsOn}
              disabled={busy}
              applied={rate.quote}
              onApply={(quote) =>
                change({
                  from: rate.from,
                  startsOn: rate.startsOn,
                  rateText: formatUiDecimal(quote.rateText),
                  quote,
                })
              }
            />
          </View>
        </View>
        <Section title={tr('Starts on')}>
          <DateStrip
            surface="rate-start"
            disabled={busy}
            selectedDate={rate.startsOn}
            onChange={(startsOn) => change({ ...rate, startsOn })}
          />
        </Section>
        <RateChoice
          key={`${rate.from} ${rate.startsOn}`}
          allowTransaction={false}
          wallet={wallet}
          from={rate.from}
          date={rate.startsOn}
          text={rateText}
          quote={rate.quote}
          candidateOrigin={rate.origin}
          disabled={busy}
          submitRef={submit}
          refused={error !== ''}
          onEdit={clearError}
          onRefuse={(reason) => void save(() => Promise.reject(reason))}
          onConfirm={(_, review) => void send({ kind: 'save', review })}
        />
        <RateReminderControl state={props.reminders} />
        {saved ? <SavedRateActions policy={saved} busy={busy} onSend={(action) => void send(action)} /> : null}
      </PageGroups>
    </Editor>
  );
}

interface SavedRateActionsProps {
  readonly policy: RatePolicy;
  readonly busy: boolean;
  readonly onSend: (action: RateSettingsAction) => void;
}

function SavedRateActions({ policy, busy, onSend }: SavedRateActionsProps) {
  const today = useToday();
  const [removing, setRemoving] = useState(false);
  const reviewed = { id: policy.id, revision: policy.revision, confirmed: true } as const;
  return (
    <View style={styles.group}>
      {rateReviewDue(policy, today) ? (
        <Button
          kind="outlined"
          label={text('Checked, keep this rate')}
          disabled={busy}
          onPress={() => onSend({ kind: 'reviewed', ...reviewed })}
        />
      ) : null}
      {removing ? (
        <>
          <RiskNotice message={text('Stops reuse for new entries. Recorded entries keep their rates.')} />
          <Button
            kind="delete"
            label={text('Confirm removal')}
            disabled={busy}
            onPress={() => onSend({ kind: 'remove', ...reviewed })}
          />
          <Button kind="outlined" label={text('Cancel')} disabled={busy} onPress={() => setRemoving(false)} />
        </>
      ) : (
        <Button
          kind="destructive"
          label={text('Stop using this saved rate')}
          disabled={busy}
          onPress={() => setRemoving(true)}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ group: { gap: space.md } });
