import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { tr } from '../../../localization/translate';
import { Primary } from '../../../ui/controls/Button';
import { Editor } from '../../../ui/pages/Editor';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';

/** What every page that changes how the vault opens is told. */
export interface TaskProps {
  readonly onClose: () => void;
  /** Takes what has happened, as English source text. */
  readonly onDone: (message: string) => void;
}

interface TaskPageProps {
  /** English source texts. */
  readonly title: string;
  readonly explanation: string;
  readonly action: string;
  readonly error: string;
  readonly busy: boolean;
  readonly ready: boolean;
  readonly onSubmit: () => void;
  readonly onClose: () => void;
  readonly children: ReactNode;
  /** What a failure brings. It stands behind the button, which stays where it was pressed. */
  readonly foot?: ReactNode;
}

/** Explains a change, asks for what it needs and starts it. */
export function TaskPage({ title, explanation, action, error, busy, ready, children, foot, ...page }: TaskPageProps) {
  const shared = useSharedStyles();
  return (
    <Editor title={title} back closeDisabled={busy} feedbackKey={error} onClose={page.onClose}>
      <View style={shared.form}>
        <Text style={shared.explanation}>{tr(explanation)}</Text>
        {children}
        <Primary label={action} busy={busy} disabled={!ready && !busy} onPress={page.onSubmit} />
        {foot}
      </View>
    </Editor>
  );
}
