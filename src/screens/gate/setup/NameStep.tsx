import { tr } from '../../../localization/translate';
import { TextField } from '../../../ui/controls/TextField';
import { ErrorText } from '../../../ui/feedback/ErrorText';
import { browserEnter } from '../../../ui/interaction/browserEnter';
import { onlyField } from '../../../ui/interaction/onlyField';
import { useRefusal } from '../../../ui/interaction/useRefusal';
import { Primary } from '../GateButtons';
import { Page } from '../Page';
import { StepHeader } from './StepHeader';
import type { StepProps } from './stepProps';

const LONGEST_NAME = 100;

interface NameStepProps extends StepProps {
  readonly walletName: string;
  /** What is wrong with it, as English source text. */
  readonly issue: string | undefined;
  readonly onNext: () => void;
}

export function NameStep({ fields, walletName, issue, onChange, busy, error, onBack, onNext }: NameStepProps) {
  const [refused, refuse] = useRefusal(walletName);
  const ready = !issue && !busy;
  return (
    <Page
      illustration
      header={
        <StepHeader
          step={0}
          icon="wallet-outline"
          title={tr('Name your wallet')}
          subtitle={tr('You can rename it later.')}
        />
      }
      onBack={onBack}
      backLabel={tr('Back')}
      backDisabled={busy}
      actions={<Primary label={tr('Continue')} disabled={!ready} onPress={onNext} />}
    >
      <TextField
        {...onlyField()}
        {...browserEnter(ready ? onNext : refuse)}
        label={tr('Wallet name')}
        placeholder={tr('e.g. Everyday Wallet')}
        maxLength={LONGEST_NAME}
        selectTextOnFocus={fields.walletName === undefined} // a name of one's own takes the place of the offered one
        value={walletName}
        onChangeText={(text) => onChange({ walletName: text })}
        invalid={refused && issue !== undefined}
      />
      <ErrorText lines={1} message={(refused && issue) || error} />
    </Page>
  );
}
