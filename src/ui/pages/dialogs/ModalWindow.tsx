import { Modal, type ModalProps } from 'react-native';
import { useReducedMotion } from '../../motion/reducedMotion';

/** The platform's own window for a modal. */
export function ModalWindow({ animationType = 'none', ...modal }: ModalProps) {
  return <Modal {...modal} animationType={useReducedMotion() ? 'none' : animationType} />;
}
