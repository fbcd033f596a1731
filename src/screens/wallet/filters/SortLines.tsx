import { View } from 'react-native';
import type { ActivityOrder } from '../../../ledger/activity';
import { tr } from '../../../localization/translate';
import { chosenProps } from '../../../ui/controls/chosenProps';
import { Row, RowText } from '../../../ui/controls/Row';
import { useSharedStyles } from '../../../ui/controls/useSharedStyles';
import { Icon } from '../../../ui/icons/Icon';
import { iconSize } from '../../../ui/layout/tokens';
import { useThemeColors } from '../../../ui/theme/appearance';
import { orderLabels } from './activityFilters';

interface SortLinesProps {
  readonly value: ActivityOrder;
  readonly onChange: (order: ActivityOrder) => void;
}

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
