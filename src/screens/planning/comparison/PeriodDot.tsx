import { ColorDot } from '../../../ui/icons/ColorDot';
import { type ComparedPeriod, usePeriodColor } from './comparedPeriod';

/** Stands before a period's name, in the colour that its charts have. */
export function PeriodDot({ period }: { readonly period: ComparedPeriod }) {
  return <ColorDot color={usePeriodColor(period)} />;
}
