import type { AutoLockSeconds } from '../../../ledger/types';
import { text } from '../../../localization/translate';
import { SettingsPicker } from '../../../ui/inputs/SettingsPicker';
import { translatedOptions } from '../../../ui/interaction/options';
import { autoLockChoices } from './autoLockChoices';

interface AutoLockPickerProps {
  readonly seconds: AutoLockSeconds;
  readonly onChange: (seconds: AutoLockSeconds) => Promise<void>;
  readonly onClose: () => void;
}

/** Chooses when the vault locks by itself. */
export function AutoLockPicker({ seconds, onChange, onClose }: AutoLockPickerProps) {
  return (
    <SettingsPicker
      title={text('Auto-lock')}
      description={text(
        'Choose immediate locking when you leave Quonda, or a period of inactivity. Restarting the app always locks it.',
      )}
      options={translatedOptions(autoLockChoices)}
      selected={String(seconds)}
      onSelect={(value) => onChange(Number(value) as AutoLockSeconds)}
      onClose={onClose}
    />
  );
}
