import { StyleSheet, Text, View } from 'react-native';
import { text, tr } from '../../../localization/translate';
import { ErrorText } from '../../../ui/feedback/ErrorText';
import { Icon } from '../../../ui/icons/Icon';
import { biometricSymbol } from '../../../ui/icons/iconSymbols';
import { radius, space, type } from '../../../ui/layout/tokens';
import { useSystemBack } from '../../../ui/pages/dialogs/useSystemBack';
import { useSaving } from '../../../ui/pages/useSaving';
import { createThemedStyles } from '../../../ui/theme/createThemedStyles';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';
import { type BiometricAvailability, BiometricCancelled, biometricReason } from '../../../vault/biometrics';
import { Primary, Secondary } from '../GateButtons';
import { Page } from '../Page';

interface BiometricSetupScreenProps {
  /** What the device can do now. Without a reason it has not been asked yet. */
  readonly biometric: BiometricAvailability;
  /** Rejects with `BiometricCancelled` when the person dismissed the system's prompt. */
  readonly onEnable: () => Promise<void>;
  readonly onFinish: () => void;
}

/** Offers, once, to open the vault with a finger or a face. */
export function BiometricSetupScreen({ biometric, onEnable, onFinish }: BiometricSetupScreenProps) {
  const shared = useSharedStyles();
  const styles = useStyles();
  const { busy, error, save } = useSaving({ fallback: text('Biometric authentication was not completed.') });
  const enable = async () => {
    const answered = onEnable().then(onFinish);
    await answered.catch((failure: unknown) => {
      if (!(failure instanceof BiometricCancelled)) throw failure; // who says no to the system has not failed
    });
  };
  useSystemBack(() => undefined); // the page is left by an answer
  const { available, label } = biometric;
  const symbol = biometricSymbol(label);
  return (
    <Page
      symbol="finger-print-outline"
      platformSymbol={symbol}
      title={tr('A quicker way to unlock')}
      subtitle={tr('Use your face or fingerprint to open Quonda without typing your passphrase each time.')}
      actionsLast
      actions={
        <>
          <Primary
            label={tr('Enable {method} for Quonda', undefined, { method: tr(label) })}
            icon="finger-print-outline"
            iconSymbol={symbol}
            loading={busy}
            disabled={!available}
            onPress={() => void save(enable)}
          />
          <Secondary label={tr('Set up later')} icon="time-outline" disabled={busy} onPress={onFinish} />
        </>
      }
    >
      <View style={styles.promise}>
        <View aria-hidden style={styles.badge}>
          <Icon name="finger-print-outline" symbol={symbol} size={44} color={styles.badgeIcon.color} />
        </View>
        <View style={styles.words}>
          <Text style={styles.heading}>{tr('Your passphrase still works')}</Text>
          <Text style={shared.muted}>
            {tr('Keep your passphrase and recovery phrase safe. You can manage biometric unlock in Settings.')}
          </Text>
        </View>
      </View>
      {available ? null : (
        <Text style={shared.explanation}>{biometricReason(biometric) ?? tr('Checking device security…')}</Text>
      )}
      <ErrorText message={error} />
    </Page>
  );
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    promise: { flexDirection: 'row', alignItems: 'center', gap: space.lg },
    badge: { padding: space.md, borderRadius: radius.control, backgroundColor: colors.brandSoft },
    badgeIcon: { color: colors.brand },
    words: { flex: 1, gap: space.xs },
    heading: { color: colors.ink, ...type.heading },
  }),
);
