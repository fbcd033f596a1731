import { useState } from 'react';
import { View } from 'react-native';
import { text, tr } from '../../../localization/translate';
import { SettingsRow } from '../../../ui/controls/SettingsRow';
import { ErrorText } from '../../../ui/feedback/ErrorText';
import { HelpInfo } from '../../../ui/feedback/HelpInfo';
import { LiveText } from '../../../ui/interaction/LiveText';
import { Section } from '../../../ui/pages/Section';
import { useSaving } from '../../../ui/pages/useSaving';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';

interface DownloadedEstimatesProps {
  readonly onClear: () => Promise<void>;
  readonly onBusyChange: (busy: boolean) => void;
}

/** The estimates that were looked up stay on the device, and can be forgotten. */
export function DownloadedEstimates({ onClear, onBusyChange }: DownloadedEstimatesProps) {
  const shared = useSharedStyles();
  const [cleared, setCleared] = useState(false);
  const { busy, error, save } = useSaving({ onBusyChange });
  const clear = async () => {
    setCleared(false);
    setCleared(await save(onClear));
  };
  return (
    <Section title={tr('Downloaded estimates')}>
      <HelpInfo
        title={text('Stored reference estimates')}
        text={text(
          'Downloaded public estimates are cached separately for up to a year, with a 256-item limit. Recent dates are checked daily when you request them. No background download is promised. Saved entries keep their own rate and source details; new rates never rewrite them.',
        )}
      />
      <View style={shared.card}>
        <SettingsRow
          last
          destructive
          icon="trash-outline"
          trailing={null}
          label={tr('Clear downloaded estimates')}
          disabled={busy}
          onPress={() => void clear()}
        />
      </View>
      {cleared ? (
        <LiveText style={shared.muted}>
          {tr('Saved reference estimates cleared. Your entries have not changed.')}
        </LiveText>
      ) : null}
      {error ? (
        <ErrorText message={text('The reference cache could not be cleared. Your entries have not changed.')} />
      ) : null}
    </Section>
  );
}
