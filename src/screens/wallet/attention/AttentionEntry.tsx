import { StyleSheet } from 'react-native';
import type { Transaction, Wallet } from '../../../ledger/types';
import { formatDate } from '../../../localization/formattingStore';
import { tr } from '../../../localization/translate';
import { useToday } from '../../../ui/dates/useToday';
import { Icon } from '../../../ui/icons/Icon';
import { inReadingDirection } from '../../../ui/icons/inReadingDirection';
import { iconSize } from '../../../ui/layout/tokens';
import { useThemeColors } from '../../../ui/theme/appearance';
import { ActivityGroup } from '../../rows/ActivityGroup';
import { EntryDisc } from '../../rows/EntryDisc';
import { EntryLine } from '../../rows/EntryLine';
import { EntryRow } from '../../rows/EntryRow';
import { entryCategory } from '../../rows/entryCategory';
import { entryKind } from '../../rows/entryKind';
import { entryStanding } from '../../rows/entryStanding';
import { entryLabel, entryTexts } from '../../rows/entryTexts';

interface AttentionEntryProps {
  readonly wallet: Wallet;
  readonly entry: Transaction;
  readonly isFirst: boolean;
  readonly isLast: boolean;
  readonly onOpen: (entry: Transaction) => void;
}

/** An entry that waits. Its heading tells how it stands. */
export function AttentionEntry({ wallet, entry, isFirst, isLast, onOpen }: AttentionEntryProps) {
  const { muted } = useThemeColors();
  const today = useToday();
  const standing = entryStanding(entry, today);
  const kind = entryKind(entry);
  const { categoryName, categoryColor } = entryCategory(wallet, entry);
  const date = formatDate(entry.date, { month: 'short', day: 'numeric', year: 'numeric' });
  const texts = { ...entryTexts(entry, standing, today), date, status: '' };
  return (
    <ActivityGroup first={isFirst} last={isLast}>
      <EntryRow
        transaction={entry}
        standing={standing}
        texts={texts}
        label={entryLabel({ ...texts, status: tr(kind.label) }, categoryName)}
        disc={<EntryDisc icon={kind.icon} tone={kind.neutral ? 'neutral' : entry.type} />}
        line={
          <EntryLine standing={standing} status="" date={date} category={categoryName} categoryColor={categoryColor} />
        }
        end={
          <Icon name={inReadingDirection('chevron-forward')} size={iconSize.row} color={muted} style={styles.still} />
        }
        isLast={isLast}
        wholeName
        menuActions={[]}
        onPress={() => onOpen(entry)}
      />
    </ActivityGroup>
  );
}

const styles = StyleSheet.create({ still: { pointerEvents: 'none' } });
