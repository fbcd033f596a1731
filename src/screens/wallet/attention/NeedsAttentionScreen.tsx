import { StyleSheet, Text, View } from 'react-native';
import type { DateKey, Transaction, Wallet } from '../../../ledger/types';
import { formatUiNumber } from '../../../localization/formatDates';
import { text, tr } from '../../../localization/translate';
import { useToday } from '../../../ui/dates/useToday';
import { EmptyState } from '../../../ui/feedback/EmptyState';
import { heading } from '../../../ui/interaction/heading';
import { layout, radius, space, type } from '../../../ui/layout/tokens';
import { LongList } from '../../../ui/lists/LongList';
import { SettingsLayout, useSettingsScrollInsets } from '../../../ui/pages/SettingsLayout';
import { SheetHeader } from '../../../ui/pages/SheetHeader';
import { createThemedStyles } from '../../../ui/theme/createThemedStyles';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';
import { AttentionEntry } from './AttentionEntry';
import { attentionGroups, type PendingEntries, pendingEntries } from './pendingEntries';

interface NeedsAttentionScreenProps {
  readonly wallet: Wallet;
  readonly onClose: () => void;
  readonly onOpenEntry: (entry: Transaction) => void;
}

/** Asks about every entry whose money should have moved, and shows what is planned. */
export function NeedsAttentionScreen({ wallet, onClose, onOpenEntry }: NeedsAttentionScreenProps) {
  const shared = useSharedStyles();
  const scrollInsets = useSettingsScrollInsets(shared.modalContent);
  const today = useToday();
  const entries = pendingEntries(wallet.transactions, today);
  const rows = attentionRows(entries, today);
  return (
    <SettingsLayout scrollUnderTabBar style={shared.safe}>
      <SheetHeader back title={tr('Needs attention')} onClose={onClose} />
      <LongList
        rows={{ rowCount: rows.length, getRow: (index) => rows[index] as AttentionRow }}
        limit={rows.length}
        drawRow={({ key, ...row }) =>
          row.kind === 'heading' ? (
            <GroupHeading title={row.title} count={row.count} />
          ) : (
            <AttentionEntry {...row} wallet={wallet} onOpen={onOpenEntry} />
          )
        }
        onEndReached={() => undefined}
        header={<Introduction entries={entries} />}
        style={shared.flex}
        contentContainerStyle={[shared.modalContent, scrollInsets]}
      />
    </SettingsLayout>
  );
}

function Introduction({ entries: { due, upcoming } }: { readonly entries: PendingEntries }) {
  const shared = useSharedStyles();
  if (due.length > 0) return <Text style={shared.explanation}>{tr('Choose an entry to review.')}</Text>;
  return (
    <EmptyState
      icon="checkmark"
      title={text('You’re all caught up')}
      text={
        upcoming.length > 0
          ? text('No entries due today. Your future plans are below.')
          : text('No entries to review or planned for later.')
      }
    />
  );
}

function GroupHeading({ title, count }: { readonly title: string; readonly count: number }) {
  const styles = useStyles();
  return (
    <View style={styles.heading}>
      <Text
        {...heading(2)}
        aria-label={`${tr(title)}, ${tr('{count} entries', undefined, { count })}`}
        style={styles.title}
      >
        {tr(title)}
      </Text>
      <Text aria-hidden style={styles.count}>
        {formatUiNumber(count)}
      </Text>
    </View>
  );
}

type AttentionRow =
  | { readonly kind: 'heading'; readonly key: string; readonly title: string; readonly count: number }
  | {
      readonly kind: 'entry';
      readonly key: string;
      readonly entry: Transaction;
      readonly isFirst: boolean;
      readonly isLast: boolean;
    };

/** Each group that has entries, below its heading. */
function attentionRows(entries: PendingEntries, day: DateKey): readonly AttentionRow[] {
  const { past, today, planned } = attentionGroups(entries, day);
  return [
    ...group(text('Past due'), past),
    ...group(text('Today'), today),
    ...group(text('Planned (entries)'), planned),
  ];
}

function group(title: string, entries: readonly Transaction[]): readonly AttentionRow[] {
  if (entries.length === 0) return [];
  const last = entries.length - 1;
  return [
    { kind: 'heading', key: title, title, count: entries.length },
    ...entries.map((entry, position) => ({
      kind: 'entry' as const,
      key: entry.id,
      entry,
      isFirst: position === 0,
      isLast: position === last,
    })),
  ];
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    heading: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: space.sm,
      paddingHorizontal: layout.cardInset,
      paddingTop: space.xl,
      paddingBottom: space.sm,
    },
    title: { flexShrink: 1, color: colors.ink, ...type.label },
    count: {
      minWidth: 24,
      borderRadius: radius.round,
      paddingHorizontal: space.sm,
      color: colors.inkSoft,
      backgroundColor: colors.surfaceMuted,
      ...type.caption,
      textAlign: 'center',
    },
  }),
);
