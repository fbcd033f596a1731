import { useState } from 'react';
import { Text, View } from 'react-native';
import type { CloudSettings, SyncSettings } from '../../../ledger/cloudTypes';
import { text, tr } from '../../../localization/translate';
import { Button } from '../../../ui/controls/Button';
import { SwitchRow } from '../../../ui/controls/SwitchRow';
import { ErrorText } from '../../../ui/feedback/ErrorText';
import { StatusLine } from '../../../ui/feedback/StatusLine';
import { UnseenNews } from '../../../ui/interaction/UnseenNews';
import { layout, space } from '../../../ui/layout/tokens';
import { Section } from '../../../ui/pages/Section';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';
import type { SyncActions } from '../cloudScreenProps';
import { momentText } from '../lastBackupLines';
import { ALL_PROVIDERS, PROVIDERS } from '../providers';
import { OfflineLine } from './OfflineLine';

interface CloudSyncPanelProps {
  readonly cloud: CloudSettings;
  readonly actions: SyncActions;
  /** With the switches that change how it works. */
  readonly settings?: boolean;
  readonly onReview: () => void;
}

/** Whether the vault is synchronised, with whom and since when. */
export function CloudSyncPanel({ cloud, actions, settings = false, onReview }: CloudSyncPanelProps) {
  const shared = useSharedStyles();
  const { busy, review, error } = actions;
  return (
    <Section title={tr('Cloud sync')}>
      <View style={shared.card}>
        {cloud.sync ? (
          <Synced sync={cloud.sync} actions={actions} settings={settings} />
        ) : (
          <Offer cloud={cloud} actions={actions} />
        )}
        {review ? (
          <View style={foot}>
            <Button kind="outlined" label={text('Review sync conflicts')} disabled={busy} onPress={onReview} />
          </View>
        ) : null}
      </View>
      <ErrorText message={error} />
    </Section>
  );
}

interface SyncedProps {
  readonly sync: SyncSettings;
  readonly actions: SyncActions;
  readonly settings: boolean;
}

function Synced({ sync, actions, settings }: SyncedProps) {
  const { busy, offline, checkedAt, configure, now } = actions;
  const [asked, setAsked] = useState<SyncActions>();
  const last = [sync.lastSyncedAt, checkedAt].filter(Boolean).sort().at(-1);
  const automatic = tr('Automatic while open and unlocked');
  return (
    <>
      <View style={head}>
        <StatusLine
          icon="sync-outline"
          text={tr(PROVIDERS[sync.provider].name)}
          notes={[
            ...(settings ? [] : [sync.automatic ? automatic : tr('Manual sync')]),
            last ? tr('Last synced: {date}', undefined, { date: momentText(last) }) : tr('Not synced yet'),
          ]}
        />
        <OfflineLine offline={offline} />
      </View>
      {settings ? (
        <SwitchRow
          label={automatic}
          on={sync.automatic}
          disabled={busy}
          onChange={(on) => configure(sync.provider, on)}
          last
        />
      ) : null}
      <View style={foot}>
        <Button
          kind="outlined"
          label={text('Sync now')}
          busy={busy}
          busyLabel={text('Syncing…')}
          onPress={() => {
            setAsked(actions);
            now();
          }}
        />
        {settings ? (
          <Button
            kind="outlined"
            label={text('Turn off sync')}
            disabled={busy}
            onPress={() => configure(undefined, false)}
          />
        ) : null}
      </View>
      <UnseenNews text={outcome(asked, actions)} />
    </>
  );
}

/** What has come of "Sync now". A failure and a missing connection tell of themselves. */
function outcome(asked: SyncActions | undefined, { review, checkedAt }: SyncActions): string {
  if (!asked) return '';
  if (review && review !== asked.review) return tr('Review sync conflicts');
  return checkedAt === asked.checkedAt ? '' : tr('Sync completed.');
}

/** Only a provider that is connected can be synchronised with. */
function Offer({ cloud, actions }: { readonly cloud: CloudSettings; readonly actions: SyncActions }) {
  const shared = useSharedStyles();
  const connected = ALL_PROVIDERS.filter((provider) => cloud[provider]);
  return (
    <View style={head}>
      <Text style={shared.explanation}>
        {tr('Sync is off. Enable it to share changes while Quonda is open and unlocked.')}
      </Text>
      {connected.map((provider) => (
        <Button
          key={provider}
          kind="outlined"
          label={PROVIDERS[provider].enableSync}
          disabled={actions.busy}
          onPress={() => actions.configure(provider, true)}
        />
      ))}
    </View>
  );
}

const head = { padding: layout.cardInset, gap: space.md };
const foot = { paddingHorizontal: layout.cardInset, paddingBottom: layout.cardInset, gap: space.md };
