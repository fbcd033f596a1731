import { Platform, StyleSheet, Text, View } from 'react-native';
import { text, tr } from '../../../localization/translate';
import { repetitionIssue, SecretField } from '../../../ui/controls/SecretField';
import { ErrorText } from '../../../ui/feedback/ErrorText';
import { Icon } from '../../../ui/icons/Icon';
import { usePasswordStrength } from '../../../ui/interaction/usePasswordStrength';
import { useRefusal } from '../../../ui/interaction/useRefusal';
import { radius, space, type } from '../../../ui/layout/tokens';
import { useKeyboardVisible } from '../../../ui/layout/useKeyboardVisible';
import { useThemeColors } from '../../../ui/theme/appearance';
import { createThemedStyles } from '../../../ui/theme/createThemedStyles';
import { Primary } from '../GateButtons';
import { Page } from '../Page';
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
  const keyboardVisible = useKeyboardVisible();
  const strength = usePasswordStrength(passphrase, [walletName], language);
  const [refused, refuse, retelling] = useRefusal(fields);
  const ready = strength.valid && confirmation === passphrase && !busy;
  const create = () => (ready ? onCreate() : refuse());
  const onSubmit = Platform.OS === 'web' ? create : undefined;
  return (
    <Page
      symbol="lock-closed-outline"
      header={
        <StepHeader
          step={2}
          icon="lock-closed-outline"
          title={tr('Keep it private')}
          subtitle={tr('Choose a passphrase you can remember and do not use elsewhere.')}
        />
      }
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
      <SecretField
        newPassphrase
        label={text('Passphrase')}
        placeholder={tr('At least 12 strong characters')}
        value={passphrase}
        onChangeText={(typed) => onChange({ passphrase: typed })}
        onSubmit={onSubmit}
        invalid={refused && !strength.valid}
      />
      <SecretField
        newPassphrase
        label={text('Confirm passphrase')}
        placeholder={tr('Confirm passphrase')}
        value={confirmation}
        onChangeText={(typed) => onChange({ confirmation: typed })}
        onSubmit={onSubmit}
        error={retelling ? '' : repetitionIssue(passphrase, confirmation, refused && strength.valid)}
      />
      <StrengthMeter strength={strength} refused={refused && !strength.valid} />
      {keyboardVisible ? null : <PrivacyBanner />}
      <ErrorText lines={1} message={error} />
    </Page>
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
