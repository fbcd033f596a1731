import type { ModalProps } from 'react-native';

export interface ModalWindowProps extends ModalProps {
  /** The content is short and no list of its own, so a browser's sheet is only as high. Phones have one height for all. */
  readonly short?: boolean;
}
