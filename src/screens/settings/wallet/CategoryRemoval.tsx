import { Text } from 'react-native';
import { text, tr } from '../../../localization/translate';
import { Button } from '../../../ui/controls/Button';
import { useFocusedHeading } from '../../../ui/interaction/useFocusedHeading';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';

interface CategoryRemovalProps {
  readonly busy: boolean;
  readonly onConfirm: () => void;
  readonly onCancel: () => void;
}

export function CategoryRemoval({ busy, onConfirm, onCancel }: CategoryRemovalProps) {
  const shared = useSharedStyles();
  const beginning = useFocusedHeading(undefined);
  return (
    <>
      <Text ref={beginning} style={shared.explanation}>
        {tr('Remove this unused category? No financial records will be deleted.')}
      </Text>
      <Button kind="delete" label={text('Confirm category removal')} busy={busy} onPress={onConfirm} />
      <Button kind="outlined" label={text('Cancel')} disabled={busy} onPress={onCancel} />
    </>
  );
}
