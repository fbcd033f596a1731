import { AccessibleModal } from './AccessibleModal';
import type { SidePageProps } from './sidePageProps';

/** How much of the content's width it takes. */
export const SIDE_PAGE_WIDTH = 0;

/** A page over everything: phones have no room beside the tabs. */
export function SidePage({ visible, onRequestClose, stepsBack, children }: SidePageProps) {
  return (
    <AccessibleModal
      nativeEditor
      visible={visible}
      presentationStyle="fullScreen"
      animationType="slide"
      statusBarTranslucent
      navigationBarTranslucent
      onRequestClose={onRequestClose}
      stepsBack={stepsBack}
    >
      {children}
    </AccessibleModal>
  );
}
