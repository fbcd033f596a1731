import { type ReactNode, useContext } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { languageDirection } from '../../localization/languages';
import { currentLanguage, inputDirectionStyle } from '../../localization/presentation';
import { text, tr } from '../../localization/translate';
import { IconButton } from '../controls/IconButton';
import { inReadingDirection } from '../icons/inReadingDirection';
import { heading } from '../interaction/heading';
import { useFocusedHeading } from '../interaction/useFocusedHeading';
import { DirectionView } from '../layout/DirectionView';
import { SidebarContext } from '../layout/screenArea';
import { layout, PAGE_WIDTH, space, type } from '../layout/tokens';
import { useThemeColors } from '../theme/appearance';
import { createThemedStyles } from '../theme/createThemedStyles';
import { HeaderFade } from './HeaderFade';
import { headerBar } from './headerBar';
import { useSettingsPage } from './pageContexts';
import { SaveButton } from './SaveButton';
import type { SaveAction } from './saveAction';
import { useNativeEditorHeader } from './useNativeEditorHeader';

export interface SheetHeaderProps {
  readonly title: string;
  readonly subtitle?: string | undefined;
  readonly onClose?: (() => void) | undefined;
  readonly disabled?: boolean;
  /** English source text, where closing leads to a page worth naming. */
  readonly closeLabel?: string | undefined;
  /** The way out leads back to a list, so it is an arrow and no cross. */
  readonly back?: boolean;
  readonly backTestID?: string | undefined;
  readonly saveAction?: SaveAction | undefined;
  /** Stands at the end when there is no save action. */
  readonly right?: ReactNode;
  readonly style?: StyleProp<ViewStyle>;
  readonly language?: string;
}

/** The header of a sheet. Inside a page the page's own header shows the same instead. */
export function SheetHeader({
  title,
  subtitle,
  onClose,
  disabled = false,
  closeLabel,
  back = false,
  backTestID,
  saveAction,
  right,
  style,
  language = currentLanguage(),
}: SheetHeaderProps) {
  const colors = useThemeColors();
  const styles = useHeaderStyles();
  const inPage = useSettingsPage() !== undefined;
  const beside = useContext(SidebarContext);
  const titleRef = useFocusedHeading(title);
  useNativeEditorHeader({
    title,
    busy: disabled,
    saveAction,
    onClose: back ? undefined : onClose,
    closeLabel,
    right,
  });
  if (inPage) return null;

  const direction = languageDirection(language);
  return (
    <DirectionView direction={direction} style={[styles.header, beside && styles.beside, style]}>
      {onClose ? (
        <IconButton
          name={back ? inReadingDirection('chevron-back', direction === 'rtl') : 'close'}
          color={colors.brand}
          accessibilityLabel={tr(closeLabel ?? usualCloseLabel(back, backTestID), language)}
          disabled={disabled}
          onPress={onClose}
          testID={backTestID}
          style={styles.atStart}
        />
      ) : null}
      <View style={styles.titles}>
        <Text ref={titleRef} {...heading(1)} style={[styles.title, inputDirectionStyle(language)]}>
          {title}
        </Text>
        {subtitle ? <Text style={[styles.subtitle, inputDirectionStyle(language)]}>{subtitle}</Text> : null}
      </View>
      {saveAction ? <SaveButton {...saveAction} language={language} /> : null}
      {right && !saveAction ? <View style={styles.atEnd}>{right}</View> : null}
      <HeaderFade />
    </DirectionView>
  );
}

function usualCloseLabel(back: boolean, backTestID: string | undefined): string {
  if (backTestID === 'settings-back') return text('Back to Settings');
  return back ? text('Back') : text('Close');
}

const useHeaderStyles = createThemedStyles((colors, _outline, sidePadding) =>
  StyleSheet.create({
    /** In line with the content, also in a pane that is wider. */
    header: { zIndex: 1, width: '100%', maxWidth: PAGE_WIDTH, alignSelf: 'center', ...headerBar, ...sidePadding },
    beside: { marginTop: layout.titleTop },
    // The icons, not their larger touch areas, stand in line with the content.
    atStart: { marginStart: -space.md },
    atEnd: { marginEnd: -space.md },
    titles: { flex: 1 },
    title: { color: colors.ink, ...type.title },
    subtitle: { color: colors.muted, ...type.caption },
  }),
);
