import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { currencyDisplayName, currencyMinorDigits } from '../../../localization/currencies';
import { ENABLED_LANGUAGES, languageDirection } from '../../../localization/languages';
import { labelled, text, tr } from '../../../localization/translate';
import { useFieldStyles } from '../../../ui/controls/TextField';
import { ErrorText } from '../../../ui/feedback/ErrorText';
import { Icon } from '../../../ui/icons/Icon';
import { inReadingDirection } from '../../../ui/icons/inReadingDirection';
import { CurrencyPickerModal } from '../../../ui/inputs/CurrencyPickerModal';
import { DecimalField } from '../../../ui/inputs/DecimalField';
import { steppedIndex } from '../../../ui/interaction/arrowKeys';
import { browserEnter } from '../../../ui/interaction/browserEnter';
import { useRefusal } from '../../../ui/interaction/useRefusal';
import { iconSize, space, type } from '../../../ui/layout/tokens';
import { useThemeColors } from '../../../ui/theme/appearance';
import { createThemedStyles } from '../../../ui/theme/createThemedStyles';
import { Choice } from '../Choice';
import { Primary } from '../GateButtons';
import { Label } from '../Label';
import { Page } from '../Page';
import { StepHeader } from './StepHeader';
import type { StepProps } from './stepProps';

interface EverydayStepProps extends StepProps {
  readonly language: string;
  /** Comes to an end when the language is shown. */
  readonly onLanguage: (code: string) => Promise<void>;
  /** In which the starting balance is typed. */
  readonly locale: string;
  readonly validBalance: boolean;
  readonly onNext: () => void;
}

export function EverydayStep(props: EverydayStepProps) {
  const { fields, onChange, busy, error, language, onLanguage, locale, validBalance, onBack, onNext } = props;
  const ready = validBalance && !busy;
  return (
    <Page
      symbol="options-outline"
      header={
        <StepHeader
          step={1}
          icon="options-outline"
          title={tr('Everyday settings')}
          subtitle={tr('Choose your language and main currency.')}
        />
      }
      onBack={onBack}
      backLabel={tr('Previous step')}
      backDisabled={busy}
      actions={<Primary label={tr('Continue')} disabled={!ready} onPress={onNext} />}
    >
      <LanguageChoices language={language} onLanguage={onLanguage} />
      <CurrencyRow currency={fields.currency} language={language} onSelect={(currency) => onChange({ currency })} />
      <BalanceField
        value={fields.balance}
        locale={locale}
        decimals={currencyMinorDigits(fields.currency)}
        valid={validBalance}
        onChangeText={(balance) => onChange({ balance })}
        onEnter={ready ? onNext : undefined}
      />
      <ErrorText lines={1} message={error} />
    </Page>
  );
}

function LanguageChoices({ language, onLanguage }: Pick<EverydayStepProps, 'language' | 'onLanguage'>) {
  const styles = useStyles();
  const field = useFieldStyles();
  const current = ENABLED_LANGUAGES.findIndex(({ code }) => code === language);
  return (
    <View style={field.field}>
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
              return next && onLanguage(next.code);
            }}
          />
        ))}
      </View>
    </View>
  );
}

interface CurrencyRowProps {
  readonly currency: string;
  readonly language: string;
  readonly onSelect: (code: string) => void;
}

function CurrencyRow({ currency, language, onSelect }: CurrencyRowProps) {
  const styles = useStyles();
  const field = useFieldStyles();
  const colors = useThemeColors();
  const [choosing, setChoosing] = useState(false);
  const name = currencyDisplayName(currency, language);
  return (
    <View style={field.field}>
      <Label text={tr('Main currency')} />
      <Pressable
        role="button"
        aria-label={labelled(tr('Main currency'), `${currency}, ${name}`)}
        accessibilityHint={tr('Opens the currency list')}
        onPress={() => setChoosing(true)}
        style={[field.input, styles.currency]}
      >
        {/* Written in the order of the label, with a space between its parts, and shown the other way round. */}
        <View style={styles.currencyNames}>
          <Text style={styles.currencyCode}>{`${currency} `}</Text>
          <Text style={styles.currencyName}>{name}</Text>
        </View>
        <Icon name={inReadingDirection('chevron-forward')} size={iconSize.row} color={colors.muted} />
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
    </View>
  );
}

interface BalanceFieldProps {
  readonly value: string;
  readonly locale: string;
  readonly decimals: number;
  readonly valid: boolean;
  readonly onChangeText: (text: string) => void;
  /** Absent while it is not valid. */
  readonly onEnter: (() => void) | undefined;
}

function BalanceField({ valid, onEnter, ...field }: BalanceFieldProps) {
  const [refused, refuse, retelling] = useRefusal(field.value);
  const told = refused || (field.value !== '' && !retelling);
  return (
    <DecimalField
      {...field}
      {...browserEnter(onEnter ?? refuse)}
      label={tr('Starting balance')}
      placeholder={tr('Enter an amount')}
      keyboardType="numbers-and-punctuation"
      autoCorrect={false}
      note={tr('Money already in this wallet, not income.')}
      error={told && !valid ? tr('Enter a valid starting balance in this currency.') : ''}
    />
  );
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    choices: { flexDirection: 'row', flexWrap: 'wrap', gap: space.sm },
    currency: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
    currencyNames: { flex: 1, flexDirection: 'row-reverse', alignItems: 'center', gap: space.sm },
    currencyName: { flex: 1, color: colors.ink, ...type.body },
    currencyCode: { color: colors.muted, ...type.text },
  }),
);
