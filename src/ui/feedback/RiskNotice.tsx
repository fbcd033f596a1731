import { StyleSheet, Text } from 'react-native';
import { inputDirectionStyle, isRtl } from '../../localization/presentation';
import { tr } from '../../localization/translate';
import { Icon } from '../icons/Icon';
import { DirectionView } from '../layout/DirectionView';
import { iconSize, radius, space, type } from '../layout/tokens';
import { useThemeColors } from '../theme/appearance';
import { createThemedStyles } from '../theme/createThemedStyles';

/** A warning above a step that reaches far or cannot be undone. The message is an English source text. */
export function RiskNotice({ message }: { readonly message: string }) {
  const styles = useStyles();
  const { warning } = useThemeColors();
  return (
    <DirectionView direction={isRtl() ? 'rtl' : 'ltr'} role="alert" style={styles.notice}>
      <Icon name="warning-outline" size={iconSize.header} color={warning} />
      <Text style={[styles.message, inputDirectionStyle()]}>{tr(message)}</Text>
    </DirectionView>
  );
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    notice: {
      flexDirection: 'row',
      gap: space.md,
      padding: space.md,
      borderRadius: radius.control,
      borderWidth: 1,
      borderColor: colors.warning,
      backgroundColor: colors.warningSoft,
    },
    message: { flex: 1, color: colors.ink, ...type.text },
  }),
);
