/*
 * Lays out the shared frame of the welcome and unlock pages: pictures in the hero, then the page's
 * own content and actions. The onboarding mode is worked out once and decides the size of the
 * pictures, whether they may grow, and where the tagline goes. `Hero` turns mode and window into
 * sizes through `entryPageSizes`. While the keyboard is visible, the support links make room and
 * the caller's actions stay.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { languageDirection } from '../../localization/languages';
import { currentLanguage } from '../../localization/presentation';
import { tr } from '../../localization/translate';
import { hyphenated } from '../../ui/display/hyphenated';
import { heading } from '../../ui/interaction/heading';
import { useFocusedHeading } from '../../ui/interaction/useFocusedHeading';
import { useMobileInsets } from '../../ui/layout/insets';
import { layout, space, type } from '../../ui/layout/tokens';
import { useKeyboardVisible } from '../../ui/layout/useKeyboardVisible';
import type { OnboardingMode } from '../../ui/pages/onboarding/chooseOnboardingMode';
import { OnboardingLayout } from '../../ui/pages/onboarding/OnboardingLayout';
import { useOnboardingMode } from '../../ui/pages/onboarding/onboardingMode';
import { createThemedStyles } from '../../ui/theme/createThemedStyles';
import welcomeArtwork from './artwork/welcome.svg';
import { BrandArtwork } from './BrandArtwork';
import { ARTWORK_SHAPE, entryPageSizes } from './entryPageSizes';
import { SupportLinks } from './SupportLinks';
import { WalletOrbit } from './WalletOrbit';
import { Wordmark } from './Wordmark';

interface VaultEntryPageProps {
  /** The page of a device without a vault, in place of the unlock page. */
  readonly welcome?: boolean;
  /**
   * Appears just when there are `children` too; a title alone draws nothing.
   */
  readonly title?: string;
  readonly children?: ReactNode;
  readonly actions?: ReactNode;
}

/** The frame of the page that a person sees first. */
export function VaultEntryPage({ welcome = false, title, children, actions }: VaultEntryPageProps) {
  const texts = useTexts();
  const direction = languageDirection(currentLanguage());
  // The same `!welcome` goes to `OnboardingLayout` as `stack`, so the two have to change together.
  const mode = useOnboardingMode(!welcome, direction === 'rtl').kind;
  const wide = mode === 'pages' || mode === 'columns';
  const keyboardVisible = useKeyboardVisible();
  return (
    <OnboardingLayout
      direction={direction}
      stack={!welcome}
      hero={
        <View style={[styles.hero, mode === 'phone' && styles.tall]}>
          <Hero welcome={welcome} mode={mode} wide={wide} />
        </View>
      }
      actionsLast={welcome}
      actions={
        keyboardVisible ? (
          actions
        ) : (
          <>
            {actions}
            <SupportLinks />
          </>
        )
      }
    >
      {welcome && wide ? <Tagline large /> : null}
      {children ? (
        <>
          {title ? (
            <Text {...heading(1)} style={texts.title}>
              {title}
            </Text>
          ) : null}
          {children}
        </>
      ) : null}
    </OnboardingLayout>
  );
}

interface HeroProps {
  readonly welcome: boolean;
  readonly mode: OnboardingMode['kind'];
  readonly wide: boolean;
}

/**
 * The unlock page gets the orbit, with the name below it in wide modes only. The welcome page
 * always shows the name, whatever happens to the artwork.
 */
function Hero({ welcome, mode, wide }: HeroProps) {
  const window = useWindowDimensions();
  const { top, bottom } = useMobileInsets();
  // The insets are taken off first, because `entryPageSizes` counts on the height between the
  // system's bars. A phone window of 390 by 844 with insets of 47 and 34 is sized as 390 by 763,
  // and its welcome artwork becomes 381.5 wide, half of that height.
  const sizes = entryPageSizes(mode, welcome, { width: window.width, height: window.height - top - bottom });
  if (!welcome) {
    return (
      <>
        <WalletOrbit size={sizes.emblem} />
        {wide ? <Wordmark size={sizes.wordmark} /> : null}
      </>
    );
  }
  // Outside the wide modes, a window lower than `layout.shortWindow` loses the artwork, so that
  // name and tagline keep their place. This test uses the full window height, without taking off
  // the insets. The artwork's height follows from its width by `ARTWORK_SHAPE`: 381.5 wide gives
  // about 349 high.
  return (
    <>
      {wide || window.height >= layout.shortWindow ? (
        <View aria-hidden style={styles.artwork}>
          <BrandArtwork
            asset={welcomeArtwork}
            width={sizes.artwork}
            height={(sizes.artwork * ARTWORK_SHAPE.height) / ARTWORK_SHAPE.width}
          />
        </View>
      ) : null}
      <Wordmark size={sizes.wordmark} />
      {wide ? null : <Tagline />}
    </>
  );
}

/**
 * Drawn in one of two places: large in the page body when the mode is wide, otherwise small under
 * the name in `Hero`. The two conditions exclude each other, so the welcome page has a single
 * tagline as its heading.
 */
function Tagline({ large = false }: { readonly large?: boolean }) {
  const texts = useTexts();
  const title = useFocusedHeading(undefined);
  return (
    <Text {...heading(1)} ref={title} style={large ? texts.largeTagline : texts.tagline}>
      {tr('Your money stays yours.')}
    </Text>
  );
}

const styles = StyleSheet.create({
  hero: { width: '100%', alignItems: 'center' },
  tall: { flexGrow: 1, justifyContent: 'center' },
  // The picture has a margin of its own. Without ours it is wider, and the tagline fits on small phones.
  artwork: { alignItems: 'center', margin: -space.xl },
});

/**
 * Keys written after a spread win over the same keys inside it, so `fontWeight` and the others
 * must stay below `...type.caption`.
 */
const useTexts = createThemedStyles((colors) =>
  StyleSheet.create({
    title: { color: colors.ink, ...type.display, ...hyphenated, marginBottom: space.md },
    tagline: {
      color: colors.inkSoft,
      ...type.caption,
      fontWeight: '700',
      letterSpacing: 1.6,
      textAlign: 'center',
      textTransform: 'uppercase',
      marginTop: space.sm,
    },
    largeTagline: { color: colors.ink, ...type.figure },
  }),
);
