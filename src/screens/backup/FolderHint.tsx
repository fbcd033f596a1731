import { Platform, type StyleProp, Text, type TextStyle } from 'react-native';
import { tr } from '../../localization/translate';

/** From Android 11 on, whose window for choosing a folder opens there all the same. */
const KEEPS_DOWNLOADS = Platform.OS === 'android' && Platform.Version >= 30;

/** Stands where somebody is about to choose the folder for a backup. */
export function FolderHint({ style }: { readonly style: StyleProp<TextStyle> }) {
  if (!KEEPS_DOWNLOADS) return null;
  return (
    <Text style={style}>
      {tr('You can save a backup in a folder inside “Downloads”, but not directly in “Downloads”.')}
    </Text>
  );
}
