import { Icon } from '../icons/Icon';
import type { IconName } from '../icons/iconSymbols';
import { iconSize } from '../layout/tokens';
import { useThemeColors } from '../theme/appearance';
import { Row, RowText } from './Row';

interface DisclosureRowProps {
  readonly icon: IconName;
  readonly label: string;
  readonly open: boolean;
  readonly disabled?: boolean | undefined;
  readonly onOpen: (open: boolean) => void;
}

/** Shows and hides what stands below it. */
export function DisclosureRow({ icon, label, open, disabled, onOpen }: DisclosureRowProps) {
  const { muted } = useThemeColors();
  return (
    <Row icon={icon} last aria-expanded={open} disabled={disabled} onPress={() => onOpen(!open)}>
      <RowText label={label} />
      <Icon name={open ? 'chevron-up' : 'chevron-down'} size={iconSize.row} color={muted} />
    </Row>
  );
}
