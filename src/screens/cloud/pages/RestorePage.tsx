import { text, tr } from '../../../localization/translate';
import { Button } from '../../../ui/controls/Button';
import { Section } from '../../../ui/pages/Section';
import { untilEnd } from '../../../ui/pages/useEndOfPage';
import { ProviderCard } from '../ProviderCard';
import { VersionUnlockForm } from '../VersionUnlockForm';
import { LoadVersions } from '../versions/LoadVersions';
import { VersionList } from '../versions/VersionList';
import { ConnectButton } from './ConnectButton';
import type { CloudPageProps } from './pageProps';

/** Chooses a version, and then takes what opens it. */
export function RestorePage(props: CloudPageProps) {
  const { provider, storage, versions, busy, running, failed, refused, run, onRestore, onPage } = props;
  const { selected, files = [], select } = versions;
  return (
    <>
      <ProviderCard provider={provider} />
      {!storage ? <ConnectButton {...props} /> : null}
      {storage && selected ? (
        <Section title={tr('Unlock this backup')}>
          <VersionUnlockForm
            key={selected.id}
            version={selected}
            busy={running} // a sync that begins by itself must not take a letter from somebody who types
            invalid={failed}
            opensCopy
            onUnlock={(secret, recovery, end) =>
              run(() => untilEnd(end, onRestore(provider, secret, recovery, selected.id, end)))
            }
          />
          <Button
            kind="outlined"
            icon="folder-open-outline"
            label={text('Choose another backup')}
            disabled={busy}
            onPress={() => {
              select(undefined);
              onPage('restore'); // without what was said of the other one
            }}
          />
        </Section>
      ) : null}
      {storage && !selected ? (
        <Section title={tr('Choose a backup version')}>
          <LoadVersions versions={versions} disabled={busy && !versions.busy} />
          <VersionList files={files} disabled={busy} onSelect={select} />
        </Section>
      ) : null}
      {storage && refused ? <ConnectButton {...props} /> : null}
    </>
  );
}
