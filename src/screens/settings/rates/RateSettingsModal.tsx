import { useState } from 'react';
import { Text, View } from 'react-native';
import { rateReviewDue } from '../../../ledger/rates/savedRates';
import type { RateSettingsAction } from '../../../ledger/requests';
import type { DateKey, RatePolicy, Wallet } from '../../../ledger/types';
import { languageDirection } from '../../../localization/languages';
import { currentLanguage } from '../../../localization/presentation';
import { text, tr } from '../../../localization/translate';
import type { RateReminderState } from '../../../reminders/reminderSwitch';
import { SettingsRow } from '../../../ui/controls/SettingsRow';
import { useToday } from '../../../ui/dates/useToday';
import { ErrorText } from '../../../ui/feedback/ErrorText';
import { CurrencyPickerModal } from '../../../ui/inputs/CurrencyPickerModal';
import { AccessibleModal } from '../../../ui/pages/AccessibleModal';
import { Editor } from '../../../ui/pages/Editor';
import { PageGroups } from '../../../ui/pages/PageGroups';
import { Section } from '../../../ui/pages/Section';
import { useSaving } from '../../../ui/pages/useSaving';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';
import { rateEquation } from '../../rates/rateEquation';
import { periodText } from '../../rates/rateReuse';
import { DownloadedEstimates } from './DownloadedEstimates';
import { newPairRate, type PairRate, savedPairRate } from './pairRate';
import { RatePairEditor } from './RatePairEditor';

export interface RateSettingsProps {
  readonly wallet: Wallet;
  readonly wallets: readonly Wallet[];
  readonly reminders: RateReminderState;
  readonly onSwitchWallet: (walletId: string) => Promise<void>;
  readonly onAction: (action: RateSettingsAction) => Promise<void>;
  readonly onClearEstimates: () => Promise<void>;
  readonly onClose: () => void;
}

/** The rates that new entries in other currencies begin with. */
export function RateSettingsModal(props: RateSettingsProps) {
  const { wallet, onClose } = props;
  const shared = useSharedStyles();
  const today = useToday();
  const [picking, setPicking] = useState(false);
  const [edited, edit] = useState<PairRate>();
  const [busy, setBusy] = useState(false);
  const { baseCurrency, ratePolicies = [] } = wallet.settings;
  const choose = (currency: string) => {
    setPicking(false);
    if (currency !== baseCurrency) edit(newPairRate(currency, today));
  };
  const close = () => {
    if (!busy) onClose();
  };
  return (
    <AccessibleModal visible presentationStyle="pageSheet" animationType="slide" onRequestClose={close}>
      <Editor title={text('Saved exchange rates')} onClose={close} closeDisabled={busy}>
        <PageGroups>
          {props.reminders.openRequested ? <OtherWallets {...props} disabled={busy} onBusyChange={setBusy} /> : null}
          <View style={shared.card}>
            {ratePolicies.map((policy) => (
              <SettingsRow
                key={policy.id}
                icon="swap-horizontal-outline"
                label={rateEquation(policy.from, policy.to, policy.origin.rateText)}
                value={[periodText(policy.startsOn, policy.scope), rateState(policy, today)].filter(Boolean).join('\n')}
                disabled={busy}
                onPress={() => edit(savedPairRate(policy))}
              />
            ))}
            <SettingsRow
              last
              icon="add-circle-outline"
              label={tr('Add an exchange rate')}
              disabled={busy}
              onPress={() => setPicking(true)}
            />
          </View>
          {ratePolicies.length === 0 ? (
            <Text style={shared.muted}>{tr('Save a rate to reuse it for entries in another currency.')}</Text>
          ) : null}
          <DownloadedEstimates onClear={props.onClearEstimates} onBusyChange={setBusy} />
        </PageGroups>
        <CurrencyPickerModal
          visible={picking}
          locale={currentLanguage()}
          direction={languageDirection(currentLanguage())}
          selected={edited?.from ?? ''}
          onSelect={choose}
          onClose={() => setPicking(false)}
        />
        <RatePairEditor {...props} rate={edited} onChange={edit} onClose={() => edit(undefined)} />
      </Editor>
    </AccessibleModal>
  );
}

interface OtherWalletsProps extends RateSettingsProps {
  readonly disabled: boolean;
  readonly onBusyChange: (busy: boolean) => void;
}

/** Whoever comes from a notification, which names no wallet, may look for another one. */
function OtherWallets(props: OtherWalletsProps) {
  const { wallet, wallets, disabled, onBusyChange, onSwitchWallet } = props;
  const { error, save } = useSaving({ onBusyChange });
  const shared = useSharedStyles();
  const others = wallets.filter(({ settings }) => settings.walletId !== wallet.settings.walletId);
  if (others.length === 0) return null;
  return (
    <Section title={wallet.settings.walletName}>
      <View style={shared.card}>
        {others.map(({ settings }, index) => (
          <SettingsRow
            key={settings.walletId}
            last={index === others.length - 1}
            icon="wallet-outline"
            label={settings.walletName}
            disabled={disabled}
            onPress={() => void save(() => onSwitchWallet(settings.walletId))}
          />
        ))}
      </View>
      <ErrorText message={error} />
    </Section>
  );
}

function rateState(policy: RatePolicy, today: DateKey): string | undefined {
  if (policy.endsOn && policy.endsOn < today) return tr('Expired');
  return rateReviewDue(policy, today) ? tr('Review due') : undefined;
}
