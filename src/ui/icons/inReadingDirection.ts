import { isRtl } from '../../localization/presentation';
import type { IconName } from './iconSymbols';

const MIRRORED = {
  'chevron-back': 'chevron-forward',
  'chevron-forward': 'chevron-back',
  'arrow-back': 'arrow-forward',
  'arrow-forward': 'arrow-back',
} as const satisfies Partial<Record<IconName, IconName>>;

/** What points on, or back, where the page is read from the left. Read from the right, it points the other way. */
export function inReadingDirection(icon: keyof typeof MIRRORED, rtl = isRtl()): IconName {
  return rtl ? MIRRORED[icon] : icon;
}
