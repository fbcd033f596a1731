import { searchKey } from '../../../localization/searchKey';

/** Services that many people pay for again and again. */
export interface ServiceEntry {
  readonly id: string;
  readonly name: string;
  /** Other spellings that find it. */
  readonly aliases: readonly string[];
  /** Where the service itself writes its name. Never opened. */
  readonly source: string;
}

/** As of 6 September 2026. */
export const SERVICE_NAMES: readonly ServiceEntry[] = [
  { id: 'netflix', name: 'Netflix', aliases: ['نتفليكس', 'نتفلكس'], source: 'https://www.netflix.com/' },
  {
    id: 'spotify',
    name: 'Spotify',
    aliases: ['spotify premium', 'سبوتيفاي'],
    source: 'https://www.spotify.com/premium/',
  },
  {
    id: 'anghami',
    name: 'Anghami',
    aliases: ['أنغامي', 'انغامي', 'anghami plus'],
    source: 'https://www.anghami.com/',
  },
  { id: 'shahid', name: 'Shahid', aliases: ['شاهد', 'shahid vip'], source: 'https://shahid.mbc.net/' },
  { id: 'globoplay', name: 'Globoplay', aliases: ['globo play'], source: 'https://globoplay.globo.com/' },
  {
    id: 'apple-music',
    name: 'Apple Music',
    aliases: ['آبل ميوزك', 'ابل ميوزك'],
    source: 'https://www.apple.com/apple-music/',
  },
  {
    id: 'icloud',
    name: 'iCloud+',
    aliases: ['icloud', 'آي كلاود', 'اي كلاود'],
    source: 'https://www.apple.com/icloud/',
  },
  {
    id: 'google-one',
    name: 'Google One',
    aliases: ['غوغل ون', 'جوجل ون'],
    source: 'https://one.google.com/about/',
  },
  {
    id: 'youtube-premium',
    name: 'YouTube Premium',
    aliases: ['يوتيوب بريميوم', 'youtube'],
    source: 'https://www.youtube.com/premium',
  },
  {
    id: 'microsoft-365',
    name: 'Microsoft 365',
    aliases: ['office 365', 'مايكروسوفت 365'],
    source: 'https://www.microsoft.com/microsoft-365',
  },
  {
    id: 'adobe',
    name: 'Adobe Creative Cloud',
    aliases: ['adobe', 'creative cloud', 'أدوبي', 'ادوبي'],
    source: 'https://www.adobe.com/creativecloud.html',
  },
  {
    id: 'dropbox',
    name: 'Dropbox',
    aliases: ['دروب بوكس', 'drop box'],
    source: 'https://www.dropbox.com/',
  },
];

const MAX_QUERY_LENGTH = 256;
const SEARCHED = SERVICE_NAMES.map((service) => ({
  service,
  keys: [service.name, ...service.aliases].map(searchKey),
}));

/** The services whose name contains the query, those that begin with it first; all of them for an empty one. */
export function findServiceNames(query: string, limit = 6): readonly ServiceEntry[] {
  if (query.length > MAX_QUERY_LENGTH) return [];
  const sought = searchKey(query);
  const found = SEARCHED.filter(({ keys }) => keys.some((key) => key.includes(sought)));
  const begins = ({ keys }: (typeof SEARCHED)[number]) => keys.some((key) => key.startsWith(sought));
  return [...found.filter(begins), ...found.filter((entry) => !begins(entry))]
    .slice(0, Math.max(0, limit))
    .map(({ service }) => service);
}
