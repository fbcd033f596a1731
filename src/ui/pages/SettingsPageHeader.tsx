import type { ReactNode } from 'react';
import { tr } from '../../localization/translate';
import { useSettingsPage } from './pageContexts';
import { type EditorHeader, useNativeEditorHeader } from './useNativeEditorHeader';

interface SettingsPageHeaderProps extends EditorHeader {
  /** The screen's own header, for use outside pages. */
  readonly children?: ReactNode;
}

/** `title` is an English source text. */
export function SettingsPageHeader({ title, children, ...header }: SettingsPageHeaderProps) {
  useNativeEditorHeader({ ...header, title: tr(title) });
  return useSettingsPage() ? null : children;
}
