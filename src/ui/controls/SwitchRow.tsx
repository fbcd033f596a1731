import type { IconName, IconSymbol } from '../icons/iconSymbols';
import { rowLabel } from '../interaction/rowLabel';
import { toggledBySpace } from '../interaction/toggledBySpace';
import { Row, RowText } from './Row';
import { SwitchTrack } from './Switch';

interface SwitchRowProps {
  readonly icon?: IconName | undefined;
  readonly iconSymbol?: IconSymbol;
  readonly label: string;
  /** What a phone's screen reader says instead, where the label needs its page to be understood. */
  readonly accessibilityLabel?: string | undefined;
  readonly description?: string | undefined;
  readonly on: boolean;
  readonly onChange: (on: boolean) => void;
  readonly disabled?: boolean;
  readonly last?: boolean;
}

/** A setting that is on or off. The whole row switches it. */
export function SwitchRow({ label, accessibilityLabel, description, on, onChange, ...row }: SwitchRowProps) {
  const toggle = () => onChange(!on);
  return (
    <Row
      {...row}
      role="switch"
      aria-label={rowLabel(accessibilityLabel ?? label) ?? label}
      accessibilityHint={description}
      aria-checked={on}
      onPress={toggle}
      {...(!row.disabled && toggledBySpace(toggle))}
    >
      <RowText label={label} value={description} />
      <SwitchTrack on={on} />
    </Row>
  );
}
