type Side = 'top' | 'bottom' | 'left' | 'right';

/** A background that turns solid towards one side: what scrolls below it fades out on the way there. */
export function fade(side: Side, color: string, solidFrom: `${number}%` | `${number}px` = '100%'): string {
  return `linear-gradient(to ${side}, ${color}00, ${color} ${solidFrom})`;
}
