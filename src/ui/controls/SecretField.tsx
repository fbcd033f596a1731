import type { ReactNode } from 'react';
import { StyleSheet, Text, type TextInputProps, View } from 'react-native';
import { text, tr } from '../../localization/translate';
import { leadsToField } from '../interaction/leadsToField';
import { space } from '../layout/tokens';
import { PhraseInput } from './PhraseInput';
import { SecretInput } from './SecretInput';
import { ARROW_SIZE } from './SubmitArrow';
import { FieldMessage, useFieldStyles } from './TextField';

/** For whoever presses Enter without one. */
export const NO_PASSPHRASE = text('Enter the passphrase.');

/** What is wrong with a new passphrase that is typed again. An empty field is told of once somebody wants to go on. */
export function repetitionIssue(passphrase: string, repeated: string, goesOn: boolean): string {
  const differs = repeated !== passphrase && (repeated !== '' || goesOn);
  return differs ? tr('Passphrases do not match.') : '';
}

interface SecretFieldProps extends Pick<TextInputProps, 'autoFocus'> {
  /** English source text. */
  readonly label: string;
  /** For a passphrase. */
  readonly placeholder?: string;
  readonly value: string;
  readonly onChangeText: (text: string) => void;
  /** A recovery phrase, shown in clear, in place of a passphrase. */
  readonly recovery?: boolean;
  readonly newPassphrase?: boolean;
  readonly opensCopy?: boolean;
  readonly disabled?: boolean;
  readonly dismissOnSubmit?: boolean;
  /** Stands beside the label. */
  readonly aside?: ReactNode;
  /** Stands beside the field. */
  readonly submit?: ReactNode;
  readonly onSubmit?: (() => void) | undefined;
  /** What is wrong with the text. With "", nothing is, and the message's line is kept. */
  readonly error?: string;
  /** Marks the field, for a message that stands elsewhere. */
  readonly invalid?: boolean;
  /** Says something about the text where no error stands. */
  readonly note?: string;
}

/** Always written left to right. */
export function SecretField({ label, recovery = false, aside, submit, error, note, ...props }: SecretFieldProps) {
  const styles = useFieldStyles();
  const input = {
    accessibilityLabel: tr(label),
    value: props.value,
    onChangeText: props.onChangeText,
    invalid: props.invalid || Boolean(error),
    disabled: props.disabled ?? false,
    autoFocus: props.autoFocus,
    onSubmitEditing: props.onSubmit,
  };
  return (
    <View style={styles.field}>
      <View style={ownStyles.labels}>
        <Text {...leadsToField} style={styles.label}>
          {tr(label)}
        </Text>
        {aside}
      </View>
      <View style={ownStyles.row}>
        {recovery ? (
          <PhraseInput {...input} dismissOnSubmit={props.dismissOnSubmit ?? false} />
        ) : (
          <SecretInput
            {...input}
            placeholder={props.placeholder}
            newPassphrase={props.newPassphrase}
            opensCopy={props.opensCopy}
            style={submit ? ownStyles.besideArrow : undefined}
          />
        )}
        {submit}
      </View>
      <FieldMessage error={error} note={note} />
    </View>
  );
}

const ownStyles = StyleSheet.create({
  labels: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: space.md,
    rowGap: space.xs,
  },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'flex-end', gap: space.md },
  besideArrow: { minHeight: ARROW_SIZE },
});
