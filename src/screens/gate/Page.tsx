import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { languageDirection } from '../../localization/languages';
import { currentLanguage } from '../../localization/presentation';
import { hyphenated } from '../../ui/display/hyphenated';
import type { IconName, IconSymbol } from '../../ui/icons/iconSymbols';
import { heading } from '../../ui/interaction/heading';
import { useFocusedHeading } from '../../ui/interaction/useFocusedHeading';
import { space, type } from '../../ui/layout/tokens';
import { useKeyboardVisible } from '../../ui/layout/useKeyboardVisible';
import { MovingView } from '../../ui/motion/MovingView';
import { OnboardingLayout } from '../../ui/pages/onboarding/OnboardingLayout';
import { createThemedStyles } from '../../ui/theme/createThemedStyles';
import { SetupIllustration, SymbolHero } from './PageHero';
import { SupportLinks } from './SupportLinks';

interface PageProps {
  readonly title?: string;
  readonly subtitle?: string;
  /** Stands in place of title and subtitle. */
  readonly header?: ReactNode;
  readonly children: ReactNode;
  readonly actions: ReactNode;
  /** Otherwise a phone keeps them in view below the fields. */
  readonly actionsLast?: boolean;
  readonly onBack?: () => void;
  readonly backLabel?: string;
  readonly backDisabled?: boolean;
  /** The setup picture in place of a symbol. */
  readonly illustration?: boolean;
  readonly symbol?: IconName;
  readonly platformSymbol?: IconSymbol;
}

/** The frame of every page of the gate but the first. */
export function Page({
  title,
  subtitle,
  header,
  children,
  actions,
  actionsLast = false,
  onBack,
  backLabel,
  backDisabled = false,
  illustration = false,
  symbol = 'cloud-download-outline',
  platformSymbol,
}: PageProps) {
  const keyboardVisible = useKeyboardVisible();
  return (
    <OnboardingLayout
      direction={languageDirection(currentLanguage())}
      hero={illustration ? <SetupIllustration /> : <SymbolHero name={symbol} symbol={platformSymbol} />}
      compactHero={illustration && !keyboardVisible}
      header={<MovingView motion={entrance}>{header ?? <PageTitle title={title} subtitle={subtitle} />}</MovingView>}
      onBack={onBack}
      backLabel={backLabel}
      backDisabled={backDisabled}
      actionsLast={actionsLast}
      actions={
        <>
          {actions}
          {keyboardVisible ? null : <SupportLinks disabled={backDisabled} />}
        </>
      }
    >
      <MovingView motion={entrance} style={body}>
        {children}
      </MovingView>
    </OnboardingLayout>
  );
}

interface PageTitleProps {
  readonly title: string | undefined;
  readonly subtitle: string | undefined;
}

export function PageTitle({ title, subtitle }: PageTitleProps) {
  const styles = useStyles();
  const titleRef = useFocusedHeading(title);
  return (
    <View style={styles.head}>
      <Text ref={titleRef} {...heading(1)} style={styles.title}>
        {title}
      </Text>
      <Text style={styles.subtitle}>{subtitle}</Text>
    </View>
  );
}

const body = { gap: space.lg };
const entrance = { enterMs: 300, leaveMs: 0, rise: 10 };

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    head: { gap: space.xs },
    title: { color: colors.ink, ...type.display, ...hyphenated },
    subtitle: { color: colors.muted, ...type.body },
  }),
);
