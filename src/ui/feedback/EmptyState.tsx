import { StyleSheet, Text, View } from 'react-native';
import { tr } from '../../localization/translate';
import { Button, type ButtonProps } from '../controls/Button';
import { Icon } from '../icons/Icon';
import type { IconName } from '../icons/iconSymbols';
import { heading } from '../interaction/heading';
import { iconSize, radius, space, type } from '../layout/tokens';
import { useLargeText } from '../layout/useLargeText';
import { useThemeColors } from '../theme/appearance';
import { createThemedStyles } from '../theme/createThemedStyles';

interface EmptyStateProps {
  readonly icon: IconName;
  /** English source texts. */
  readonly title?: string;
  readonly text: string;
  /** Solid if it makes the first record, outlined if it only resets. */
  readonly action?: Pick<ButtonProps, 'label' | 'onPress' | 'kind' | 'icon'>;
}

/** Stands where records will be. */
export function EmptyState({ icon, title, text, action }: EmptyStateProps) {
  const colors = useThemeColors();
  const styles = useStyles();
  const large = useLargeText();
  return (
    <View style={styles.place}>
      <View aria-hidden style={styles.disc}>
        <Icon name={icon} size={iconSize.empty} color={colors.brand} />
      </View>
      {title ? (
        <Text {...heading(2)} style={styles.title}>
          {tr(title)}
        </Text>
      ) : null}
      <Text style={styles.text}>{tr(text)}</Text>
      {action ? <Button {...action} style={large ? styles.wide : styles.button} /> : null}
    </View>
  );
}

const DISC = 64;

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    place: { alignItems: 'center', paddingVertical: 40, gap: space.sm },
    disc: {
      width: DISC,
      height: DISC,
      marginBottom: space.sm,
      borderRadius: radius.round,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors.brandSoft,
    },
    title: { color: colors.ink, ...type.heading, textAlign: 'center' },
    text: { maxWidth: 280, color: colors.muted, ...type.text, textAlign: 'center' },
    wide: { alignSelf: 'stretch', marginTop: space.md },
    button: { minWidth: 240, maxWidth: '100%', marginTop: space.md },
  }),
);
