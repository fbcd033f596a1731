import { useState } from 'react';
import { Platform, StyleSheet, Text, View } from 'react-native';
import { tr } from '../../../localization/translate';
import { usePasswordStrength } from '../../../ui/controls/usePasswordStrength';
import { useSharedStyles } from '../../../ui/controls/useSharedStyles';
import { Icon } from '../../../ui/icons/Icon';
import { space } from '../../../ui/layout/tokens';
import { useKeyboardVisible } from '../../../ui/layout/useKeyboardVisible';
import { useThemeColors } from '../../../ui/theme/appearance';
import { createThemedStyles } from '../../../ui/theme/createThemedStyles';
import { Primary } from '../GateButtons';
import { Label } from '../Label';
import { Page, PageTitle } from '../Page';
import { SecretInput } from '../SecretInput';
import { StepError } from './StepError';
import { StepHeader } from './StepHeader';
import { StrengthMeter } from './StrengthMeter';
import type { StepProps } from './stepProps';

interface PassphraseStepProps extends StepProps {
  readonly walletName: string;
  readonly language: string;
  readonly onCreate: () => void;
}

export function PassphraseStep(props: PassphraseStepProps) {
  const { fields, onChange, busy, error, walletName, language, onBack, onCreate } = props;
  const { passphrase, confirmation } = fields;
  const styles = useSharedStyles();
  const ownStyles = useOwnStyles();
  const keyboardVisible = useKeyboardVisible();
  const strength = usePasswordStrength(passphrase, [walletName], language);
  const ready = strength.valid && confirmation === passphrase && !busy;
  const create = () => {
    if (ready) onCreate();
  };
  const onSubmitEditing = Platform.OS === 'web' ? create : undefined;
  return (
    <Page
      reach
      symbol="lock-closed-outline"
      header={<PrivacyHeader />}
      onBack={onBack}
      backLabel={tr('Previous step')}
      backDisabled={busy}
      actions={
        <Primary
          label={busy ? tr('Creating wallet…') : tr('Create my wallet')}
          icon="lock-closed-outline"
          loading={busy}
          disabled={!ready && !busy}
          onPress={create}
          style={ownStyles.create}
        />
      }
    >
      <Label text={tr('Passphrase')} />
      <NewSecret
        onSubmitEditing={onSubmitEditing}
        label={tr('Passphrase')}
        placeholder={tr('At least 12 strong characters')}
        value={passphrase}
        onChangeText={(text) => onChange({ passphrase: text })}
      />
      <Label text={tr('Confirm passphrase')} />
      <NewSecret
        onSubmitEditing={onSubmitEditing}
        label={tr('Confirm passphrase')}
        placeholder={tr('Confirm passphrase')}
        value={confirmation}
        onChangeText={(text) => onChange({ confirmation: text })}
      />
      {confirmation !== '' && confirmation !== passphrase ? (
        <Text style={styles.warningText}>{tr('Passphrases do not match.')}</Text>
      ) : null}
      <StrengthMeter strength={strength} />
      {keyboardVisible ? null : <PrivacyBanner />}
      <StepError error={error} />
    </Page>
  );
}

interface NewSecretProps {
  readonly label: string;
  readonly placeholder: string;
  readonly value: string;
  readonly onChangeText: (text: string) => void;
  /** Only for browsers, where Enter goes on. */
  readonly onSubmitEditing: (() => void) | undefined;
}

function NewSecret({ label, ...field }: NewSecretProps) {
  const [visible, setVisible] = useState(false);
  return (
    <SecretInput
      {...field}
      newPassphrase
      accessibilityLabel={label}
      visible={visible}
      onToggle={() => setVisible(!visible)}
      revealLabel={visible ? tr('Hide passphrase') : tr('Show passphrase')}
    />
  );
}

function PrivacyHeader() {
  const styles = useOwnStyles();
  const colors = useThemeColors();
  return (
    <>
      <View style={styles.header}>
        <StepHeader step={2} />
        <View aria-hidden style={styles.badge}>
          <Icon name="lock-closed-outline" size={22} color={colors.brand} />
        </View>
      </View>
      <PageTitle
        large
        title={tr('Keep it private')}
        subtitle={tr('Choose a passphrase you can remember and do not use elsewhere.')}
      />
    </>
  );
}

function PrivacyBanner() {
  const styles = useOwnStyles();
  const colors = useThemeColors();
  return (
    <View style={styles.banner}>
      <Icon name="shield-checkmark-outline" color={colors.brand} />
      <View style={styles.bannerTexts}>
        <Text style={styles.bannerTitle}>{tr('Only you can unlock it')}</Text>
        <Text style={styles.bannerText}>
          {tr('Your passphrase protects this wallet on this device. We cannot see it or reset it.')}
        </Text>
      </View>
    </View>
  );
}

const useOwnStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    create: { minHeight: 64 },
    header: { flexDirection: 'row', alignItems: 'center', gap: space.lg, marginBottom: space.sm },
    badge: {
      width: 44,
      height: 44,
      borderRadius: 22,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors.brandSoft,
    },
    banner: {
      flexDirection: 'row',
      gap: space.md,
      marginTop: space.lg,
      padding: space.lg,
      borderRadius: 16,
      backgroundColor: colors.brandSoft,
    },
    bannerTexts: { flex: 1, gap: 2 },
    bannerTitle: { color: colors.ink, fontSize: 15, fontWeight: '700' },
    bannerText: { color: colors.inkSoft, fontSize: 14, lineHeight: 20 },
  }),
);
