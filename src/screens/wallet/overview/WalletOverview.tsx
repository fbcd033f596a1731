import { StyleSheet, View } from 'react-native';
import type { Minor, Wallet } from '../../../ledger/types';
import { formatCurrency } from '../../../localization/formattingStore';
import { useToday } from '../../../ui/dates/useToday';
import { radius, space } from '../../../ui/layout/tokens';
import { createThemedStyles } from '../../../ui/theme/createThemedStyles';
import { BalanceBlock } from './BalanceBlock';
import { Forecast } from './Forecast';
import { forecastPreview } from './forecastPreview';
import { QuickStart } from './QuickStart';
import { currentStep } from './quickStart';

export interface WalletOverviewProps {
  readonly state: Wallet;
  readonly hidden: boolean;
  readonly onHide: (hidden: boolean) => void;
  readonly forecastOpen: boolean;
  readonly onForecastOpen: (open: boolean) => void;
  readonly onOpenBalance: () => void;
  readonly onOpenAdd: () => void;
  readonly onOpenRepeats: () => void;
  readonly onDismissQuickStart: () => void;
}

const HIDDEN = '••••••';

/** The wallet's balance, its month, and the first steps of a new one. */
export function WalletOverview(props: WalletOverviewProps) {
  const { state, hidden, onHide, onOpenBalance } = props;
  const styles = useStyles();
  const today = useToday();
  const step = currentStep(state);
  const money = (value: Minor) => (hidden ? HIDDEN : formatCurrency(value));
  const open = { balance: onOpenBalance, expense: props.onOpenAdd, bill: props.onOpenRepeats };
  return (
    <View style={styles.overview}>
      <View style={styles.card}>
        <BalanceBlock state={state} hidden={hidden} onHide={onHide} onOpenBalance={onOpenBalance} money={money} />
        <Forecast
          preview={forecastPreview(state, new Date(`${today}T12:00`))}
          expanded={props.forecastOpen}
          onExpand={props.onForecastOpen}
          money={money}
          onReview={props.onOpenRepeats}
        />
      </View>
      {step ? (
        <QuickStart
          state={state}
          current={step}
          onOpen={(chosen) => open[chosen]()}
          onDismiss={props.onDismissQuickStart}
        />
      ) : null}
    </View>
  );
}

const useStyles = createThemedStyles((colors, outline) =>
  StyleSheet.create({
    overview: { gap: space.section },
    card: { borderRadius: radius.balance, overflow: 'hidden', backgroundColor: colors.surface, ...outline },
  }),
);
