import { useState } from 'react';
import { Text, View } from 'react-native';
import { text, tr } from '../../../localization/translate';
import { Button, Primary } from '../../../ui/controls/Button';
import { PhraseBox } from '../../../ui/controls/PhraseBox';
import { TextField } from '../../../ui/controls/TextField';
import { ErrorText } from '../../../ui/feedback/ErrorText';
import { RiskNotice } from '../../../ui/feedback/RiskNotice';
import { browserEnter } from '../../../ui/interaction/browserEnter';
import { secretInputProps } from '../../../ui/interaction/secretInputProps';
import { useRefusal } from '../../../ui/interaction/useRefusal';
import { AccessibleModal } from '../../../ui/pages/AccessibleModal';
import { Editor } from '../../../ui/pages/Editor';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';
import type { RecoveryReplacement } from '../../../vault/security/credentialChange';
import { areWordsOf, WRONG_WORDS } from '../../../vault/security/phraseWords';
import { useKeyWork } from '../useKeyWork';
import type { TaskProps } from './TaskPage';

/** What a new phrase comes with: itself alone, or a whole new set of keys. */
type ReplacementKind = 'phrase' | 'encryption';

interface NewPhraseProps extends TaskProps {
  readonly kind: ReplacementKind;
  readonly replacement: RecoveryReplacement;
}

/** Shows a new recovery phrase above the page that asked for it. */
export function NewPhrasePage({
  replacement,
  ...page
}: Omit<NewPhraseProps, 'replacement'> & { readonly replacement: RecoveryReplacement | undefined }) {
  return (
    <AccessibleModal
      visible={replacement !== undefined}
      animationType="slide"
      presentationStyle="pageSheet"
      onRequestClose={page.onClose}
    >
      {replacement ? <NewPhrase {...page} replacement={replacement} /> : null}
    </AccessibleModal>
  );
}

const TEXTS = {
  phrase: {
    explanation: text(
      'Your current recovery phrase keeps working until you confirm this replacement. Save these {count} words offline in order.',
    ),
    confirm: text('Activate saved phrase'),
    keep: text('Keep current phrase'),
  },
  encryption: {
    explanation: text(
      'Save these {count} words offline in order. Confirming will re-encrypt every local wallet and lock Quonda. Your new passphrase and this phrase will then unlock it.',
    ),
    confirm: text('Re-encrypt all wallets and lock'),
    keep: text('Keep current encryption'),
  },
} as const;

function NewPhrase({ kind, replacement, onClose, onDone }: NewPhraseProps) {
  const shared = useSharedStyles();
  const { phrase, confirmationIndexes } = replacement;
  const [typed, setTyped] = useState<readonly string[]>(() => confirmationIndexes.map(() => ''));
  const { busy, error, save } = useKeyWork();
  const words = phrase.split(' ');
  const ready = [12, 24].includes(words.length) && areWordsOf(phrase, confirmationIndexes, typed);
  const [refused, refuse] = useRefusal(typed);
  const confirm = async () => {
    if (!ready) return refuse();
    if (await save(() => replacement.confirm(typed))) onDone(REPLACED);
  };
  return (
    <Editor title={text('New recovery phrase')} back closeDisabled={busy} feedbackKey={error} onClose={onClose}>
      <View style={shared.form}>
        <Text style={shared.explanation}>{tr(TEXTS[kind].explanation, undefined, { count: words.length })}</Text>
        <PhraseBox words={words} busy={busy} />
        <RiskNotice
          message={text(
            'Quonda cannot restore this phrase. Write it down offline in order. Losing it and your passphrase permanently loses access.',
          )}
        />
        {confirmationIndexes.map((index, place) => (
          <TextField
            {...secretInputProps}
            {...browserEnter(confirm)}
            key={index}
            label={tr('Recovery word {position}', undefined, { position: index + 1 })}
            value={typed[place]}
            onChangeText={(word) => setTyped((before) => before.map((other, at) => (at === place ? word : other)))}
            invalid={refused && !areWordsOf(phrase, [index], [typed[place] ?? ''])}
            editable={!busy}
            style={LEFT_TO_RIGHT}
          />
        ))}
        <ErrorText lines={1} message={refused ? WRONG_WORDS : ''} />
        <Primary
          label={TEXTS[kind].confirm}
          busyLabel={text('Saving replacement…')}
          busy={busy}
          disabled={!ready && !busy}
          onPress={confirm}
        />
        <Button kind="outlined" label={TEXTS[kind].keep} disabled={busy} onPress={onClose} />
      </View>
    </Editor>
  );
}

const REPLACED = text(
  'Recovery phrase replaced. Export a new encrypted backup. Older backups still use their original credentials.',
);

/** As the words stand in the phrase. */
const LEFT_TO_RIGHT = { textAlign: 'left', writingDirection: 'ltr' } as const;
