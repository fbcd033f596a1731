import { type Ref, useState } from 'react';
import { type HostInstance, StyleSheet, Text, View } from 'react-native';
import type { RatePolicyReview } from '../../ledger/requests';
import { text, tr } from '../../localization/translate';
import { Button } from '../../ui/controls/Button';
import { Disclosure } from '../../ui/controls/Disclosure';
import { Row, RowText } from '../../ui/controls/Row';
import { ErrorText } from '../../ui/feedback/ErrorText';
import { RiskNotice } from '../../ui/feedback/RiskNotice';
import { translatedOptions } from '../../ui/interaction/options';
import { layout, space } from '../../ui/layout/tokens';
import { SelectField } from '../../ui/menus/SelectField';
import { useSettingsReturnFocus } from '../../ui/pages/useSettingsReturnFocus';
import { useSharedStyles } from '../../ui/theme/useSharedStyles';
import { RateChoiceSettings } from './RateChoiceSettings';
import { periodText, reusePeriods, savedRateOf } from './rateReuse';
import { type RateChoiceProps, type RateReuse, useRateReuse } from './useRateReuse';

/**
 * Lets a rate be used again: beside an entry as an offer, in the settings as the whole matter. Give it another key when
 * the currency or the date changes.
 */
export function RateChoice(props: RateChoiceProps) {
  const { allowTransaction = true, review, disabled = false } = props;
  const shared = useSharedStyles();
  const { register, returnTo } = useSettingsReturnFocus();
  const reuse = useRateReuse({
    ...props,
    onConfirm: (use, confirmed) => {
      props.onConfirm(use, confirmed);
      returnTo('confirmed');
    },
  });
  const [reopened, setReopened] = useState(false);
  if (review) {
    const leave = (changing: boolean) => {
      reuse.reopen();
      setReopened(changing);
      returnTo('offer');
    };
    return <ConfirmedReuse {...props} review={review} focusRef={register('confirmed')} onLeave={leave} />;
  }
  if (!allowTransaction) {
    return (
      <View style={styles.settings}>
        <RateChoiceSettings {...props} reuse={reuse} />
        <Consequences {...props} reuse={reuse} />
      </View>
    );
  }
  return (
    <Disclosure
      icon="repeat-outline"
      label={tr('Reuse this rate')}
      startsOpen={reopened}
      disabled={disabled}
      focusRef={register('offer')}
    >
      {() => (
        <View style={[styles.panel, styles.opened]}>
          <SelectField
            label={tr('Use this rate for')}
            value={reuse.period}
            options={translatedOptions(reusePeriods)}
            onSelect={reuse.choosePeriod}
            disabled={disabled}
          />
          <Text style={shared.muted}>{periodText(props.date, reuse.period)}</Text>
          <Consequences {...props} reuse={reuse} />
        </View>
      )}
    </Disclosure>
  );
}

interface ReuseProps extends RateChoiceProps {
  readonly reuse: RateReuse;
}

/** What saving the rate does to other entries, and the way to confirm it. */
function Consequences({ reuse, disabled = false, submitRef, onRefuse, ...rate }: ReuseProps) {
  const shared = useSharedStyles();
  const replaces = savedRateOf(rate) !== undefined;
  return (
    <>
      <RiskNotice
        message={
          replaces
            ? text(
                'Replaces the saved rate for this pair. Earlier entries keep their amounts; the previous rate will not resume after this period.',
              )
            : text('Applies to new entries in this period. Earlier entries keep their amounts.')
        }
      />
      {reuse.period === 'frozen' ? (
        <Text style={shared.muted}>{tr('Stays fixed until you change it, even if market rates change.')}</Text>
      ) : null}
      {submitRef ? null : (
        <Button kind="outlined" label={text('Review reuse')} disabled={disabled} onPress={reuse.submit} />
      )}
      {onRefuse ? null : <ErrorText message={reuse.message} />}
    </>
  );
}

interface ConfirmedReuseProps extends Pick<RateChoiceProps, 'disabled' | 'allowTransaction'> {
  readonly review: RatePolicyReview;
  readonly focusRef: Ref<HostInstance>;
  /** Hears whether another reuse is wanted, or none. */
  readonly onLeave: (changing: boolean) => void;
}

function ConfirmedReuse(props: ConfirmedReuseProps) {
  const { review, disabled = false, allowTransaction = true, focusRef, onLeave } = props;
  return (
    <View>
      <Row icon="checkmark-circle-outline" last>
        <RowText label={tr('Reuse this rate')} value={periodText(review.startsOn, review.scope)} />
      </Row>
      <View style={[styles.panel, styles.buttons]}>
        <Button
          kind="outlined"
          label={text('Change reuse')}
          disabled={disabled}
          focusRef={focusRef}
          onPress={() => onLeave(true)}
          style={styles.share}
        />
        {allowTransaction ? (
          <Button
            kind="outlined"
            label={text('This entry only')}
            disabled={disabled}
            onPress={() => onLeave(false)}
            style={styles.share}
          />
        ) : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  settings: { gap: space.md },
  panel: { gap: space.md, paddingHorizontal: layout.cardInset, paddingBottom: layout.cardInset },
  opened: { paddingTop: space.sm },
  buttons: { flexDirection: 'row', flexWrap: 'wrap' },
  share: { flexGrow: 1 },
});
