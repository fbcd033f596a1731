import { StyleSheet, Text, View } from 'react-native';
import { formatUiDate, formatUiTime } from '../../../localization/formatDates';
import { dateFormatter, numberFormatter } from '../../../localization/formatters';
import { currentLanguage, type FormattingPreferences, presentationLocale } from '../../../localization/presentation';
import { listed, tr } from '../../../localization/translate';
import { layout, space, type } from '../../../ui/layout/tokens';
import { Section } from '../../../ui/pages/Section';
import { createThemedStyles } from '../../../ui/theme/createThemedStyles';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';

interface FormatsPreviewProps {
  /** With the device's own locale where they follow it. */
  readonly formats: FormattingPreferences;
  /** They are the device's: the open wallet may show its times in another way. */
  readonly device: boolean;
}

/** A number, a day and a time as the formats write them. */
export function FormatsPreview({ formats, device }: FormatsPreviewProps) {
  const shared = useSharedStyles();
  const styles = useStyles();
  const language = currentLanguage();
  const locale = presentationLocale(formats.locale, language, formats.numberStyle);
  const date = formatUiDate('2026-09-06', undefined, language, formats);
  const time = device ? deviceTime(locale, formats) : formatUiTime(14, 30);
  return (
    <Section title={tr('Preview')}>
      <View aria-live="polite" style={[shared.card, styles.card]}>
        <Text style={styles.number}>{numberFormatter(locale).format(1234.56)}</Text>
        <Text style={shared.explanation}>{listed(date, time)}</Text>
      </View>
    </Section>
  );
}

function deviceTime(locale: string, { hourStyle }: FormattingPreferences): string {
  const cycle = hourStyle === 'auto' ? {} : { hourCycle: hourStyle };
  return dateFormatter(locale, { hour: 'numeric', minute: '2-digit', ...cycle }).format(new Date(2026, 8, 6, 14, 30));
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    card: { padding: layout.cardInset, gap: space.xs },
    number: { color: colors.ink, ...type.heading, fontVariant: ['tabular-nums'] },
  }),
);
