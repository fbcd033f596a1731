import type { ComponentProps } from 'react';
import { OnboardingButton } from '../../ui/controls/OnboardingButton';

type GateButtonProps = ComponentProps<typeof OnboardingButton>;

/** What a page is for. */
export function Primary(props: GateButtonProps) {
  return <OnboardingButton {...props} />;
}

/** What else can be done there. */
export function Secondary(props: GateButtonProps) {
  return <OnboardingButton {...props} variant="secondary" />;
}
