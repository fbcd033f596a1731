import { useState } from 'react';
import { Linking, Platform, StyleSheet, Text, View } from 'react-native';
import { BACKUP_READER_SCHEMA } from '../../../backup/backupFormat';
import { inputDirectionStyle } from '../../../localization/presentation';
import { text, tr } from '../../../localization/translate';
import { SettingsRow } from '../../../ui/controls/SettingsRow';
import { appVersion } from '../../../ui/display/appVersion';
import { informationLinks } from '../../../ui/display/informationLinks';
import { ErrorText } from '../../../ui/feedback/ErrorText';
import { type } from '../../../ui/layout/tokens';
import { Section } from '../../../ui/pages/Section';
import { SettingsSectionPage } from '../../../ui/pages/SettingsSectionPage';
import { createThemedStyles } from '../../../ui/theme/createThemedStyles';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';
import { DISCLOSURES } from './disclosures';

/** Tells what stays on the device and what leaves it, and leads to help. */
export function PrivacyDetails({ onClose }: { readonly onClose: () => void }) {
  const shared = useSharedStyles();
  return (
    <SettingsSectionPage title={text('Privacy & help')} onClose={onClose}>
      <Section title={tr('Encrypted and local by default')}>
        <Paragraph>
          {tr('Your wallets stay encrypted on this device. Cloud backup, sync and online rate lookup are optional.')}
        </Paragraph>
        <Paragraph>
          {tr('Quonda cannot reset your passphrase. Keep your recovery phrase and an independent backup safe.')}
        </Paragraph>
      </Section>
      <InformationRows />
      {DISCLOSURES.map(({ title, paragraphs }) => (
        <Section key={title} title={tr(title)}>
          {paragraphs.map((paragraph) => (
            <Paragraph key={paragraph}>{tr(paragraph)}</Paragraph>
          ))}
        </Section>
      ))}
      <Section title={tr('Backup compatibility')}>
        <Paragraph>
          {tr(
            'Backup formats supported: {count}. If a file needs an update, Quonda explains this when you choose it. App version alone does not identify backup compatibility.',
            undefined,
            { count: BACKUP_READER_SCHEMA },
          )}
        </Paragraph>
      </Section>
      <Text style={shared.muted}>{tr('App version: {version}', undefined, { version: appVersion() })}</Text>
    </SettingsSectionPage>
  );
}

/** The pages outside the app. A build without their addresses shows none. */
function InformationRows() {
  const shared = useSharedStyles();
  const [failed, setFailed] = useState(false);
  const { privacy, support } = informationLinks(Platform.OS);
  if (!privacy && !support) return null;
  const leadsTo = (address: string) => ({
    role: 'link' as const,
    trailing: 'open-outline' as const,
    onPress: () => void Linking.openURL(address).catch(() => setFailed(true)),
  });
  return (
    <>
      <View style={shared.card}>
        {privacy ? (
          <SettingsRow
            {...leadsTo(privacy)}
            icon="document-text-outline"
            label={tr('Privacy policy')}
            last={!support}
          />
        ) : null}
        {support ? (
          <SettingsRow {...leadsTo(support)} icon="help-circle-outline" label={tr('Contact support')} last />
        ) : null}
      </View>
      <ErrorText message={failed ? text('Could not open this page. Check your connection and try again.') : ''} />
    </>
  );
}

function Paragraph({ children }: { readonly children: string }) {
  const styles = useStyles();
  return (
    <Text selectable style={[styles.paragraph, inputDirectionStyle()]}>
      {children}
    </Text>
  );
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({ paragraph: { color: colors.inkSoft, ...type.text } }),
);
