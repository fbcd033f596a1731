import { text } from '../../../localization/translate';

interface DisclosureGroup {
  /** English source texts, as are the paragraphs. */
  readonly title: string;
  readonly paragraphs: readonly string[];
}

/** What stays on the device, and what leaves it when its owner asks for it. */
export const DISCLOSURES: readonly DisclosureGroup[] = [
  {
    title: text('On this device'),
    paragraphs: [
      text(
        'Quonda keeps your wallet encrypted on your device. It has no bank connection, advertising SDK or wallet analytics. Wallet content, passphrases and recovery phrases are not sent to Mervex’s Google authorization service.',
      ),
      text(
        'Manual and frozen rates work offline. Downloads never replace your saved choices. Review reminders do not contact rate providers.',
      ),
      text('Name suggestions work offline. They do not read your accounts or detect your subscriptions.'),
    ],
  },
  {
    title: text('Cloud backup and sharing'),
    paragraphs: [
      text(
        'Optional Google Drive backup and synchronization use encrypted files in Quonda’s hidden app-data folder; Quonda does not ask Google for your name or email address. Native apps keep authorization in the encrypted vault. On the web, Mervex’s service keeps an encrypted Google grant and Drive’s account identifier to renew access; it never receives your wallet decryption key.',
      ),
      text(
        'Direct iCloud uses your Apple device’s iCloud account. File exports go to the destination you choose. Providers may see file sizes and modification times. Disconnecting does not erase copies already saved elsewhere.',
      ),
      text(
        'Sharing one wallet creates a separate encrypted copy with a passphrase you choose. Your other wallets and current credentials are not included. Copies already shared cannot be recalled.',
      ),
    ],
  },
  {
    title: text('Online rates'),
    paragraphs: [
      text(
        'Online rate lookup runs only when you ask. Frankfurter receives currencies and a date to provide ECB reference rates or European Commission InforEuro monthly accounting rates. The service and its network providers can see connection details such as your IP address. Your amounts, entries and wallet names are not sent.',
      ),
    ],
  },
  {
    title: text('Protecting access'),
    paragraphs: [
      text(
        'Encryption cannot protect an unlocked compromised device, screenshots, shoulder surfing, a weak passphrase or a malicious app update. Keep independent backups and your recovery information safe.',
      ),
    ],
  },
];
