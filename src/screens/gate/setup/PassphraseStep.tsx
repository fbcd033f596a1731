import { Platform, StyleSheet, Text, View } from 'react-native';
import { text, tr } from '../../../localization/translate';
import { SecretInput } from '../../../ui/controls/SecretInput';
import { useFieldStyles } from '../../../ui/controls/TextField';
import { usePasswordStrength } from '../../../ui/controls/usePasswordStrength';
import { ErrorText } from '../../../ui/feedback/ErrorText';
import { Icon } from '../../../ui/icons/Icon';
import { iconSize, radius, space, type } from '../../../ui/layout/tokens';
import { useKeyboardVisible } from '../../../ui/layout/useKeyboardVisible';
import { useThemeColors } from '../../../ui/theme/appearance';
import { createThemedStyles } from '../../../ui/theme/createThemedStyles';
import { Primary } from '../GateButtons';
import { Label } from '../Label';
import { Page, PageTitle } from '../Page';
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
  const field = useFieldStyles();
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
        />
      }
    >
      <View style={field.field}>
        <Label text={tr('Passphrase')} />
        <SecretInput
          newPassphrase
          accessibilityLabel={tr('Passphrase')}
          placeholder={tr('At least 12 strong characters')}
          value={passphrase}
          onChangeText={(text) => onChange({ passphrase: text })}
          onSubmitEditing={onSubmitEditing}
        />
      </View>
      <View style={field.field}>
        <Label text={tr('Confirm passphrase')} />
        <SecretInput
          newPassphrase
          accessibilityLabel={tr('Confirm passphrase')}
          placeholder={tr('Confirm passphrase')}
          value={confirmation}
          onChangeText={(text) => onChange({ confirmation: text })}
          onSubmitEditing={onSubmitEditing}
        />
        <ErrorText
          message={confirmation !== '' && confirmation !== passphrase ? text('Passphrases do not match.') : ''}
        />
      </View>
      <StrengthMeter strength={strength} />
      {keyboardVisible ? null : <PrivacyBanner />}
      <ErrorText message={error} />
    </Page>
  );
}

function PrivacyHeader() {
  const styles = useStyles();
  const colors = useThemeColors();
  return (
    <>
      <View style={styles.header}>
        <StepHeader step={2} />
        <View aria-hidden style={styles.badge}>
          <Icon name="lock-closed-outline" size={iconSize.header} color={colors.brand} />
        </View>
      </View>
      <PageTitle
        title={tr('Keep it private')}
        subtitle={tr('Choose a passphrase you can remember and do not use elsewhere.')}
      />
    </>
  );
}

function PrivacyBanner() {
  const styles = useStyles();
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

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    header: { flexDirection: 'row', alignItems: 'center', gap: space.lg },
    badge: {
      width: 44,
      height: 44,
      borderRadius: radius.round,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors.brandSoft,
    },
    banner: {
      flexDirection: 'row',
      gap: space.md,
      padding: space.lg,
      borderRadius: radius.card,
      backgroundColor: colors.brandSoft,
    },
    bannerTexts: { flex: 1, gap: 2 },
    bannerTitle: { color: colors.ink, ...type.label },
    bannerText: { color: colors.inkSoft, ...type.text },
  }),
);
