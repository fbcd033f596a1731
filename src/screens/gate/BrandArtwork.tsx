import { LocalSvg } from 'react-native-svg/css';
import type { ArtworkProps } from './artworkProps';

/** Draws a picture that is kept as an SVG file, at any size. Screen readers pass over it. */
export function BrandArtwork(props: ArtworkProps) {
  return <LocalSvg aria-hidden {...props} />;
}
