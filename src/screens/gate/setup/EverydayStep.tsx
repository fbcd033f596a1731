import { useState } from 'react';
import { Pressable, StyleSheet, Text, TextInput, View } from 'react-native';
import { currencyDisplayName } from '../../../localization/currencies';
import { ENABLED_LANGUAGES, languageDirection } from '../../../localization/languages';
import { inputDirectionStyle, isRtl } from '../../../localization/presentation';
import { text, tr } from '../../../localization/translate';
import { steppedIndex } from '../../../ui/controls/arrowKeys';
import { browserEnter } from '../../../ui/controls/browserEnter';
import { useSharedStyles } from '../../../ui/controls/useSharedStyles';
import { Icon } from '../../../ui/icons/Icon';
import { CurrencyPickerModal } from '../../../ui/inputs/CurrencyPickerModal';
import { space } from '../../../ui/layout/tokens';
import { useThemeColors } from '../../../ui/theme/appearance';
import { Choice } from '../Choice';
import { Primary } from '../GateButtons';
import { Label } from '../Label';
import { Page } from '../Page';
import { StepError } from './StepError';
import { StepHeader } from './StepHeader';
import type { StepProps } from './stepProps';

interface EverydayStepProps extends StepProps {
  readonly language: string;
  readonly onLanguage: (code: string) => void;
  readonly validBalance: boolean;
  readonly onNext: () => void;
}

export function EverydayStep(props: EverydayStepProps) {
  const { fields, onChange, busy, error, language, onLanguage, validBalance, onBack, onNext } = props;
  const ready = validBalance && !busy;
  return (
    <Page
      reach
      symbol="options-outline"
      title={tr('Everyday settings')}
      subtitle={tr('Choose your language and main currency.')}
      onBack={onBack}
      backLabel={tr('Previous step')}
      backDisabled={busy}
      actions={<Primary label={tr('Continue')} disabled={!ready} onPress={onNext} />}
    >
      <StepHeader step={1} />
      <LanguageChoices language={language} onLanguage={onLanguage} />
      <CurrencyRow currency={fields.currency} language={language} onSelect={(currency) => onChange({ currency })} />
      <BalanceField
        value={fields.balance}
        valid={validBalance}
        onChangeText={(balance) => onChange({ balance })}
        onEnter={() => ready && onNext()}
      />
      <StepError error={error} />
    </Page>
  );
}

function LanguageChoices({ language, onLanguage }: Pick<EverydayStepProps, 'language' | 'onLanguage'>) {
  const styles = useSharedStyles();
  const current = ENABLED_LANGUAGES.findIndex(({ code }) => code === language);
  return (
    <>
      <Label text={tr('Language')} />
      <View role="radiogroup" aria-label={tr('Language')} style={styles.choices}>
        {ENABLED_LANGUAGES.map(({ code, name }) => (
          <Choice
            key={code}
            label={name}
            selected={code === language}
            onPress={() => onLanguage(code)}
            onArrow={(step) => {
              const next = ENABLED_LANGUAGES[steppedIndex(current, step, ENABLED_LANGUAGES.length)];
              if (next) onLanguage(next.code);
            }}
          />
        ))}
      </View>
    </>
  );
}

interface CurrencyRowProps {
  readonly currency: string;
  readonly language: string;
  readonly onSelect: (code: string) => void;
}

function CurrencyRow({ currency, language, onSelect }: CurrencyRowProps) {
  const styles = useSharedStyles();
  const colors = useThemeColors();
  const [choosing, setChoosing] = useState(false);
  const name = currencyDisplayName(currency, language);
  return (
    <>
      <Label text={tr('Main currency')} />
      <Pressable
        role="button"
        aria-label={`${tr('Main currency')}: ${currency}, ${name}`}
        accessibilityHint={tr('Opens the currency list')}
        onPress={() => setChoosing(true)}
        style={[styles.input, ownStyles.currency]}
      >
        {/* Written in the order of the label, with a space between its parts, and shown the other way round. */}
        <View style={ownStyles.currencyNames}>
          <Text style={{ color: colors.muted }}>{`${currency} `}</Text>
          <Text style={[ownStyles.currencyName, { color: colors.ink }]}>{name}</Text>
        </View>
        <Icon name={isRtl() ? 'chevron-back' : 'chevron-forward'} size={20} color={colors.muted} />
      </Pressable>
      <CurrencyPickerModal
        visible={choosing}
        locale={language}
        direction={languageDirection(language)}
        selected={currency}
        title={text('Main currency')}
        searchPlaceholder={text('Search code or currency')}
        onClose={() => setChoosing(false)}
        onSelect={onSelect}
      />
    </>
  );
}

interface BalanceFieldProps {
  readonly value: string;
  readonly valid: boolean;
  readonly onChangeText: (text: string) => void;
  readonly onEnter: () => void;
}

function BalanceField({ value, valid, onChangeText, onEnter }: BalanceFieldProps) {
  const styles = useSharedStyles();
  const colors = useThemeColors();
  return (
    <>
      <Label text={tr('Starting balance')} />
      <TextInput
        {...browserEnter(onEnter)}
        aria-label={tr('Starting balance')}
        placeholder={tr('Enter an amount')}
        placeholderTextColor={colors.muted}
        keyboardType="numbers-and-punctuation"
        autoCorrect={false}
        autoComplete="off"
        value={value}
        onChangeText={onChangeText}
        style={[styles.input, inputDirectionStyle()]}
      />
      <Text style={[styles.muted, ownStyles.note]}>{tr('Money already in this wallet, not income.')}</Text>
      {value !== '' && !valid ? (
        <Text role="alert" style={styles.warningText}>
          {tr('Enter a valid starting balance in this currency.')}
        </Text>
      ) : null}
    </>
  );
}

const ownStyles = StyleSheet.create({
  currency: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
  currencyNames: { flex: 1, flexDirection: 'row-reverse', alignItems: 'center', gap: space.sm },
  currencyName: { flex: 1, fontSize: 16 },
  note: { marginTop: space.sm },
});
