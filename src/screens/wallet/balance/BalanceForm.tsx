import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { currencyFractionDigits } from '../../../localization/formattingStore';
import { text } from '../../../localization/translate';
import { Button } from '../../../ui/controls/Button';
import { ErrorText } from '../../../ui/feedback/ErrorText';
import { AmountStepper } from '../../../ui/inputs/AmountStepper';
import { leadsToField } from '../../../ui/interaction/leadsToField';
import { space, type } from '../../../ui/layout/tokens';
import { useSaveKeys } from '../../../ui/pages/useSaveKeys';
import { createThemedStyles } from '../../../ui/theme/createThemedStyles';

interface BalanceFormProps {
  readonly label: string;
  readonly fieldLabel: string;
  readonly currency: string;
  readonly typed: string;
  readonly onType: (typed: string) => void;
  readonly busy: boolean;
  /** English source texts, as is the next one. */
  readonly error: string;
  readonly amountFails: boolean;
  readonly submitLabel: string;
  readonly submitDisabled?: boolean;
  readonly onSubmit: () => void;
  readonly onCancel: () => void;
  /** Between the amount and what is wrong with it. */
  readonly children?: ReactNode;
}

/** A balance to type, and to save. */
export function BalanceForm({
  label,
  fieldLabel,
  currency,
  typed,
  onType,
  busy,
  error,
  amountFails,
  children,
  ...props
}: BalanceFormProps) {
  const styles = useStyles();
  const { submitLabel, submitDisabled = false, onSubmit, onCancel } = props;
  return (
    <View style={styles.form}>
      <Text {...leadsToField} style={styles.label}>
        {label}
      </Text>
      <AmountStepper
        autoFocus
        accessibilityLabel={fieldLabel}
        value={typed}
        onChangeText={onType}
        onEnter={() => submitDisabled || busy || onSubmit()}
        fractionDigits={currencyFractionDigits(currency)}
        disabled={busy}
        invalid={amountFails}
      />
      {children}
      <ErrorText lines={2} message={error} />
      <Button
        label={submitLabel}
        busy={busy}
        busyLabel={text('Saving…')}
        disabled={submitDisabled}
        onPress={onSubmit}
        focusRef={useSaveKeys()}
      />
      <Button kind="outlined" label={text('Cancel')} disabled={busy} onPress={onCancel} />
    </View>
  );
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    form: { gap: space.md },
    label: { color: colors.ink, ...type.label },
  }),
);
