import { ActivityIndicator } from 'react-native';
import { providerReceipt } from '../../../cloud/backups/providerReceipt';
import { text, tr } from '../../../localization/translate';
import { Button } from '../../../ui/controls/Button';
import { HelpInfo } from '../../../ui/feedback/HelpInfo';
import { Section } from '../../../ui/pages/Section';
import { useThemeColors } from '../../../ui/theme/appearance';
import { ProviderCard } from '../ProviderCard';
import { PROVIDERS } from '../providers';
import { CloudSyncPanel } from '../sync/CloudSyncPanel';
import { RetentionSettings } from '../versions/RetentionSettings';
import { VersionHistory } from '../versions/VersionHistory';
import { ConnectButton } from './ConnectButton';
import type { CloudPageProps } from './pageProps';

/** What is seldom needed: old versions, the connection itself, and how synchronisation works. */
export function AdvancedPage(props: CloudPageProps) {
  const { cloud, provider, storage, versions, busy, running, run } = props;
  const { brand } = useThemeColors();
  const receipt = providerReceipt(cloud, provider);
  const shared = { versions, protectedId: receipt?.remoteFileId, disabled: busy && !versions.busy };
  return (
    <>
      <ProviderCard provider={provider} />
      {storage ? (
        <>
          <VersionHistory {...shared} />
          <RetentionSettings
            {...shared}
            key={provider}
            retention={cloud.retention?.[provider]}
            onRetention={(count) => props.onRetention(provider, count)}
          />
        </>
      ) : null}
      <Section
        title={tr('Connection settings')}
        end={running ? <ActivityIndicator aria-label={tr('Working…')} color={brand} /> : null}
      >
        <ConnectButton {...props} />
        {cloud[provider] ? (
          <Button
            kind="destructive"
            icon="log-out-outline"
            label={PROVIDERS[provider].disconnect}
            disabled={busy}
            onPress={() => void run(() => props.onDisconnect(provider))}
          />
        ) : null}
      </Section>
      <CloudSyncPanel cloud={cloud} actions={props.sync} settings onReview={() => props.onPage('sync')} />
      <HelpInfo
        title={text('Backup compatibility')}
        text={text(
          'Keep Quonda updated on devices where you restore backups. Save and test an independent copy before replacing a backup you rely on.',
        )}
      />
    </>
  );
}
