import type { HostInstance } from 'react-native';
import { moveAccessibilityFocus } from '../../../ui/interaction/moveAccessibilityFocus';
import { useShowInForm } from '../../../ui/pages/FormScrollView';
import type { EntryField } from '../draft/entryIssue';
import type { EntryForm } from '../useEntryForm';

/** The `ref` of a field that holds no text to type, or of its heading: a person who is sent there finds it in view. */
export function useFieldPart(form: EntryForm, field: EntryField): (node: HostInstance | null) => void {
  const showInForm = useShowInForm();
  const register = form.register(field);
  return (node) => {
    const focus = () => {
      moveAccessibilityFocus(node);
      if (node) showInForm(node);
    };
    register(node && { focus });
  };
}
