import { Text, type TextProps } from 'react-native';
import { readAtOnce, readWhenChanged } from './readAloud';
import { useAccessibilityAnnouncement } from './useAccessibilityAnnouncement';

interface LiveTextProps extends TextProps {
  /** An alert, which is read at once. */
  readonly urgent?: boolean;
  readonly children: string;
}

/** Tells what has just happened, also to somebody who does not see it. */
export function LiveText({ urgent = false, ...text }: LiveTextProps) {
  useAccessibilityAnnouncement(text.children);
  return <Text {...(urgent ? readAtOnce : readWhenChanged)} {...text} />;
}
