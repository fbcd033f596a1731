import { useState } from 'react';
import { Platform, Pressable, StyleSheet, Text, TextInput, useWindowDimensions, View } from 'react-native';
import { walletDigits } from '../../../ledger/recordDigits';
import type { EntryAction } from '../../../ledger/types';
import { currencyMark } from '../../../localization/currencies';
import { languageDirection } from '../../../localization/languages';
import { currentLanguage, fieldSide, inputDirectionStyle } from '../../../localization/presentation';
import { text, tr } from '../../../localization/translate';
import { invalidProps, useFieldStyles } from '../../../ui/controls/TextField';
import { Icon } from '../../../ui/icons/Icon';
import { amountPlaceholder } from '../../../ui/inputs/amountPlaceholder';
import { CurrencyPickerModal } from '../../../ui/inputs/CurrencyPickerModal';
import { keypadNumber } from '../../../ui/inputs/keypadNumber';
import { SIGNED_KEYBOARD } from '../../../ui/inputs/signedKeyboard';
import { browserEnter } from '../../../ui/interaction/browserEnter';
import { leadsToField } from '../../../ui/interaction/leadsToField';
import { leavesFocusInField } from '../../../ui/interaction/leavesFocusInField';
import { pressedDim } from '../../../ui/interaction/pressedDim';
import { iconSize, layout, radius, space, type } from '../../../ui/layout/tokens';
import { useContentLayout } from '../../../ui/layout/useContentLayout';
import { useThemeColors } from '../../../ui/theme/appearance';
import { createThemedStyles } from '../../../ui/theme/createThemedStyles';
import { changeAmount, changeCurrency } from '../draft/draftChanges';
import { entryCurrency, hasOtherSide } from '../draft/draftMeaning';
import type { EntryForm } from '../useEntryForm';
import { useFieldPart } from './useFieldPart';

/** Below this width, at the usual size of letters, currency and amount stand on two lines. */
const ONE_LINE = 300;

export function AmountField({ form }: { readonly form: EntryForm }) {
  const { draft, context, saving, change } = form;
  const colors = useThemeColors();
  const styles = useAmountStyles();
  const { locale, wallet } = context;
  const currency = entryCurrency(draft, context);
  const decimals = walletDigits(wallet, currency);
  const { usableWidth } = useContentLayout();
  const { fontScale } = useWindowDimensions();
  const stacked = Math.min(usableWidth, layout.formWidth) / fontScale < ONE_LINE;
  const [focused, setFocused] = useState(false);
  const flawed = form.isFlawed('amount');
  return (
    <View style={[styles.card, focused && Platform.OS === 'web' && styles.focused, flawed && styles.flawed]}>
      {draft.action === 'moved' && !hasOtherSide(draft, context) ? (
        <Text role="alert" style={styles.notice}>
          {tr('The other wallet is no longer linked. This changes only the entry in this wallet.')}
        </Text>
      ) : null}
      <Text {...leadsToField} style={styles.heading}>
        {question(draft.action)}
      </Text>
      <View style={[styles.row, stacked && styles.stacked]}>
        <CurrencyButton form={form} />
        <TextInput
          ref={form.register('amount')}
          testID="entry-amount"
          {...invalidProps(flawed)}
          aria-label={tr('Transaction amount')}
          autoFocus
          autoComplete="off"
          keyboardType={draft.action === 'adjusted' ? SIGNED_KEYBOARD : 'decimal-pad'}
          placeholder={amountPlaceholder(currency, locale, decimals)}
          placeholderTextColor={colors.muted}
          value={draft.amountText}
          onChangeText={(typed) =>
            change(changeAmount(keypadNumber({ typed, before: draft.amountText, locale, decimals })))
          }
          onFocus={() => setFocused(true)}
          onBlur={() => setFocused(false)}
          editable={!saving}
          selectTextOnFocus={context.edited !== undefined} // or digits typed to correct it are added to it
          {...browserEnter(form.goOn)}
          style={[styles.amount, stacked && styles.smallAmount, { textAlign: fieldSide() }, unframed]}
        />
      </View>
    </View>
  );
}

/** Balances are always in the wallet's currency. */
function CurrencyButton({ form }: { readonly form: EntryForm }) {
  const { draft, context, saving, change } = form;
  const colors = useThemeColors();
  const styles = useAmountStyles();
  const field = useFieldStyles();
  const [picking, setPicking] = useState(false);
  const part = useFieldPart(form, 'currency');
  const language = currentLanguage();
  const currency = entryCurrency(draft, context);
  const { symbol, code } = currencyMark(currency, language);
  const fixed = draft.action === 'adjusted';
  return (
    <>
      <Pressable
        {...leavesFocusInField}
        ref={part}
        role="button"
        aria-label={tr('Change currency, currently {currency}', undefined, { currency })}
        disabled={saving || fixed}
        onPress={() => setPicking(true)}
        style={(state) => [styles.currencyButton, form.isFlawed('currency') && field.flawed, pressedDim(state)]}
      >
        <Text style={[styles.currency, inputDirectionStyle()]}>{code ? `${symbol} ${code}` : symbol}</Text>
        {fixed ? null : <Icon name="chevron-down" size={iconSize.row} color={colors.muted} />}
      </Pressable>
      <CurrencyPickerModal
        visible={picking}
        title={text('Transaction currency')}
        searchPlaceholder={text('Search code or currency')}
        locale={language}
        direction={languageDirection(language)}
        selected={currency}
        onSelect={(chosen) => change(changeCurrency(chosen))}
        onClose={() => setPicking(false)}
      />
    </>
  );
}

function question(action: EntryAction): string {
  if (action === 'adjusted') return tr('ENTER YOUR ACTUAL BALANCE ON THE SELECTED DATE');
  if (action === 'moved') return tr('HOW MUCH DID YOU MOVE?');
  return action === 'spent' ? tr('HOW MUCH DID YOU SPEND?') : tr('HOW MUCH DID YOU RECEIVE?');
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
    focused: { outlineColor: colors.brand, outlineStyle: 'solid', outlineWidth: 2, outlineOffset: 2 },
    flawed: { borderColor: colors.expense, outlineColor: colors.expense },
    notice: { color: colors.inkSoft, ...type.text, paddingBottom: space.md },
    currencyButton: { minHeight: layout.controlHeight, flexDirection: 'row', alignItems: 'center', gap: space.xs },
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
