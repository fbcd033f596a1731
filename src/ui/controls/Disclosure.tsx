import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react';
import { type HostInstance, View } from 'react-native';
import { Icon } from '../icons/Icon';
import type { IconName } from '../icons/iconSymbols';
import { moveAccessibilityFocus } from '../interaction/moveAccessibilityFocus';
import { iconSize } from '../layout/tokens';
import { useStayInView } from '../layout/useStayInView';
import { useThemeColors } from '../theme/appearance';
import { Row, RowText } from './Row';

interface DisclosureProps {
  readonly icon: IconName;
  readonly label: string;
  /** Second lines: how what it hides stands, and what needs a look there. */
  readonly value?: string | undefined;
  readonly valueIsNews?: boolean;
  readonly warning?: string | undefined;
  readonly startsOpen?: boolean;
  readonly disabled?: boolean | undefined;
  readonly focusRef?: Ref<HostInstance | null>;
  /** What stands below. It can close itself, which brings the focus back to the row. */
  readonly children: (close: () => void) => ReactNode;
}

/** A row that shows and hides what stands below it. */
export function Disclosure(props: DisclosureProps) {
  const { icon, label, value, valueIsNews, warning, startsOpen = false, disabled, focusRef, children } = props;
  const { muted } = useThemeColors();
  const [open, setOpen] = useState(startsOpen);
  const row = useRef<HostInstance>(null);
  useImperativeHandle<HostInstance | null, HostInstance | null>(focusRef, () => row.current);
  const close = () => {
    setOpen(false);
    moveAccessibilityFocus(row.current);
  };
  return (
    <View ref={useStayInView(open)}>
      <Row icon={icon} last aria-expanded={open} disabled={disabled} focusRef={row} onPress={() => setOpen(!open)}>
        <RowText label={label} value={value} valueIsNews={valueIsNews} warning={warning} />
        <Icon name={open ? 'chevron-up' : 'chevron-down'} size={iconSize.row} color={muted} />
      </Row>
      {open ? children(close) : null}
    </View>
  );
}
