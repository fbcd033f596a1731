import { Children, type ReactNode, useState } from 'react';
import {
  Keyboard,
  KeyboardAvoidingView,
  Platform,
  Pressable,
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native';
import type { Direction } from '../../../localization/languages';
import { tr } from '../../../localization/translate';
import { Icon } from '../../icons/Icon';
import { inReadingDirection } from '../../icons/inReadingDirection';
import { pressedDim } from '../../interaction/pressedDim';
import { coveredEdges } from '../../layout/coveredEdges';
import { DirectionView } from '../../layout/DirectionView';
import { useMobileInsets, useScreenGutter } from '../../layout/insets';
import { layout, radius, space } from '../../layout/tokens';
import { useThemeColors } from '../../theme/appearance';
import { createThemedStyles } from '../../theme/createThemedStyles';
import { fade } from '../../theme/fade';
import { useFocusedFieldReveal } from './focusedField';
import { type Arrangement, FORM_WIDTH, useArrangement } from './useArrangement';
import { useBackGesture } from './useBackGesture';

/** What most pages take beside their picture. Their titles stand where such a page is centred; longer ones rise. */
const USUAL_HEIGHT = 560;
const TOOLBAR_HEIGHT = layout.controlHeight + space.lg;
const FADE_HEIGHT = space.section;

type OnboardingLayoutProps = {
  readonly direction: Direction;
  readonly children?: ReactNode;
  /** Artwork and title block. Wide pages give it a pane of its own. */
  readonly hero?: ReactNode;
  /** Title and progress. They begin at the same height on every page; without them the form is centred. */
  readonly header?: ReactNode;
  /** Whether a page of one column shows the hero, above the form. */
  readonly compactHero?: boolean;
  /** Asks for two halves, above or beside one another, where the window has room. */
  readonly stack?: boolean;
  readonly actions?: ReactNode;
  /** The actions scroll with the page. Otherwise they stay in view on a phone, with the fields above. */
  readonly actionsLast?: boolean;
  readonly onBack?: (() => void) | undefined;
  readonly backLabel?: string | undefined;
  readonly backDisabled?: boolean;
};

/** The frame of every page before the first unlock. */
export function OnboardingLayout({
  direction,
  children,
  hero,
  header,
  compactHero = true,
  stack = false,
  actions,
  actionsLast = false,
  onBack,
  backLabel,
  backDisabled = false,
}: OnboardingLayoutProps) {
  const styles = useStyles();
  const arrangement = useArrangement({
    hasHero: Boolean(hero),
    hasForm: Children.toArray(children).length > 0,
    stack,
    mirror: direction === 'rtl',
    hasHeader: Boolean(header),
    actionsLast,
  });
  const { panes, stacked, following, bare } = arrangement;
  const goBack = () => {
    if (backDisabled) return;
    Keyboard.dismiss();
    onBack?.();
  };
  const backGesture = useBackGesture(direction, goBack);
  const actionBar = actions ? <ActionBar arrangement={arrangement}>{actions}</ActionBar> : null;

  return (
    <DirectionView role="main" direction={direction} style={styles.page} {...backGesture}>
      <KeyboardAvoidingView behavior="padding" style={[styles.content, panes && styles.panes, panes?.row]}>
        {panes ? (
          <View testID="onboarding-hero" style={[styles.heroPane, panes.hero]}>
            {hero}
          </View>
        ) : null}
        <View style={[styles.formPane, panes?.form]}>
          <FormScroller
            arrangement={arrangement}
            clearToolbar={Boolean(onBack)}
            header={header}
            hero={stacked || (compactHero && !panes && !bare) ? hero : null}
            footer={following ? actionBar : null}
          >
            {children}
          </FormScroller>
          {following ? null : actionBar}
        </View>
      </KeyboardAvoidingView>
      {panes ? null : <TopFade toolbar={Boolean(onBack)} />}
      {onBack ? (
        <BackToolbar
          rtl={direction === 'rtl'}
          label={backLabel ?? tr('Back')}
          disabled={backDisabled}
          onPress={goBack}
        />
      ) : null}
    </DirectionView>
  );
}

type FormScrollerProps = {
  readonly arrangement: Arrangement;
  readonly clearToolbar: boolean;
  readonly header: ReactNode;
  readonly hero: ReactNode;
  readonly footer: ReactNode;
  readonly children: ReactNode;
};

function FormScroller({ arrangement, clearToolbar, header, hero, footer, children }: FormScrollerProps) {
  const styles = useStyles();
  const { panes, stacked, raised, narrow } = arrangement;
  const { height, fontScale } = useWindowDimensions();
  const insets = useMobileInsets();
  const [viewportHeight, setViewportHeight] = useState(0);
  const reveal = useFocusedFieldReveal(setViewportHeight);
  const oneColumn = !panes && !stacked;
  const paddingBottom = footer ? 0 : FADE_HEIGHT;
  const paddingTop = insets.top + (clearToolbar ? TOOLBAR_HEIGHT : space.lg);
  const half = stacked && { minHeight: Math.max(0, (viewportHeight - paddingTop - paddingBottom) / 2) };

  return (
    <View
      style={[styles.viewport, !panes && coveredEdges({ top: paddingTop, foot: FADE_HEIGHT })]}
      {...reveal.viewportProps}
    >
      <ScrollView
        {...reveal.scrollerProps}
        testID="onboarding-form-pane"
        keyboardShouldPersistTaps="handled"
        // In a browser every scroll counts as a drag, also the one that brings a newly focused field into view.
        keyboardDismissMode={Platform.OS === 'web' ? 'none' : 'on-drag'}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[styles.scrolled, { paddingTop, paddingBottom }, !oneColumn && !header && styles.middle]}
      >
        {raised ? (
          <View style={[styles.rise, { maxHeight: Math.max(0, (height - USUAL_HEIGHT) / 2 - paddingTop) }]} />
        ) : null}
        {/* A new text size changes every height at once: measuring afresh beats mending old sizes. */}
        <View key={fontScale} style={[styles.body, narrow && styles.narrow, oneColumn && !raised && styles.grow]}>
          {header ? <View style={styles.header}>{header}</View> : null}
          {hero ? (
            <View style={[oneColumn && !header && styles.grow, half, stacked && styles.middle]}>{hero}</View>
          ) : null}
          <View style={half}>{children}</View>
        </View>
        {footer}
      </ScrollView>
      {panes ? null : <View aria-hidden style={styles.fade} />}
    </View>
  );
}

interface ActionBarProps {
  readonly arrangement: Arrangement;
  readonly children: ReactNode;
}

function ActionBar({ arrangement: { narrow, apart }, children }: ActionBarProps) {
  const styles = useStyles();
  const { bottom } = useMobileInsets();
  return (
    <View
      testID="onboarding-actions"
      style={[
        styles.actions,
        narrow && styles.narrow,
        { paddingTop: apart ? space.section : space.md, paddingBottom: bottom + space.lg },
      ]}
    >
      {children}
    </View>
  );
}

type BackToolbarProps = {
  readonly rtl: boolean;
  readonly label: string;
  readonly disabled: boolean;
  readonly onPress: () => void;
};

function BackToolbar({ rtl, label, disabled, onPress }: BackToolbarProps) {
  const styles = useStyles();
  const colors = useThemeColors();
  const { top } = useMobileInsets();
  const gutter = useScreenGutter();
  return (
    <View style={[styles.toolbar, gutter, { paddingTop: top + space.sm }]}>
      <Pressable
        role="button"
        aria-label={label}
        disabled={disabled}
        onPress={onPress}
        testID="onboarding-back"
        style={(state) => [styles.back, pressedDim(state, disabled)]}
      >
        <Icon name={inReadingDirection('chevron-back', rtl)} color={colors.ink} />
      </Pressable>
    </View>
  );
}

/** Lets content that scrolls under the status bar and the back button fade out. */
function TopFade({ toolbar }: { readonly toolbar: boolean }) {
  const { background } = useThemeColors();
  const { top } = useMobileInsets();
  const height = top + (toolbar ? TOOLBAR_HEIGHT : space.lg);
  const backgroundImage = fade('top', background, '40%');
  return <View aria-hidden style={[topFade.view, { height, backgroundImage }]} />;
}

const topFade = StyleSheet.create({
  view: { position: 'absolute', top: 0, start: 0, end: 0, pointerEvents: 'none' },
});

const useStyles = createThemedStyles((colors, _outline, sidePadding) =>
  StyleSheet.create({
    page: { flex: 1, backgroundColor: colors.background },
    content: { flex: 1 },
    panes: { flexDirection: 'row' },
    heroPane: { alignItems: 'center', justifyContent: 'center' },
    formPane: { flex: 1 },
    viewport: { flex: 1 },
    scrolled: { flexGrow: 1 },
    body: { width: '100%', maxWidth: FORM_WIDTH, alignSelf: 'center', ...sidePadding },
    narrow: { maxWidth: 440 },
    rise: { flexGrow: 1 },
    header: { gap: space.lg, marginBottom: space.lg },
    grow: { flexGrow: 1 },
    middle: { justifyContent: 'center' },
    actions: {
      width: '100%',
      maxWidth: FORM_WIDTH,
      alignSelf: 'center',
      gap: space.md,
      ...sidePadding,
    },
    /** What goes on below the actions or the window's edge fades out before it, so that nobody takes it for the end. */
    fade: {
      position: 'absolute',
      bottom: 0,
      start: 0,
      end: 0,
      height: FADE_HEIGHT,
      backgroundImage: fade('bottom', colors.background),
      pointerEvents: 'none',
    },
    toolbar: { position: 'absolute', top: 0, start: 0, end: 0, flexDirection: 'row', pointerEvents: 'box-none' },
    back: {
      width: layout.controlHeight,
      height: layout.controlHeight,
      borderRadius: radius.round,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors.surfaceMuted,
    },
  }),
);
