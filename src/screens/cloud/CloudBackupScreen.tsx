import { useState } from 'react';
import { asksToReconnect } from '../../cloud/storage/googleMessages';
import { supportsICloud } from '../../cloud/storage/icloudFiles';
import type { CloudStorage } from '../../cloud/storage/storageTypes';
import type { CloudProvider, CloudSettings } from '../../ledger/cloudTypes';
import { text, tr } from '../../localization/translate';
import { Segmented } from '../../ui/menus/Segmented';
import { AccessibleModal } from '../../ui/pages/AccessibleModal';
import { Editor } from '../../ui/pages/Editor';
import { PageGroups } from '../../ui/pages/PageGroups';
import { useSaving } from '../../ui/pages/useSaving';
import type { CloudScreenProps } from './cloudScreenProps';
import { AdvancedPage } from './pages/AdvancedPage';
import { ConnectButton } from './pages/ConnectButton';
import { OverviewPage } from './pages/OverviewPage';
import type { CloudPage, CloudPageProps } from './pages/pageProps';
import { RestorePage } from './pages/RestorePage';
import { ALL_PROVIDERS, PROVIDERS } from './providers';
import { SyncReviewPage } from './sync/SyncReviewPage';
import { useReviewChoices } from './sync/useReviewChoices';
import { useBackupVersions } from './versions/useBackupVersions';

const TITLES: Readonly<Record<CloudPage, string>> = {
  overview: text('Backup & sync'),
  restore: text('Restore a backup'),
  advanced: text('Advanced'),
  sync: text('Cloud sync'),
};

/** Where the vault is backed up and synchronised, and everything that can be done about it. */
export function CloudBackupScreen(props: CloudScreenProps) {
  const { cloud, fileBackup, backingUp, automaticBackups, sync, firstPage = 'overview', onClose } = props;
  const [page, setPage] = useState<CloudPage>(firstPage);
  const [provider, setProvider] = useState(() => firstProvider(cloud));
  const work = useSaving({ fallback: text('The cloud operation could not be completed.') });
  const storage = cloud[provider] && opened(() => props.openStorage(provider));
  const versions = useBackupVersions(storage);
  const picks = useReviewChoices(sync);
  const running = work.busy || backingUp;
  const busy = running || fileBackup.phase === 'exporting' || sync.busy || automaticBackups.busy || versions.busy;

  const listsVersions = page === 'restore' || page === 'advanced';
  const error = work.error || (listsVersions && versions.error) || (page === 'sync' && sync.error) || fileBackup.error;
  const asked = [error, sync.error, automaticBackups.error].some(asksToReconnect);
  const [refused, setRefused] = useState(false);
  if (asked && !refused) setRefused(true);

  const run: CloudPageProps['run'] = (task) => {
    versions.clearError();
    return work.save(task);
  };
  const goTo = (next: CloudPage) => {
    work.clearError();
    versions.clearError();
    setPage(next);
  };
  const goBack = () => {
    if (page === firstPage) return onClose();
    const stays = page === 'restore' && versions.selected !== undefined; // the list comes back first
    versions.select(undefined);
    goTo(stays ? page : 'overview');
  };
  const shown: CloudPageProps = {
    ...props,
    provider,
    storage,
    versions,
    busy,
    running,
    failed: work.error !== '',
    refused: refused && provider === 'google',
    run,
    onGoogleConnected: async (connection) => {
      await props.onGoogleConnected(connection);
      setRefused(false);
    },
    onPage: goTo,
  };
  return (
    <AccessibleModal
      visible
      presentationStyle="pageSheet"
      animationType="slide"
      onRequestClose={goBack}
      stepsBack={page !== firstPage}
    >
      <Editor key={page} title={TITLES[page]} back onClose={goBack} feedbackKey={error}>
        <PageGroups>
          {supportsICloud && page !== 'sync' ? (
            <ProviderChoice provider={provider} disabled={busy} onChange={setProvider} />
          ) : null}
          {page === 'overview' ? <OverviewPage {...shown} /> : null}
          {page === 'restore' ? <RestorePage {...shown} /> : null}
          {page === 'advanced' ? <AdvancedPage {...shown} /> : null}
          {page === 'sync' ? <SyncReviewPage actions={sync} picks={picks} /> : null}
          {page === 'sync' && shown.refused ? <ConnectButton {...shown} /> : null}
        </PageGroups>
      </Editor>
    </AccessibleModal>
  );
}

interface ProviderChoiceProps {
  readonly provider: CloudProvider;
  readonly disabled: boolean;
  readonly onChange: (provider: CloudProvider) => void;
}

function ProviderChoice({ provider, disabled, onChange }: ProviderChoiceProps) {
  return (
    <Segmented
      label={tr('Cloud provider')}
      options={ALL_PROVIDERS.map((value) => ({ value, label: tr(PROVIDERS[value].name) }))}
      value={provider}
      onChange={onChange}
      disabled={disabled}
    />
  );
}

function firstProvider({ sync, google, icloud }: CloudSettings): CloudProvider {
  if (sync) return sync.provider;
  return google || !icloud || !supportsICloud ? 'google' : 'icloud';
}

/** A connection that has to be made anew opens nothing, and says so when it is used. */
function opened(open: () => CloudStorage): CloudStorage | undefined {
  try {
    return open();
  } catch {
    return undefined;
  }
}
