import { useState } from 'react';
import { Text, View } from 'react-native';
import { text, tr } from '../../localization/translate';
import { Button } from '../controls/Button';
import { ChoiceGroup } from '../controls/ChoiceGroup';
import { TextField } from '../controls/TextField';
import { LiveText } from '../interaction/LiveText';
import { onlyField } from '../interaction/onlyField';
import { Editor } from '../pages/Editor';
import { useSaving } from '../pages/useSaving';
import { useSharedStyles } from '../theme/useSharedStyles';
import { matchingOptions, type PickerOption, SLICE, shownOptions } from './pickerOptions';

interface SettingsPickerProps {
  /** English source text. */
  readonly title: string;
  readonly options: readonly PickerOption[];
  readonly selected: string;
  readonly onSelect: (value: string) => Promise<void>;
  readonly onClose: () => void;
  readonly searchable?: boolean;
  /** Names the save action, already translated. The value in force cannot be confirmed then. */
  readonly confirmLabel?: (option: PickerOption) => string;
  /** English source text. */
  readonly description?: string;
  readonly onBusyChange?: (busy: boolean) => void;
}

/** Chooses one of many and saves it. When saving fails, it stays open and says why. */
export function SettingsPicker(props: SettingsPickerProps) {
  const { title, options, selected, searchable = false, description } = props;
  const styles = useSharedStyles();
  const [search, setSearch] = useState('');
  const [choice, setChoice] = useState(selected);
  const [limit, setLimit] = useState(SLICE);
  const { busy, error, save } = useSaving({ onBusyChange: props.onBusyChange });
  const choose = async () => {
    if (await save(() => props.onSelect(choice))) props.onClose();
  };
  const matches = matchingOptions(options, search);

  const changeSearch = (next: string) => {
    setSearch(next);
    setLimit(SLICE);
  };

  return (
    <Editor
      title={title}
      back
      onClose={() => {
        if (!busy) props.onClose();
      }}
      closeDisabled={busy}
      feedbackKey={error}
      saveAction={saveActionOf(props, choice, matches, busy, () => void choose())}
    >
      <View style={styles.form}>
        {description ? <Text style={styles.explanation}>{tr(description)}</Text> : null}
        {searchable ? (
          <TextField
            {...onlyField()}
            label={tr('Search')}
            value={search}
            onChangeText={changeSearch}
            autoCorrect={false}
            editable={!busy}
          />
        ) : null}
        <ChoiceGroup
          label={tr(title)}
          options={shownOptions(matches, choice, limit)}
          value={choice}
          onChange={setChoice}
          disabled={busy}
        />
        {matches.length > limit ? (
          <Button
            kind="outlined"
            label={text('Show more choices')}
            disabled={busy}
            onPress={() => setLimit(limit + SLICE)}
          />
        ) : null}
        {matches.length === 0 ? <LiveText style={styles.explanation}>{tr('No matches')}</LiveText> : null}
      </View>
    </Editor>
  );
}

function saveActionOf(
  { options, selected, confirmLabel }: SettingsPickerProps,
  choice: string,
  matches: readonly PickerOption[],
  busy: boolean,
  onPress: () => void,
) {
  const chosen = options.find((option) => option.value === choice);
  if (!chosen) return undefined;
  const busyLabel = confirmLabel ? text('Switching wallet…') : text('Saving…');
  const hidden = !matches.includes(chosen);
  return {
    label: busy ? busyLabel : (confirmLabel?.(chosen) ?? text('Done')),
    disabled: busy || hidden || (confirmLabel !== undefined && choice === selected),
    onPress,
  };
}
