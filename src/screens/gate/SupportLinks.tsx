import { useState } from 'react';
import { Linking, Platform, Pressable, StyleSheet, Text, View } from 'react-native';
import { tr } from '../../localization/translate';
import { informationLinks, supportEmail } from '../../ui/display/informationLinks';
import { LiveText } from '../../ui/interaction/LiveText';
import { pressedDim } from '../../ui/interaction/pressedDim';
import { space, type } from '../../ui/layout/tokens';
import { createThemedStyles } from '../../ui/theme/createThemedStyles';

interface SupportLinksProps {
  readonly disabled?: boolean;
  /** "Contact support" writes an e-mail, where there is an address, in place of opening the support page. */
  readonly email?: boolean;
}

/** Where to read about privacy and to get help. A link without an address is not drawn. */
export function SupportLinks({ disabled = false, email = false }: SupportLinksProps) {
  const styles = useStyles();
  const [failed, setFailed] = useState(false);
  const { privacy, support } = informationLinks(Platform.OS);
  const contact = email && supportEmail ? `mailto:${supportEmail}` : support;
  if (!privacy && !contact) return null;

  const open = (address: string) => {
    Linking.openURL(address).then(
      () => setFailed(false),
      () => setFailed(true),
    );
  };
  return (
    <View>
      <View style={styles.row}>
        <InformationLink label={tr('Privacy policy')} address={privacy} disabled={disabled} onOpen={open} />
        <InformationLink label={tr('Contact support')} address={contact} disabled={disabled} onOpen={open} />
      </View>
      {failed ? (
        <LiveText urgent style={styles.error}>
          {tr('Could not open this link. Email {email} for help.', undefined, { email: supportEmail })}
        </LiveText>
      ) : null}
    </View>
  );
}

interface InformationLinkProps {
  readonly label: string;
  readonly address: string | undefined;
  readonly disabled: boolean;
  readonly onOpen: (address: string) => void;
}

function InformationLink({ label, address, disabled, onOpen }: InformationLinkProps) {
  const styles = useStyles();
  if (!address) return null;
  return (
    <Pressable
      role="link"
      disabled={disabled}
      onPress={() => onOpen(address)}
      style={({ pressed }) => [styles.link, pressedDim({ pressed }, disabled)]}
    >
      <Text style={styles.label}>{label}</Text>
    </Pressable>
  );
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', columnGap: space.xl },
    link: { minHeight: 44, justifyContent: 'center' },
    label: { color: colors.muted, ...type.caption, textDecorationLine: 'underline' },
    error: { color: colors.expense, ...type.caption, textAlign: 'center' },
  }),
);
