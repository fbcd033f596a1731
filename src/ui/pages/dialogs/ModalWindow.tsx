import { Modal } from 'react-native';
import { useReducedMotion } from '../../motion/reducedMotion';
import type { ModalWindowProps } from './modalWindowProps';

/** The platform's own window for a modal. */
export function ModalWindow({ animationType = 'none', short: _, ...modal }: ModalWindowProps) {
  return <Modal {...modal} animationType={useReducedMotion() ? 'none' : animationType} />;
}
