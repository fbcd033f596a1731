import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { text, tr } from '../../../localization/translate';
import { Button } from '../../../ui/controls/Button';
import { Disclosure } from '../../../ui/controls/Disclosure';
import { HelpInfo } from '../../../ui/feedback/HelpInfo';
import { layout, space } from '../../../ui/layout/tokens';
import { Chip } from '../../../ui/menus/Chip';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';
import { findServiceNames, SERVICE_NAMES } from './serviceNames';

const PAGE_SIZE = 6;

interface ServiceNameSuggestionsProps {
  /** What the name is so far. */
  readonly query: string;
  readonly disabled: boolean;
  readonly onSelect: (name: string) => void;
}

/** Offers names of well-known services for an expense that repeats. */
export function ServiceNameSuggestions({ query, disabled, onSelect }: ServiceNameSuggestionsProps) {
  const shared = useSharedStyles();
  return (
    <View style={shared.card}>
      <Disclosure icon="list-outline" label={tr('Choose a service name (optional)')} disabled={disabled}>
        {(close) => (
          <View style={styles.panel}>
            <HelpInfo
              title={text('Service names')}
              text={text(
                'Suggestions fill only the name. They do not connect accounts, find subscriptions or group payments. Enter your own amount and billing dates. You can always type a different name.',
              )}
            />
            <Text style={shared.muted}>{tr('Type in the Name field to search, or keep your own name.')}</Text>
            <Suggestions
              key={query} // another name begins on the first page again
              query={query}
              disabled={disabled}
              onSelect={(name) => {
                onSelect(name);
                close();
              }}
            />
          </View>
        )}
      </Disclosure>
    </View>
  );
}

function Suggestions({ query, disabled, onSelect }: ServiceNameSuggestionsProps) {
  const shared = useSharedStyles();
  const [second, setSecond] = useState(false);
  const services = findServiceNames(query, SERVICE_NAMES.length);
  if (services.length === 0)
    return <Text style={shared.muted}>{tr('No suggested name. Your own name works too.')}</Text>;
  const start = second ? PAGE_SIZE : 0;
  return (
    <>
      <View style={styles.names}>
        {services.slice(start, start + PAGE_SIZE).map(({ id, name }) => (
          <Chip
            key={id}
            label={name}
            accessibilityLabel={tr('Use {name}', undefined, { name: { kind: 'user', value: name } })}
            disabled={disabled}
            onPress={() => onSelect(name)}
          />
        ))}
      </View>
      {services.length > PAGE_SIZE ? (
        <Button
          kind="outlined"
          label={second ? text('Previous suggestions') : text('More suggestions')}
          onPress={() => setSecond(!second)}
        />
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  panel: { gap: space.sm, paddingHorizontal: layout.cardInset, paddingBottom: layout.cardInset },
  names: { flexDirection: 'row', flexWrap: 'wrap', gap: space.sm },
});
