import { useState } from 'react';
import { StyleSheet, Text, useWindowDimensions } from 'react-native';
import type { Transaction, Wallet } from '../../ledger/types';
import { tr } from '../../localization/translate';
import { fitsColumns } from '../../ui/layout/columns';
import { space, type } from '../../ui/layout/tokens';
import { useContentLayout } from '../../ui/layout/useContentLayout';
import { useTabHeader } from '../../ui/tabs/useTabHeader';
import { createThemedStyles } from '../../ui/theme/createThemedStyles';
import { ActivityList } from './activity/ActivityList';
import { EmptyActivity } from './activity/EmptyActivity';
import { ALL_ACTIVITY } from './activity/queryActivity';
import { useActivity } from './activity/useActivity';
import { WalletOverview } from './overview/WalletOverview';
import { WalletPanes } from './WalletPanes';

export interface WalletScreenProps {
  /** The active wallet. */
  readonly state: Wallet;
  readonly onOpenAdd: () => void;
  /** Rows can be pressed, and the balance opened, only where these are given. */
  readonly onOpenTransaction?: (entry: Transaction) => void;
  readonly onOpenBalance?: () => void;
  /** The entry whose details are open. */
  readonly selectedTransactionId?: string | undefined;
}

const TWO_PANES = 760;

/** The first tab: the balance, the month, and everything that happened. */
export function WalletScreen({ state, onOpenAdd, onOpenBalance, ...rows }: WalletScreenProps) {
  const styles = useStyles();
  const { walletName } = state.settings;
  const wide = fitsColumns(useContentLayout().usableWidth, useWindowDimensions().fontScale, TWO_PANES);
  const { native } = useTabHeader({ title: walletName, hidden: wide });
  const activity = useActivity(state.transactions, ALL_ACTIVITY);
  // Kept here, because turning the phone draws the overview anew, and a hidden balance must not show then.
  const [hidden, setHidden] = useState(false);

  const overview = (
    <>
      {native ? null : (
        <Text role="heading" aria-label={`${tr('Wallet')}: ${walletName}`} numberOfLines={1} style={styles.name}>
          {walletName}
        </Text>
      )}
      <WalletOverview state={state} hidden={hidden} onHide={setHidden} onOpenBalance={onOpenBalance} />
    </>
  );
  const list = (
    <ActivityList
      {...rows}
      state={state}
      activity={activity}
      inPane={wide}
      header={
        <>
          {wide ? null : overview}
          <Text role="heading" style={[styles.title, !wide && styles.below]}>
            {tr('Activity')}
          </Text>
          {activity.error ? (
            <Text role="alert" style={styles.error}>
              {tr(activity.error)}
            </Text>
          ) : null}
        </>
      }
      empty={<EmptyActivity onOpenAdd={onOpenAdd} />}
    />
  );
  return <WalletPanes overview={wide ? overview : undefined} list={list} />;
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    name: { color: colors.ink, ...type.display, marginBottom: space.lg },
    title: { color: colors.ink, ...type.block },
    below: { marginTop: space.section },
    error: { color: colors.expense, ...type.text, marginTop: space.sm },
  }),
);
