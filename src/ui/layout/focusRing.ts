import { space } from './tokens';

/** With this property, empty text, an element draws the ring around its focus inside its edges. */
export const RING_INSIDE = '--quonda-ring-inside';

/** What a scrolling part keeps free at its edges, or it would cut rings off there. */
export const RING_ROOM = space.sm;
