import { useRef, useState } from 'react';
import { type HostInstance, StyleSheet, Text, View } from 'react-native';
import { isRtl } from '../../../localization/presentation';
import { tr } from '../../../localization/translate';
import { IconButton } from '../../../ui/controls/IconButton';
import { readWhenChanged } from '../../../ui/interaction/readAloud';
import { layout, radius, space, type } from '../../../ui/layout/tokens';
import type { Box } from '../../../ui/menus/menuPlacement';
import { Appear } from '../../../ui/motion/Appear';
import { useThemeColors } from '../../../ui/theme/appearance';
import { createThemedStyles } from '../../../ui/theme/createThemedStyles';
import { useShell } from '../useShell';
import { ARROW, coachmarkPlace } from './coachmarkPlace';

interface AddEntryCoachmarkProps {
  /** The button stands in the sidebar, not at the foot of the page. */
  readonly beside: boolean;
  readonly message: string;
  readonly onDismiss: () => void;
}

/** A bubble that points at the add button, over the whole shell. Only the bubble itself can be touched. */
export function AddEntryCoachmark({ beside, message, onDismiss }: AddEntryCoachmarkProps) {
  const colors = useThemeColors();
  const styles = useStyles();
  const { addButton } = useShell();
  const layer = useRef<HostInstance>(null);
  const [boxes, setBoxes] = useState<{ readonly button: Box; readonly layer: Box }>();
  const measure = () =>
    measureBox(layer, (layerBox) => measureBox(addButton, (button) => setBoxes({ layer: layerBox, button })));
  const place = boxes && coachmarkPlace(boxes.button, boxes.layer, { beside, rtl: isRtl() });
  return (
    <View ref={layer} onLayout={measure} onAccessibilityEscape={onDismiss} style={styles.layer}>
      {place ? (
        <Appear style={[styles.bubble, place.bubble]}>
          <View style={[styles.arrow, place.arrow]} />
          <Text {...readWhenChanged} style={styles.message}>
            {message}
          </Text>
          <IconButton
            name="close"
            color={colors.background}
            accessibilityLabel={tr('Dismiss introduction')}
            onPress={onDismiss}
          />
        </Appear>
      ) : null}
    </View>
  );
}

function measureBox({ current }: { readonly current: HostInstance | null }, take: (box: Box) => void): void {
  current?.measureInWindow((x, y, width, height) => take({ x, y, width, height }));
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    layer: { ...StyleSheet.absoluteFill, zIndex: 1, pointerEvents: 'box-none' },
    bubble: {
      position: 'absolute',
      paddingStart: layout.cardInset,
      borderRadius: radius.control,
      flexDirection: 'row',
      alignItems: 'center',
      backgroundColor: colors.ink,
    },
    arrow: {
      position: 'absolute',
      width: 2 * ARROW,
      height: 2 * ARROW,
      transform: [{ rotate: '45deg' }],
      backgroundColor: colors.ink,
    },
    // Not white: in the dark the bubble itself is light.
    message: { flex: 1, paddingVertical: space.md, color: colors.background, ...type.strong },
  }),
);
