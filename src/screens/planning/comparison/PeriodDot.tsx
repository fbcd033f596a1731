import { StyleSheet, View } from 'react-native';
import { radius } from '../../../ui/layout/tokens';
import { ownColor } from '../../../ui/theme/ownColor';
import { type ComparedPeriod, usePeriodColor } from './comparedPeriod';

/** Stands before a period's name, in the colour that its charts have. */
export function PeriodDot({ period }: { readonly period: ComparedPeriod }) {
  return <View aria-hidden style={[styles.dot, { backgroundColor: usePeriodColor(period) }]} />;
}

const styles = StyleSheet.create({ dot: { ...ownColor, width: 8, height: 8, borderRadius: radius.round } });
