import { useState } from 'react';
import { Platform, Pressable, ScrollView, StyleSheet, Text, TextInput, View } from 'react-native';
import { type Direction, resolveLanguage } from '../../localization/languages';
import { fieldSide } from '../../localization/presentation';
import { text, tr } from '../../localization/translate';
import { Icon } from '../icons/Icon';
import { keepsFocus } from '../interaction/browserEnter';
import { chosenProps } from '../interaction/chosenProps';
import { onlyField } from '../interaction/onlyField';
import { pressedFill } from '../interaction/pressedFill';
import { UnseenNews } from '../interaction/UnseenNews';
import { DirectionView } from '../layout/DirectionView';
import { iconSize, layout, radius, space, type } from '../layout/tokens';
import { AccessibleModal } from '../pages/AccessibleModal';
import { HeaderFade } from '../pages/HeaderFade';
import { SettingsLayout, useSettingsScrollInsets } from '../pages/SettingsLayout';
import { SheetHeader } from '../pages/SheetHeader';
import { useThemeColors } from '../theme/appearance';
import { createThemedStyles } from '../theme/createThemedStyles';
import { type CurrencyEntry, currencyEntries, matchingCurrencies } from './currencyEntries';

interface CurrencyPickerProps {
  /** Language or locale of the currencies' names. */
  readonly locale: string;
  readonly selected: string;
  readonly direction?: Direction;
  /** English source text, as is the placeholder. */
  readonly title?: string;
  readonly searchPlaceholder?: string;
  readonly onClose: () => void;
  readonly onSelect: (code: string) => void;
}

export function CurrencyPickerModal({ visible, ...picker }: CurrencyPickerProps & { readonly visible: boolean }) {
  return (
    <AccessibleModal
      visible={visible}
      sheet={{}}
      animationType="slide"
      presentationStyle="pageSheet"
      onRequestClose={picker.onClose}
    >
      <CurrencyPicker {...picker} />
    </AccessibleModal>
  );
}

function CurrencyPicker({
  locale,
  selected,
  direction = 'ltr',
  title = text('Choose currency'),
  searchPlaceholder = text('Search code or currency'),
  onClose,
  onSelect,
}: CurrencyPickerProps) {
  const colors = useThemeColors();
  const styles = usePickerStyles();
  const scrollInsets = useSettingsScrollInsets(styles.list);
  const [search, setSearch] = useState('');
  const language = resolveLanguage(locale);
  const matches = matchingCurrencies(currencyEntries(locale, selected), search);
  return (
    <SettingsLayout scrollUnderTabBar style={styles.page}>
      <DirectionView direction={direction} style={styles.page}>
        <SheetHeader title={tr(title, language)} onClose={onClose} language={language} />
        <View style={styles.head}>
          <View style={styles.search}>
            {/* The input is the whole box, so that its focus outline is one too. */}
            <TextInput
              {...onlyField()}
              {...keepsFocus}
              aria-label={tr(searchPlaceholder, language)}
              placeholder={tr(searchPlaceholder, language)}
              placeholderTextColor={colors.muted}
              autoCapitalize="characters"
              autoComplete="off"
              autoCorrect={false}
              value={search}
              onChangeText={setSearch}
              style={[styles.searchInput, { textAlign: fieldSide(direction) }]}
            />
            <Icon name="search" size={iconSize.row} color={colors.muted} style={styles.searchIcon} />
          </View>
          <HeaderFade />
        </View>
        <ScrollView
          // In a browser, scrolling would take the focus out of the search field.
          keyboardDismissMode={Platform.OS === 'web' ? 'none' : 'on-drag'}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={[styles.list, scrollInsets]}
        >
          {matches.map((currency) => (
            <CurrencyRow
              key={currency.code}
              currency={currency}
              selected={currency.code === selected}
              onPress={() => {
                onSelect(currency.code);
                onClose();
              }}
            />
          ))}
        </ScrollView>
        <UnseenNews text={matches.length === 0 ? tr('No matches', language) : ''} />
      </DirectionView>
    </SettingsLayout>
  );
}

interface CurrencyRowProps {
  readonly currency: CurrencyEntry;
  readonly selected: boolean;
  readonly onPress: () => void;
}

function CurrencyRow({ currency, selected, onPress }: CurrencyRowProps) {
  const colors = useThemeColors();
  const styles = usePickerStyles();
  return (
    <Pressable
      role="button"
      {...chosenProps(selected)}
      onPress={onPress}
      style={(state) => [styles.row, pressedFill(state, colors)]}
    >
      <View style={styles.names}>
        <Text style={styles.name}>{currency.name}</Text>
        <Text style={styles.code}>{currency.code}</Text>
      </View>
      {selected ? <Icon name="checkmark-circle" size={iconSize.header} color={colors.brand} /> : null}
    </Pressable>
  );
}

const usePickerStyles = createThemedStyles((colors, _outline, sidePadding) =>
  StyleSheet.create({
    page: { flex: 1, backgroundColor: colors.background },
    /** The list fades out below it. The header's own fade ends above the outline of the field. */
    head: { zIndex: 1, paddingTop: space.md, paddingBottom: space.sm, ...sidePadding },
    search: { justifyContent: 'center' },
    searchInput: {
      minHeight: layout.controlHeight,
      paddingStart: 38,
      paddingEnd: space.md,
      borderRadius: radius.control,
      backgroundColor: colors.surfaceMuted,
      color: colors.ink,
      fontSize: type.body.fontSize,
    },
    searchIcon: { position: 'absolute', start: space.md, pointerEvents: 'none' },
    list: { paddingBottom: space.lg },
    row: {
      ...sidePadding,
      minHeight: 60,
      paddingVertical: space.sm,
      flexDirection: 'row',
      alignItems: 'center',
      gap: space.md,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: colors.border,
    },
    names: { flex: 1 },
    name: { color: colors.ink, ...type.body, fontWeight: '600' },
    code: { color: colors.muted, ...type.caption, writingDirection: 'ltr' },
  }),
);
