import type { ComponentProps } from 'react';
import { DecimalField } from '../../../ui/inputs/DecimalField';
import { browserEnter } from '../../../ui/interaction/browserEnter';
import { useThemeColors } from '../../../ui/theme/appearance';
import type { EntryField } from '../draft/entryIssue';
import type { EntryForm } from '../useEntryForm';

interface NumberFieldProps extends Omit<ComponentProps<typeof DecimalField>, 'ref' | 'style' | 'locale'> {
  readonly form: EntryForm;
  /** The place that a refusal sends the person to. */
  readonly field: EntryField;
}

/** An amount or a rate of the entry. */
export function NumberField({ form, field, editable = true, ...props }: NumberFieldProps) {
  const { inkSoft, surfaceMuted } = useThemeColors();
  return (
    <DecimalField
      {...props}
      ref={form.register(field)}
      locale={form.context.locale}
      invalid={form.isFlawed(field)}
      editable={editable && !form.saving}
      selectTextOnFocus={form.context.edited !== undefined}
      {...browserEnter(form.goOn)}
      style={!editable && { color: inkSoft, backgroundColor: surfaceMuted }}
    />
  );
}
