import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { ChosenBackup } from '../../backup/openBackupFile';
import { text, tr } from '../../localization/translate';
import { Button } from '../../ui/controls/Button';
import { ChoiceGroup } from '../../ui/controls/ChoiceGroup';
import { OnboardingButton } from '../../ui/controls/OnboardingButton';
import { SecretField } from '../../ui/controls/SecretField';
import { SubmitArrow } from '../../ui/controls/SubmitArrow';
import { ErrorText } from '../../ui/feedback/ErrorText';
import { readWhenChanged } from '../../ui/interaction/readAloud';
import { space, type } from '../../ui/layout/tokens';
import { useKeyboardVisible } from '../../ui/layout/useKeyboardVisible';
import { createThemedStyles } from '../../ui/theme/createThemedStyles';
import { useSharedStyles } from '../../ui/theme/useSharedStyles';
import { type BackupUnlockProps, useBackupUnlock } from './useBackupUnlock';

interface BackupUnlockFormProps extends BackupUnlockProps {
  /** English source text of the button that unlocks. */
  readonly actionLabel?: string;
  /** Places the form and its buttons on a page of the gate. */
  readonly renderLayout?: ((content: ReactNode, actions: ReactNode) => ReactNode) | undefined;
}

type UnlockForm = ReturnType<typeof useBackupUnlock>;

/** Chooses a backup file and takes what opens it. What is opened, and what becomes of it, is the caller's matter. */
export function BackupUnlockForm({
  actionLabel = text('Review backup'),
  renderLayout,
  ...props
}: BackupUnlockFormProps) {
  const form = useBackupUnlock(props);
  const typing = useKeyboardVisible() && form.file !== undefined; // then the field alone stays in view
  const onGate = renderLayout !== undefined;
  const content = (
    <>
      {typing ? null : form.file ? <ChosenFile file={form.file} form={form} onGate={onGate} /> : <Invitation />}
      {form.file ? <Secret form={form} onGate={onGate} actionLabel={actionLabel} /> : null}
      <ErrorText lines={form.file ? 1 : 0} message={form.error} />
    </>
  );
  const actions = typing ? null : <ChooseButton form={form} onGate={onGate} />;
  if (renderLayout) return renderLayout(<View style={styles.form}>{content}</View>, actions);
  return (
    <View style={styles.form}>
      {content}
      {actions}
    </View>
  );
}

function Invitation() {
  const shared = useSharedStyles();
  return <Text style={shared.explanation}>{tr('Preview before restoring. Your wallets stay unchanged.')}</Text>;
}

interface FormPartProps {
  readonly form: UnlockForm;
  readonly onGate: boolean;
}

function ChosenFile({ file, form, onGate }: FormPartProps & { readonly file: ChosenBackup }) {
  const shared = useSharedStyles();
  const own = useStyles();
  const createdAt = {
    kind: 'date',
    value: file.backup.createdAt,
    options: { dateStyle: 'medium', timeStyle: 'short' },
  } as const;
  return (
    <>
      <View style={own.file}>
        <Text selectable {...readWhenChanged} style={own.fact}>
          {tr('Selected file: {name}', undefined, { name: { kind: 'user', value: file.name } })}
        </Text>
        <Text style={own.fact}>{tr('Backup saved: {date}', undefined, { date: createdAt })}</Text>
        {onGate ? null : (
          <Text style={shared.muted}>
            {tr('Use the passphrase or recovery phrase from when this backup was saved.')}
          </Text>
        )}
      </View>
      <ChoiceGroup
        label={tr('Unlock this backup')}
        options={[
          { value: 'passphrase', label: tr('Passphrase') },
          { value: 'recovery', label: tr('Recovery phrase') },
        ]}
        value={form.recovery ? 'recovery' : 'passphrase'}
        onChange={(method) => form.chooseMethod(method === 'recovery')}
        disabled={form.busy}
      />
    </>
  );
}

function Secret({ form, onGate, actionLabel }: FormPartProps & { readonly actionLabel: string }) {
  const { secret, recovery, busy } = form;
  return (
    <SecretField
      key={String(recovery)} // a phrase has a field of its own
      label={recovery ? text('Backup recovery phrase') : text('Backup passphrase')}
      recovery={recovery}
      opensCopy={!onGate} // there its passphrase becomes the vault's
      value={secret}
      onChangeText={form.type}
      disabled={busy}
      invalid={form.error !== ''}
      dismissOnSubmit
      onSubmit={() => {
        if (!recovery) form.unlock();
      }}
      submit={
        <SubmitArrow
          label={tr(busy ? text('Opening backup…') : actionLabel)}
          busy={busy}
          disabled={!secret.trim()}
          onPress={form.unlock}
        />
      }
    />
  );
}

function ChooseButton({ form: { file, busy, choose }, onGate }: FormPartProps) {
  const first = file === undefined;
  if (!onGate) {
    const look = first ? {} : ({ kind: 'outlined' } as const);
    const label = first ? text('Choose backup file') : text('Choose another file');
    const opening = first ? { busy, busyLabel: text('Opening backup…') } : { disabled: busy };
    return <Button {...look} {...opening} label={label} onPress={choose} />;
  }
  const label = first ? (busy ? text('Opening backup…') : text('Choose backup file')) : text('Choose another file');
  return (
    <OnboardingButton
      label={tr(label)}
      icon={first ? 'document-lock-outline' : 'folder-open-outline'}
      variant={first ? 'primary' : 'secondary'}
      loading={first && busy}
      disabled={busy}
      onPress={choose}
    />
  );
}

const styles = StyleSheet.create({ form: { gap: space.lg } });

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({ file: { gap: space.xs }, fact: { color: colors.inkSoft, ...type.text } }),
);
