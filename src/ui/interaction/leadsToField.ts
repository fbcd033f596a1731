import { Platform, type TextProps } from 'react-native';

const FIELDS = 'input, textarea';

/** For the label above a field: in a browser, a press on it leads there. */
export const leadsToField = (Platform.OS === 'web' ? { onClick: focusFieldBelow } : {}) as TextProps;

function focusFieldBelow({ currentTarget }: { readonly currentTarget: HTMLElement }): void {
  let around = currentTarget.parentElement; // something else can stand beside the label
  while (around && !around.querySelector(FIELDS)) around = around.parentElement;
  around?.querySelector<HTMLElement>(FIELDS)?.focus();
}
