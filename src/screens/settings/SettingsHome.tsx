import { type ComponentRef, useRef } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import type { BackupLine } from '../../backup/coverage/lastBackup';
import { rateReviewDue } from '../../ledger/rates/savedRates';
import { scheduleRuns } from '../../ledger/recurring/commitments';
import type { AutoLockSeconds, Wallet } from '../../ledger/types';
import { formatUiNumber } from '../../localization/formatDates';
import { languageName } from '../../localization/languages';
import { currentLanguage } from '../../localization/presentation';
import { labelled, listed, text, tr } from '../../localization/translate';
import { Button } from '../../ui/controls/Button';
import type { SettingsRowProps } from '../../ui/controls/SettingsRow';
import { SettingsRows } from '../../ui/controls/SettingsRows';
import { useToday } from '../../ui/dates/useToday';
import { space } from '../../ui/layout/tokens';
import { PageTop } from '../../ui/pages/PageTop';
import { PaneTitle } from '../../ui/pages/PaneTitle';
import { Section } from '../../ui/pages/Section';
import { useTabClearance } from '../../ui/pages/tabClearance';
import { useInsetScrollToTop } from '../../ui/tabs/useInsetScrollToTop';
import { useSharedStyles } from '../../ui/theme/useSharedStyles';
import type { SettingsPlace, SettingsSection } from './destinations';
import { autoLockChoices } from './security/autoLockChoices';

export interface SettingsHomeProps {
  readonly state: Wallet;
  readonly autoLockSeconds: AutoLockSeconds;
  /** What the device calls its method, where it unlocks the vault. */
  readonly biometricLabel: string | undefined;
  /** How old the latest backup is. */
  readonly backupLine: BackupLine;
  readonly savingBackup: boolean;
  /** Changes that no backup covers wait to be seen. */
  readonly backupChangesDue: boolean;
  /** What synchronisation waits for, if anything. */
  readonly syncWaits: 'review' | 'paused' | undefined;
  readonly onOpenCloud: () => void;
  readonly onReviewRates: () => void;
  readonly onLock: () => void;
}

interface ListProps extends SettingsHomeProps {
  readonly shown: SettingsPlace;
  /** An editor beside the list is saving. */
  readonly busy: boolean;
  /** No header stands above the list. */
  readonly titled: boolean;
  readonly onOpen: (section: SettingsSection) => void;
}

interface SectionRow extends Pick<SettingsRowProps, 'icon' | 'label' | 'value' | 'warning' | 'destructive'> {
  readonly group: 'wallets' | 'planning' | 'security' | 'preferences' | 'deletion';
}

/** The list that leads to every section. */
export function SettingsHome({ state, shown, busy, titled, onOpen, ...props }: ListProps) {
  const styles = useSharedStyles();
  const scroller = useRef<ComponentRef<typeof ScrollView>>(null);
  useInsetScrollToTop(scroller);
  const paddingBottom = useTabClearance();
  const today = useToday();
  const { fontScale } = useWindowDimensions();
  const ratesDue = (state.settings.ratePolicies ?? []).some((policy) => rateReviewDue(policy, today));
  const sections = Object.entries(sectionRows({ state, ...props })) as [SettingsSection, SectionRow][];
  const rowsOf = (group: SectionRow['group']) =>
    sections.flatMap(([section, { group: its, ...row }]) => {
      if (its !== group) return [];
      return [{ ...row, selected: shown === section || undefined, disabled: busy, onPress: () => onOpen(section) }];
    });
  const attention: Omit<SettingsRowProps, 'last'>[] = [];
  if (ratesDue) {
    attention.push({
      icon: 'swap-horizontal-outline',
      label: tr('Review rates'),
      value: tr('Time to review your saved exchange rates.'),
      onPress: props.onReviewRates,
    });
  }
  if (props.backupChangesDue) {
    attention.push({
      icon: 'cloud-upload-outline',
      label: tr('Changes since backup'),
      onPress: () => onOpen('backup'),
    });
  }
  if (props.syncWaits) {
    attention.push({
      icon: 'sync-outline',
      label: props.syncWaits === 'review' ? tr('Review sync conflicts') : tr('Cloud sync paused'),
      onPress: props.onOpenCloud,
    });
  }
  return (
    <ScrollView
      key={fontScale} // larger letters move everything, so the list starts over
      ref={scroller}
      style={styles.safe}
      contentContainerStyle={[styles.container, ownStyles.list, titled && ownStyles.titled, { paddingBottom }]}
    >
      {titled ? <PaneTitle level={1} title={tr('Settings')} /> : null}
      <View>
        <PageTop />
        <Section title={tr('Wallets')}>
          <SettingsRows rows={rowsOf('wallets')} />
        </Section>
      </View>
      <Section title={tr('Planning')} note={labelled(tr('For this wallet'), state.settings.walletName)}>
        <SettingsRows rows={rowsOf('planning')} />
      </Section>
      {attention.length > 0 ? (
        <Section title={tr('Needs attention')}>
          <SettingsRows rows={attention} />
        </Section>
      ) : null}
      <Section title={tr('Backup and security')}>
        <SettingsRows rows={rowsOf('security')} />
      </Section>
      <Section title={tr('Preferences')}>
        <SettingsRows rows={rowsOf('preferences')} />
      </Section>
      <Button
        kind="outlined"
        icon="lock-closed-outline"
        label={text('Lock now')}
        disabled={busy}
        onPress={props.onLock}
      />
      <Section title={tr('Data deletion')}>
        <SettingsRows rows={rowsOf('deletion')} />
      </Section>
    </ScrollView>
  );
}

/** The way to each section. */
function sectionRows({ state, ...security }: SettingsHomeProps): Record<SettingsSection, SectionRow> {
  const { walletName, baseCurrency, savingsGoals, debts } = state.settings;
  const limits = state.budgets.length;
  const { backupLine, savingBackup } = security;
  return {
    wallets: { group: 'wallets', icon: 'wallet-outline', label: walletName, value: baseCurrency },
    budgets: {
      group: 'planning',
      icon: 'pie-chart-outline',
      label: tr('Budgets'),
      value: limits > 0 ? tr('{count} limits', undefined, { count: limits }) : undefined,
    },
    recurring: {
      group: 'planning',
      icon: 'repeat-outline',
      label: tr('Repeating transactions'),
      value: countText(state.recurringEntries.filter(scheduleRuns)),
    },
    backup: {
      group: 'security',
      icon: 'cloud-outline',
      label: tr('Backup & restore'),
      value: savingBackup ? tr('Saving backup…') : backupLine.text,
      warning: backupLine.stale ? tr('Changes since then are not backed up.') : undefined,
    },
    goals: {
      group: 'planning',
      icon: 'flag-outline',
      label: tr('Savings goals'),
      value: countText(savingsGoals?.filter(({ archived }) => !archived)),
    },
    debts: {
      group: 'planning',
      icon: 'swap-horizontal-outline',
      label: tr('Debts'),
      value: countText(debts?.filter(({ archived }) => !archived)),
    },
    security: {
      group: 'security',
      icon: 'shield-checkmark-outline',
      label: tr('Security'),
      value: securitySummary(security),
    },
    appearance: {
      group: 'preferences',
      icon: 'language-outline',
      label: tr('Appearance & language'),
      value: languageName(currentLanguage()),
    },
    privacy: {
      group: 'preferences',
      icon: 'eye-off-outline',
      label: tr('Privacy & help'),
      value: tr('What leaves this device?'),
    },
    deletion: {
      group: 'deletion',
      icon: 'trash-outline',
      label: tr('Delete all wallets on this device'),
      destructive: true,
    },
  };
}

/** How many there are, if any. */
function countText(records: readonly object[] = []): string | undefined {
  return records.length > 0 ? formatUiNumber(records.length) : undefined;
}

function securitySummary({
  autoLockSeconds,
  biometricLabel,
}: Pick<SettingsHomeProps, 'autoLockSeconds' | 'biometricLabel'>): string {
  const lock = tr('Auto-lock: {time}', undefined, { time: tr(autoLockChoices[autoLockSeconds]) });
  return listed(lock, biometricLabel && tr('{name} enabled', undefined, { name: tr(biometricLabel) }));
}

const ownStyles = StyleSheet.create({
  list: { gap: space.section },
  titled: { paddingTop: 0 },
});
