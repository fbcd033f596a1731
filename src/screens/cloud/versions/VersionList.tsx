import { View } from 'react-native';
import type { CloudFile } from '../../../cloud/storage/storageTypes';
import { text } from '../../../localization/translate';
import { Button } from '../../../ui/controls/Button';
import { Row, RowText } from '../../../ui/controls/Row';
import { Icon } from '../../../ui/icons/Icon';
import { inReadingDirection } from '../../../ui/icons/inReadingDirection';
import { chosenProps } from '../../../ui/interaction/chosenProps';
import { iconSize } from '../../../ui/layout/tokens';
import { useFirstRows } from '../../../ui/lists/useFirstRows';
import { useThemeColors } from '../../../ui/theme/appearance';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';
import { uploadTime } from '../lastBackupLines';
import { versionSize } from './versionSizes';

interface VersionListProps {
  readonly files: readonly CloudFile[];
  readonly selected?: CloudFile | undefined;
  readonly onSelect: (file: CloudFile) => void;
  readonly disabled: boolean;
  /** What there is to say about a version besides its size. */
  readonly noteOf?: (file: CloudFile) => string;
}

const SHOWN = 50;

/** The versions of an account, the newest first. Pressing one chooses it. */
export function VersionList({ files, selected, onSelect, disabled, noteOf }: VersionListProps) {
  const shared = useSharedStyles();
  const { muted, brand } = useThemeColors();
  const { shown, showMore } = useFirstRows(files, SHOWN);
  if (files.length === 0) return null;
  return (
    <>
      <View style={shared.card}>
        {shown.map((file, position) => {
          const chosen = file.id === selected?.id;
          const details = [versionSize(file), noteOf?.(file)].filter(Boolean).join('\n');
          return (
            <Row
              key={file.id}
              selected={chosen}
              {...chosenProps(chosen, 'current')}
              disabled={disabled}
              onPress={() => onSelect(file)}
              last={position === shown.length - 1}
            >
              <RowText label={uploadTime(file)} value={details} selected={chosen} />
              <Icon
                name={chosen ? 'checkmark' : inReadingDirection('chevron-forward')}
                size={iconSize.row}
                color={chosen ? brand : muted}
              />
            </Row>
          );
        })}
      </View>
      {showMore ? (
        <Button kind="outlined" label={text('Load more versions')} disabled={disabled} onPress={showMore} />
      ) : null}
    </>
  );
}
