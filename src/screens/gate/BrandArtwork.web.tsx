import { Image } from 'react-native';
import type { ArtworkProps } from './artworkProps';

/** The browser draws the file by itself, so the first page loads no SVG library. */
export function BrandArtwork({ asset, width, height, testID }: ArtworkProps) {
  return <Image aria-hidden source={asset} resizeMode="contain" testID={testID} style={{ width, height }} />;
}
