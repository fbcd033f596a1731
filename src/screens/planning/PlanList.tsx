import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { tr } from '../../localization/translate';
import { SettingsRow, type SettingsRowProps } from '../../ui/controls/SettingsRow';
import { TextButton } from '../../ui/controls/TextButton';
import { EmptyState } from '../../ui/feedback/EmptyState';
import type { IconName } from '../../ui/icons/iconSymbols';
import { space } from '../../ui/layout/tokens';
import { useFirstRows } from '../../ui/lists/useFirstRows';
import { useSharedStyles } from '../../ui/theme/useSharedStyles';

interface Plan {
  readonly id: string;
  readonly archived: boolean;
}

interface PlanListProps<Kept extends Plan> {
  readonly plans: readonly Kept[];
  readonly rowOf: (plan: Kept) => Pick<SettingsRowProps, 'icon' | 'label' | 'value'>;
  readonly selectedId: string | undefined;
  readonly onSelect: (plan: Kept) => void;
  readonly onCreate: () => void;
  readonly icon: IconName;
  /** English source texts, as are the next four. */
  readonly invitation: string;
  readonly createLabel: string;
  readonly moreLabel: string;
  readonly archivedLabel: string;
  readonly hideLabel: string;
  /** What there is to say about them. */
  readonly children?: ReactNode;
}

const PAGE = 20;

/** Goals or debts in one card, the archived ones only when they are asked for. */
export function PlanList<Kept extends Plan>({ plans, rowOf, selectedId, onSelect, ...props }: PlanListProps<Kept>) {
  const shared = useSharedStyles();
  const [archivedShown, showArchived] = useState(false);
  const visible = archivedShown ? plans : plans.filter(({ archived }) => !archived);
  const { shown, showMore } = useFirstRows(visible, PAGE);
  if (plans.length === 0) {
    const action = { label: props.createLabel, icon: 'add', onPress: props.onCreate } as const;
    return <EmptyState icon={props.icon} text={props.invitation} action={action} />;
  }
  return (
    <View style={styles.list}>
      <View style={shared.card}>
        <SettingsRow
          icon="add-circle-outline"
          label={tr(props.createLabel)}
          last={shown.length === 0}
          onPress={props.onCreate}
        />
        {shown.map((plan, position) => (
          <SettingsRow
            key={plan.id}
            {...rowOf(plan)}
            selected={plan.id === selectedId || undefined}
            last={position === shown.length - 1}
            onPress={() => onSelect(plan)}
          />
        ))}
      </View>
      {props.children}
      {showMore ? <TextButton label={props.moreLabel} onPress={showMore} /> : null}
      {archivedShown || plans.some(({ archived }) => archived) ? (
        <TextButton
          label={archivedShown ? props.hideLabel : props.archivedLabel}
          onPress={() => showArchived(!archivedShown)}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({ list: { gap: space.sm } });
