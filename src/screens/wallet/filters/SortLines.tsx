/*
 * Lists the sort orders as rows of a card, with a checkmark on the current one. A press reports
 * the order, and the mark moves once the parent passes it back as value.
 */
import { View } from 'react-native';
import type { ActivityOrder } from '../../../ledger/activity/activity';
import { tr } from '../../../localization/translate';
import { Row, RowText } from '../../../ui/controls/Row';
import { Icon } from '../../../ui/icons/Icon';
import { chosenProps } from '../../../ui/interaction/chosenProps';
import { iconSize } from '../../../ui/layout/tokens';
import { useThemeColors } from '../../../ui/theme/appearance';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';
import { orderLabels } from './activityFilters';

interface SortLinesProps {
  readonly value: ActivityOrder;
  readonly onChange: (order: ActivityOrder) => void;
}

/**
 * Object.keys follows the order in which orderLabels is written, so the rows run from newest first
 * to lowest amount. It is typed as string[], hence the cast. The last entry also decides which row
 * is marked as last.
 */
const ORDERS = Object.keys(orderLabels) as ActivityOrder[];

export function SortLines({ value, onChange }: SortLinesProps) {
  const colors = useThemeColors();
  return (
    <View style={useSharedStyles().card}>
      {ORDERS.map((order) => (
        <Row
          key={order}
          last={order === ORDERS.at(-1)}
          {...chosenProps(order === value)}
          onPress={() => onChange(order)}
        >
          <RowText label={tr(orderLabels[order])} />
          {order === value ? <Icon name="checkmark-circle" size={iconSize.header} color={colors.brand} /> : null}
        </Row>
      ))}
    </View>
  );
}
