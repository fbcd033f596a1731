import { useEffect, useRef } from 'react';
import { type HostInstance, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { languageDirection } from '../../localization/languages';
import { currentLanguage, inputDirectionStyle } from '../../localization/presentation';
import { tr } from '../../localization/translate';
import { IconButton } from '../controls/IconButton';
import { moveAccessibilityFocus } from '../controls/moveAccessibilityFocus';
import { DirectionView } from '../layout/DirectionView';
import { space, type } from '../layout/tokens';
import { createThemedStyles } from '../theme/createThemedStyles';
import { useSettingsPage } from './pageContexts';
import type { SaveAction } from './saveAction';
import { useNativeEditorHeader } from './useNativeEditorHeader';

export interface SheetHeaderProps {
  readonly title: string;
  readonly subtitle?: string | undefined;
  readonly onClose?: (() => void) | undefined;
  readonly disabled?: boolean;
  /** The way out leads back to a list, so it is an arrow at the start and no cross at the end. */
  readonly back?: boolean;
  readonly backTestID?: string | undefined;
  readonly saveAction?: SaveAction | undefined;
  readonly style?: StyleProp<ViewStyle>;
  readonly language?: string;
}

/** The header of a sheet. Inside a page the page's own header shows the same instead. */
export function SheetHeader({
  title,
  subtitle,
  onClose,
  disabled = false,
  back = false,
  backTestID,
  saveAction,
  style,
  language = currentLanguage(),
}: SheetHeaderProps) {
  const styles = useHeaderStyles();
  const inPage = useSettingsPage() !== undefined;
  const heading = useFocusedHeading(title);
  useNativeEditorHeader({ title, busy: disabled, saveAction, onClose: back ? undefined : onClose });
  if (inPage) return null;

  const direction = languageDirection(language);
  const closeButton = onClose && (
    <IconButton
      name={back ? (direction === 'rtl' ? 'chevron-forward' : 'chevron-back') : 'close'}
      accessibilityLabel={closeLabel(back, backTestID, language)}
      disabled={disabled}
      onPress={onClose}
      testID={backTestID}
      style={back ? styles.atStart : styles.atEnd}
    />
  );
  return (
    <DirectionView direction={direction} style={[styles.header, style]}>
      {back ? closeButton : null}
      <View style={styles.titles}>
        <Text ref={heading} role="heading" style={[styles.title, inputDirectionStyle(language)]}>
          {title}
        </Text>
        {subtitle ? <Text style={[styles.subtitle, inputDirectionStyle(language)]}>{subtitle}</Text> : null}
      </View>
      {saveAction ? (
        <IconButton
          name="checkmark"
          accessibilityLabel={tr(saveAction.label, language)}
          disabled={saveAction.disabled}
          onPress={saveAction.onPress}
          testID={saveAction.testID}
        />
      ) : null}
      {back ? null : closeButton}
    </DirectionView>
  );
}

function closeLabel(back: boolean, backTestID: string | undefined, language: string): string {
  if (backTestID === 'settings-back') return tr('Back to Settings', language);
  return back ? tr('Back', language) : tr('Close', language);
}

/** Brings the screen reader to the title when it first shows and when it changes. */
function useFocusedHeading(title: string) {
  const heading = useRef<HostInstance>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new title is the reason to move
  useEffect(() => {
    const frame = requestAnimationFrame(() => moveAccessibilityFocus(heading.current));
    return () => cancelAnimationFrame(frame);
  }, [title]);
  return heading;
}

const useHeaderStyles = createThemedStyles((colors, _outline, sidePadding) =>
  StyleSheet.create({
    header: { flexDirection: 'row', alignItems: 'center', gap: space.xs, paddingVertical: space.sm, ...sidePadding },
    // The icons, not their larger touch areas, stand in line with the content.
    atStart: { marginStart: -space.md },
    atEnd: { marginEnd: -space.md },
    titles: { flex: 1 },
    title: { color: colors.ink, ...type.title },
    subtitle: { color: colors.muted, ...type.caption },
  }),
);
