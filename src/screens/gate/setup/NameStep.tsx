import { TextInput } from 'react-native';
import { inputDirectionStyle } from '../../../localization/presentation';
import { tr } from '../../../localization/translate';
import { browserEnter } from '../../../ui/controls/browserEnter';
import { useSharedStyles } from '../../../ui/controls/useSharedStyles';
import { useThemeColors } from '../../../ui/theme/appearance';
import { Primary } from '../GateButtons';
import { Label } from '../Label';
import { Page } from '../Page';
import { StepError } from './StepError';
import { StepHeader } from './StepHeader';
import type { StepProps } from './stepProps';

const LONGEST_NAME = 100;

interface NameStepProps extends StepProps {
  readonly walletName: string;
  readonly valid: boolean;
  readonly onNext: () => void;
}

export function NameStep({ walletName, valid, onChange, busy, error, onBack, onNext }: NameStepProps) {
  const styles = useSharedStyles();
  const colors = useThemeColors();
  const ready = valid && !busy;
  return (
    <Page
      reach
      illustration
      title={tr('Name your wallet')}
      subtitle={tr('You can rename it later.')}
      onBack={onBack}
      backLabel={tr('Back')}
      backDisabled={busy}
      actions={<Primary label={tr('Continue')} disabled={!ready} onPress={onNext} />}
    >
      <StepHeader step={0} />
      <Label text={tr('Wallet name')} />
      <TextInput
        {...browserEnter(() => ready && onNext())}
        aria-label={tr('Wallet name')}
        placeholder={tr('e.g. Everyday Wallet')}
        placeholderTextColor={colors.muted}
        maxLength={LONGEST_NAME}
        value={walletName}
        onChangeText={(text) => onChange({ walletName: text })}
        style={[styles.input, inputDirectionStyle()]}
      />
      <StepError error={error} />
    </Page>
  );
}
