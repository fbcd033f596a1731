import { View } from 'react-native';
import { text, tr } from '../../localization/translate';
import { SwitchRow } from '../../ui/controls/SwitchRow';
import { ErrorText } from '../../ui/feedback/ErrorText';
import { layout, space } from '../../ui/layout/tokens';
import { useSaving } from '../../ui/pages/useSaving';
import { useSharedStyles } from '../../ui/theme/useSharedStyles';
import type { AutomaticBackupActions } from './cloudScreenProps';

interface AutomaticBackupsProps {
  readonly actions: AutomaticBackupActions;
  readonly disabled: boolean;
}

/** The switch for backups that start by themselves, and what became of the last one. */
export function AutomaticBackups({ actions, disabled }: AutomaticBackupsProps) {
  const shared = useSharedStyles();
  const { busy, error, save } = useSaving({ fallback: text('Could not save this change. Try it again.') });
  const explanation = tr(
    'When Quonda opens, it backs up to each connected account if the last backup there is more than a day old and something changed.',
  );
  const failure =
    actions.enabled && actions.error
      ? tr('The last automatic backup did not finish: {reason}', undefined, { reason: tr(actions.error) })
      : '';
  return (
    <View style={shared.card}>
      <SwitchRow
        label={actions.busy ? tr('Backing up automatically…') : tr('Automatic backups')}
        description={explanation}
        on={actions.enabled}
        disabled={disabled || busy}
        onChange={(enabled) => void save(() => actions.setEnabled(enabled))}
        last
      />
      <ErrorText message={error || failure} style={error || failure ? place : undefined} />
    </View>
  );
}

const place = { paddingHorizontal: layout.cardInset, paddingBottom: space.md };
