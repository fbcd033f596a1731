import type { ImageSourcePropType, ViewProps } from 'react-native';

export interface ArtworkProps extends Pick<ViewProps, 'testID'> {
  /** What importing an SVG file gives. */
  readonly asset: ImageSourcePropType;
  readonly width: number;
  readonly height: number;
}
