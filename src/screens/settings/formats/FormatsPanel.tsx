import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { Wallet } from '../../../ledger/types';
import type { FormattingPreferences } from '../../../localization/presentation';
import { text, tr } from '../../../localization/translate';
import { deviceLocale } from '../../../platform/locale';
import { ErrorText } from '../../../ui/feedback/ErrorText';
import { space } from '../../../ui/layout/tokens';
import { Editor } from '../../../ui/pages/Editor';
import { PageGroups } from '../../../ui/pages/PageGroups';
import type { Saving } from '../../../ui/pages/useSaving';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';
import { FormatsPreview } from './FormatsPreview';

/** The wallet or the device: whose formats a panel changes. */
export interface FormatsOwner {
  readonly device: boolean;
  readonly formats: FormattingPreferences;
  readonly change: (patch: Partial<FormattingPreferences>) => Promise<void>;
}

interface FormatsPanelProps {
  /** English source text. */
  readonly title: string;
  /** English source text: what the choices apply to. */
  readonly note?: string;
  readonly back?: boolean;
  readonly owner: FormatsOwner;
  readonly state: Wallet;
  readonly saving: Saving;
  readonly onClose: () => void;
  /** The rows. */
  readonly children: ReactNode;
}

/** Rows that change formats, above a preview of them. */
export function FormatsPanel({
  title,
  note,
  back = false,
  owner,
  state,
  saving,
  onClose,
  children,
}: FormatsPanelProps) {
  const shared = useSharedStyles();
  const { formats, device } = owner;
  const { languageOverride = 'app' } = state.settings;
  const notes = [
    text('Changing app language also updates scheduled reminders and restarts their interval.'),
    note,
    languageOverride !== 'app' &&
      text('This wallet has its own language choice. You can change it in Customize formats.'),
  ].filter((line) => typeof line === 'string');
  return (
    <Editor title={title} back={back} onClose={onClose} closeDisabled={saving.busy}>
      <PageGroups>
        <View style={styles.group}>
          <View style={shared.card}>{children}</View>
          <ErrorText message={saving.error} />
          {notes.map((line) => (
            <Text key={line} style={shared.muted}>
              {tr(line)}
            </Text>
          ))}
        </View>
        <FormatsPreview
          device={device}
          formats={formats.regionMode === 'device' ? { ...formats, locale: deviceLocale() } : formats}
        />
      </PageGroups>
    </Editor>
  );
}

const styles = StyleSheet.create({
  group: { gap: space.md },
});
