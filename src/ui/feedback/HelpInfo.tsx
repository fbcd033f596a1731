import { type ComponentRef, type RefObject, useEffect, useRef, useState } from 'react';
import {
  type ColorValue,
  Platform,
  Pressable,
  ScrollView,
  StyleSheet,
  Text,
  useWindowDimensions,
  View,
  type ViewProps,
} from 'react-native';
import { inputDirectionStyle, isRtl } from '../../localization/presentation';
import { tr } from '../../localization/translate';
import { IconButton } from '../controls/IconButton';
import { Icon } from '../icons/Icon';
import { heading as headingLevel } from '../interaction/heading';
import { moveAccessibilityFocus } from '../interaction/moveAccessibilityFocus';
import { pressedDim } from '../interaction/pressedDim';
import { DirectionView } from '../layout/DirectionView';
import { useMobileInsets } from '../layout/insets';
import { iconSize, layout, radius, space, type } from '../layout/tokens';
import { AccessibleModal } from '../pages/AccessibleModal';
import { useSettingsStack } from '../pages/pageContexts';
import { useThemeColors } from '../theme/appearance';
import { createThemedStyles } from '../theme/createThemedStyles';
import { fixedColors } from '../theme/palette';

/** A sheet needs this long to slide in; before that a screen reader would lose the heading again. */
const SHEET_OPENING_MS = 450;
/** How high the sheet can be. */
const MOST_OF_SCREEN = 0.85;

interface HelpInfoProps {
  /** English source text. */
  readonly title: string;
  /** English source text, or what is shown as it stands. */
  readonly text: string | { readonly shown: string };
  /** For a button on a dark card. */
  readonly color?: ColorValue | undefined;
}

/** The small button beside a setting or figure that explains it. */
export function HelpInfo({ title, text, color }: HelpInfoProps) {
  const colors = useThemeColors();
  const inStack = useSettingsStack() !== undefined;
  const [open, setOpen] = useState(false);
  const button = useRef<ComponentRef<typeof Pressable>>(null);
  const subject = tr(title);
  const tint = color ?? colors.brand;
  const close = () => {
    setOpen(false);
    requestAnimationFrame(() => moveAccessibilityFocus(button.current));
  };
  const Popover = inStack ? HelpSheet : HelpDialog;
  return (
    <>
      <Pressable
        ref={button}
        role="button"
        aria-label={tr('About {subject}', undefined, { subject })}
        aria-expanded={open}
        onPress={() => setOpen(true)}
        style={(state) => [styles.button, pressedDim(state)]}
      >
        <Icon name="information-circle-outline" size={iconSize.header} color={tint} />
        <Text style={[styles.label, { color: tint }]}>{subject}</Text>
      </Pressable>
      <Popover visible={open} title={subject} text={typeof text === 'string' ? tr(text) : text.shown} onClose={close} />
    </>
  );
}

interface PopoverProps {
  readonly visible: boolean;
  readonly title: string;
  readonly text: string;
  readonly onClose: () => void;
}

function HelpSheet({ visible, title, text, onClose }: PopoverProps) {
  const { bottom } = useMobileInsets();
  const { height } = useWindowDimensions();
  const heading = useRef<Heading>(null);
  useEffect(() => {
    if (!visible) return;
    const timer = setTimeout(() => moveAccessibilityFocus(heading.current), SHEET_OPENING_MS);
    return () => clearTimeout(timer);
  }, [visible]);
  return (
    <AccessibleModal
      visible={visible}
      sheet={{ header: false, detents: 'fitToContents' }}
      animationType="slide"
      presentationStyle="pageSheet"
      onRequestClose={onClose}
    >
      {/* In large letters, or on a phone held sideways, it is longer than the screen. */}
      <ScrollView
        {...panelName(title)}
        style={{ maxHeight: MOST_OF_SCREEN * height }}
        contentContainerStyle={[styles.sheet, { paddingBottom: bottom + space.lg }]}
      >
        <HelpText heading={heading} title={title} onClose={onClose}>
          <Explanation text={text} />
        </HelpText>
      </ScrollView>
    </AccessibleModal>
  );
}

function HelpDialog({ visible, title, text, onClose }: PopoverProps) {
  const themed = useDialogStyles();
  const window = useWindowDimensions();
  const heading = useRef<Heading>(null);
  const size = { width: Math.min(window.width - 32, 520), maxHeight: Math.max(120, window.height - 64) };
  return (
    <AccessibleModal
      visible={visible}
      transparent
      animationType="fade"
      onShow={() => moveAccessibilityFocus(heading.current)}
      onRequestClose={onClose}
    >
      <View style={styles.center}>
        <Pressable accessible={false} aria-hidden tabIndex={-1} onPress={onClose} style={styles.backdrop} />
        <View {...panelName(title)} style={[themed.panel, size]}>
          <HelpText heading={heading} title={title} onClose={onClose}>
            <ScrollView keyboardShouldPersistTaps="handled">
              <Explanation text={text} />
            </ScrollView>
          </HelpText>
        </View>
      </View>
    </AccessibleModal>
  );
}

/** A browser names the dialog around the panel after its heading. An iPhone's views do not know `aria-modal`. */
function panelName(title: string): ViewProps {
  return Platform.OS === 'web' ? {} : { 'aria-label': title, accessibilityViewIsModal: true };
}

type Heading = ComponentRef<typeof Text>;

interface HelpTextProps {
  readonly heading: RefObject<Heading | null>;
  readonly title: string;
  readonly onClose: () => void;
  readonly children: React.ReactNode;
}

function HelpText({ heading, title, onClose, children }: HelpTextProps) {
  const { ink } = useThemeColors();
  return (
    <DirectionView direction={isRtl() ? 'rtl' : 'ltr'} style={styles.content}>
      <View style={styles.headingRow}>
        <Text ref={heading} {...headingLevel(1)} style={[styles.heading, inputDirectionStyle(), { color: ink }]}>
          {title}
        </Text>
        <IconButton name="close-outline" accessibilityLabel={tr('Close help')} onPress={onClose} style={styles.close} />
      </View>
      {children}
    </DirectionView>
  );
}

function Explanation({ text }: { readonly text: string }) {
  const { ink } = useThemeColors();
  return (
    <Text selectable style={[styles.text, inputDirectionStyle(), { color: ink }]}>
      {text}
    </Text>
  );
}

const styles = StyleSheet.create({
  button: {
    minWidth: layout.controlHeight,
    maxWidth: '100%',
    minHeight: layout.controlHeight,
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs + 2,
  },
  label: { flexShrink: 1, ...type.strong },
  sheet: { paddingHorizontal: layout.screenInset, paddingTop: space.sm },
  center: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: space.lg },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: fixedColors.dim },
  content: { flexShrink: 1, gap: space.sm },
  headingRow: { flexDirection: 'row', alignItems: 'center', gap: space.md },
  heading: { flex: 1, ...type.title },
  // The icon, not its larger touch area, stands in line with the text.
  close: { marginEnd: -space.md },
  text: { ...type.body },
});

const useDialogStyles = createThemedStyles((colors, outline) =>
  StyleSheet.create({
    panel: {
      ...outline,
      borderRadius: radius.sheet,
      backgroundColor: colors.surface,
      paddingHorizontal: layout.screenInset,
      paddingTop: space.sm,
      paddingBottom: layout.screenInset,
    },
  }),
);
