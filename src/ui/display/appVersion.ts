import app from '../../../app.json';

interface BuildConfiguration {
  readonly version?: string;
  readonly android?: { readonly package: string; readonly versionCode?: number };
}

/** What the build calls itself, such as "1.0.0", or "1.0.0 (12)" where Android counts its builds. */
export function appVersion({ version = '', android }: BuildConfiguration = app.expo): string {
  return android?.versionCode === undefined ? version : `${version} (${android.versionCode})`;
}
