import { useState } from 'react';
import { Platform, StyleSheet, Text, TextInput, useWindowDimensions, View } from 'react-native';
import { walletDigits } from '../../../ledger/precision';
import { currencyMark } from '../../../localization/currencies';
import { currentLanguage, fieldSide, inputDirectionStyle } from '../../../localization/presentation';
import { tr } from '../../../localization/translate';
import { browserEnter } from '../../../ui/controls/browserEnter';
import { keypadNumber } from '../../../ui/inputs/keypadNumber';
import { layout, radius, space, type } from '../../../ui/layout/tokens';
import { useContentLayout } from '../../../ui/layout/useContentLayout';
import { useThemeColors } from '../../../ui/theme/appearance';
import { createThemedStyles } from '../../../ui/theme/createThemedStyles';
import { amountPlaceholder } from '../draft/amountPlaceholder';
import { changeAmount } from '../draft/draftChanges';
import type { EntryDraft } from '../draft/entryDraft';
import type { EntryForm } from '../useEntryForm';

/** Below this width, at the usual size of letters, currency and amount stand on two lines. */
const ONE_LINE = 300;

/** Keypads for amounts have no minus, and a balance can be below zero. */
const BALANCE_KEYBOARD = Platform.select({ ios: 'numbers-and-punctuation', android: 'numeric' } as const);

export function AmountField({ form }: { readonly form: EntryForm }) {
  const { draft, context, saving, change } = form;
  const colors = useThemeColors();
  const styles = useAmountStyles();
  const { usableWidth } = useContentLayout();
  const { fontScale } = useWindowDimensions();
  const stacked = Math.min(usableWidth, layout.formWidth) / fontScale < ONE_LINE;
  const { symbol, code } = currencyMark(draft.currency, currentLanguage());
  const [focused, setFocused] = useState(false);
  return (
    <View style={[styles.card, focused && Platform.OS === 'web' && styles.focused]}>
      <Text style={styles.heading}>{question(draft)}</Text>
      <View style={[styles.row, stacked && styles.stacked]}>
        <Text style={[styles.currency, inputDirectionStyle()]}>{code ? `${symbol} ${code}` : symbol}</Text>
        <TextInput
          ref={form.register('amount')}
          testID="entry-amount"
          aria-label={tr('Transaction amount')}
          autoFocus
          autoComplete="off"
          keyboardType={(draft.action === 'adjusted' && BALANCE_KEYBOARD) || 'decimal-pad'}
          placeholder={amountPlaceholder(draft.currency, context.locale, walletDigits(context.wallet, draft.currency))}
          placeholderTextColor={colors.muted}
          value={draft.amountText}
          onChangeText={(typed) => change(changeAmount(keypadNumber(typed, draft.amountText, context.locale)))}
          onFocus={() => setFocused(true)}
          onBlur={() => setFocused(false)}
          editable={!saving}
          {...browserEnter(form.save)}
          style={[styles.amount, stacked && styles.smallAmount, { textAlign: fieldSide() }, unframed]}
        />
      </View>
    </View>
  );
}

function question({ action, type }: EntryDraft): string {
  if (action === 'adjusted') return tr('ENTER YOUR ACTUAL BALANCE ON THE SELECTED DATE');
  if (action === 'moved') return tr('HOW MUCH DID YOU MOVE?');
  return type === 'income' ? tr('HOW MUCH DID YOU RECEIVE?') : tr('HOW MUCH DID YOU SPEND?');
}

/** The browser's frame for the focused field goes around the whole card. Only an inline style can take it away here. */
const unframed = { outlineWidth: 0 };

const useAmountStyles = createThemedStyles((colors, outline) =>
  StyleSheet.create({
    card: {
      paddingHorizontal: layout.cardInset,
      paddingTop: space.lg,
      paddingBottom: space.sm,
      borderRadius: radius.card,
      backgroundColor: colors.surface,
      ...outline,
    },
    focused: { outlineColor: colors.brand, outlineStyle: 'solid', outlineWidth: 2, outlineOffset: 3 },
    heading: { color: colors.muted, ...type.caption, fontWeight: '700', letterSpacing: 0.6 },
    row: { flexDirection: 'row', alignItems: 'center', gap: space.md },
    stacked: { flexDirection: 'column', alignItems: 'stretch', gap: 0, paddingTop: space.sm },
    currency: { color: colors.muted, ...type.tabTitle, fontWeight: '600' },
    amount: {
      flex: 1,
      minWidth: 0,
      minHeight: 64,
      color: colors.ink,
      fontSize: type.figure.fontSize,
      fontWeight: '700',
      fontVariant: ['tabular-nums'],
      writingDirection: 'ltr',
    },
    smallAmount: { flex: 0, fontSize: type.display.fontSize },
  }),
);
