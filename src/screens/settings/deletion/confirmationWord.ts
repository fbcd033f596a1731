import { currentLanguage } from '../../../localization/presentation';
import { text, tr } from '../../../localization/translate';

/** What somebody types to show that they mean it, in the app's language. */
export const confirmationWord = () => tr(text('DELETE'));

export function isConfirmed(typed: string): boolean {
  const capitals = (word: string) => word.toLocaleUpperCase(currentLanguage());
  return capitals(typed.trim()) === capitals(confirmationWord());
}
