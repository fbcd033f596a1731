import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CloudFile } from '../../../cloud/storage/storageTypes';
import { text, tr } from '../../../localization/translate';
import { Button } from '../../../ui/controls/Button';
import { Row, RowText } from '../../../ui/controls/Row';
import { TextButton } from '../../../ui/controls/TextButton';
import { RiskNotice } from '../../../ui/feedback/RiskNotice';
import { layout, space } from '../../../ui/layout/tokens';
import { useFirstRows } from '../../../ui/lists/useFirstRows';
import { Section } from '../../../ui/pages/Section';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';
import { uploadTime } from '../lastBackupLines';
import { LoadVersions } from './LoadVersions';
import { newestOfEachVault } from './newestOfEachVault';
import type { BackupVersions } from './useBackupVersions';
import { versionSize } from './versionSizes';

interface VersionHistoryProps {
  readonly versions: BackupVersions;
  /** The version that the vault itself relies on. */
  readonly protectedId: string | undefined;
  readonly disabled: boolean;
}

const SHOWN = 50;

/** Every version in the account, each with the way to remove it. */
export function VersionHistory({ versions, protectedId, disabled }: VersionHistoryProps) {
  const shared = useSharedStyles();
  const { files = [], busy, remove } = versions;
  const [chosen, ask] = useState<CloudFile>();
  const asked = files.find((file) => file === chosen); // a new list asks anew
  const { shown, showMore } = useFirstRows(files, SHOWN);
  const kept = keptVersions(files, protectedId);
  const resting = disabled || busy;
  const confirm = async (file: CloudFile) => {
    if (await remove([file])) ask(undefined);
  };
  return (
    <Section title={tr('Backup history')}>
      <LoadVersions versions={versions} disabled={disabled} />
      {shown.length > 0 ? (
        <View style={shared.card}>
          {shown.map((file, position) => {
            const isKept = kept.has(file.id);
            const isLast = position === shown.length - 1;
            return (
              <View key={file.id}>
                <Row last={isLast || asked === file}>
                  <RowText
                    label={uploadTime(file)}
                    value={[versionSize(file), isKept ? tr('Kept for recovery') : ''].join('\n').trim()}
                  />
                  {isKept ? null : (
                    <TextButton
                      quiet
                      label={text('Remove this version')}
                      disabled={resting || asked !== undefined}
                      onPress={() => ask(file)}
                    />
                  )}
                </Row>
                {asked === file ? (
                  <View style={styles.question}>
                    <RiskNotice message={text('Permanently remove this backup version? This cannot be undone.')} />
                    <Button
                      kind="delete"
                      label={text('Confirm version removal')}
                      busy={busy}
                      disabled={disabled}
                      onPress={() => void confirm(file)}
                    />
                    <Button kind="outlined" label={text('Cancel')} disabled={resting} onPress={() => ask(undefined)} />
                  </View>
                ) : null}
              </View>
            );
          })}
        </View>
      ) : null}
      {showMore ? (
        <Button kind="outlined" label={text('Load more versions')} disabled={resting} onPress={showMore} />
      ) : null}
    </Section>
  );
}

/** Those, and the version that the vault's own record names. */
export function keptVersions(files: readonly CloudFile[], protectedId: string | undefined): ReadonlySet<string> {
  return new Set([...newestOfEachVault(files), ...(protectedId === undefined ? [] : [protectedId])]);
}

const styles = StyleSheet.create({
  question: { gap: space.md, paddingHorizontal: layout.cardInset, paddingBottom: layout.cardInset },
});
