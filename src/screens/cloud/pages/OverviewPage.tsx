import { useContext, useEffect, useState } from 'react';
import { View } from 'react-native';
import { providerReceipt } from '../../../cloud/backups/providerReceipt';
import { text, tr } from '../../../localization/translate';
import { Button } from '../../../ui/controls/Button';
import { SettingsRows } from '../../../ui/controls/SettingsRows';
import { HelpInfo } from '../../../ui/feedback/HelpInfo';
import { useAccessibilityAnnouncement } from '../../../ui/interaction/useAccessibilityAnnouncement';
import { TabShownContext } from '../../../ui/layout/screenArea';
import { layout, space } from '../../../ui/layout/tokens';
import { BackupStatusLine } from '../../backup/BackupStatusLine';
import { howToJoinOtherDevice } from '../../backup/joinDevices';
import { AutomaticBackups } from '../AutomaticBackups';
import { lastBackupLines } from '../lastBackupLines';
import { ProviderCard } from '../ProviderCard';
import { PROVIDERS } from '../providers';
import { CloudSyncPanel } from '../sync/CloudSyncPanel';
import { ConnectButton } from './ConnectButton';
import type { CloudPageProps } from './pageProps';

/** How the vault stands in the cloud, with what is done most. */
export function OverviewPage(props: CloudPageProps) {
  const { cloud, provider, storage, busy, running, refused, backingUp, backupLine, backupBasis, run, onPage } = props;
  const [news, setNews] = useState('');
  const shown = useContext(TabShownContext);
  // The page stays drawn behind other tabs, and whoever comes back wants to read how the backup stands by now.
  useEffect(() => (shown ? () => setNews('') : undefined), [shown]);
  const receipt = providerReceipt(cloud, provider);
  // Two lines in any case, so that the rows below stay where they are.
  const [lastBackup = '', freshness = '\u00A0'] = lastBackupLines(receipt, backupBasis, storage?.account);
  const outcome = news && receipt?.basis === backupBasis ? tr(news) : undefined;
  useAccessibilityAnnouncement(outcome);
  const backUp = async () => {
    setNews('');
    if (await run(() => props.onBackUp(provider))) setNews(PROVIDERS[provider].backedUp);
  };
  return (
    <>
      <ProviderCard provider={provider}>
        <View style={inside}>
          <BackupStatusLine {...backupLine} notes={[lastBackup, outcome ?? freshness]} />
          {cloud[provider] ? (
            <>
              <Button
                icon="cloud-upload-outline"
                label={text('Back up now')}
                busy={backingUp}
                disabled={busy && !backingUp}
                onPress={() => void backUp()}
              />
              <Button
                kind="outlined"
                icon="cloud-download-outline"
                label={text('Restore a backup')}
                disabled={busy}
                onPress={() => onPage('restore')}
              />
            </>
          ) : null}
          {!cloud[provider] || refused ? <ConnectButton {...props} /> : null}
        </View>
      </ProviderCard>
      {cloud.google || cloud.icloud ? (
        <AutomaticBackups
          actions={props.automaticBackups}
          disabled={running || props.fileBackup.phase === 'exporting'}
        />
      ) : null}
      <CloudSyncPanel cloud={cloud} actions={props.sync} onReview={() => onPage('sync')} />
      <SettingsRows
        rows={[{ icon: 'settings-outline', label: tr('Advanced'), disabled: busy, onPress: () => onPage('advanced') }]}
      />
      <HelpInfo
        title={text('How backup and sync work')}
        text={{
          shown: [
            tr(
              'Each backup creates an independent encrypted recovery point. Sync merges changes while the app is open and unlocked. Your passphrase stays on this device.',
            ),
            howToJoinOtherDevice(),
          ].join('\n\n'),
        }}
      />
    </>
  );
}

const inside = { padding: layout.cardInset, gap: space.md };
