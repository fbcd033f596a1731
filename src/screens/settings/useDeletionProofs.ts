import { text } from '../../localization/translate';
import { NO_PASSPHRASE } from '../../ui/controls/SecretField';
import { useRefusal } from '../../ui/interaction/useRefusal';

/** A deletion without Undo takes the vault's passphrase, and a second sign that its owner wants it. */
export function useDeletionProofs(passphrase: string, confirmed: boolean) {
  const [refused, refuse] = useRefusal(passphrase);
  const missing = passphrase === '' ? NO_PASSPHRASE : confirmed ? '' : text('Review and confirm this deletion.');
  return {
    ready: missing === '',
    /** Tells what is missing to whoever presses Enter. */
    refuse,
    /** As English source text. */
    told: refused ? missing : '',
    flawed: { passphrase: refused && passphrase === '', confirmation: refused && !confirmed },
  };
}
