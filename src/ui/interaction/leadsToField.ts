import { Platform, type TextProps } from 'react-native';

/** For the label above a field: in a browser, a press on it leads there. */
export const leadsToField = (Platform.OS === 'web' ? { onClick: focusFieldBelow } : {}) as TextProps;

function focusFieldBelow({ currentTarget }: { readonly currentTarget: HTMLElement }): void {
  currentTarget.parentElement?.querySelector<HTMLElement>('input, textarea')?.focus();
}
