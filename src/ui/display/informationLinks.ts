import { release } from './release';

export interface InformationLinks {
  readonly privacy: string | undefined;
  readonly support: string | undefined;
}

const EXAMPLE_HOSTS = ['localhost', 'example.com', 'example.org', 'example.net'];

export const supportEmail = release.supportEmail;

/** The website has both pages beside the app. */
const webLinks: InformationLinks = { privacy: '/privacy.html', support: '/support.html' };
const publisherLinks: InformationLinks = {
  privacy: approvedReleaseUrl(release.privacyPolicyUrl),
  support: approvedReleaseUrl(release.supportUrl),
};

/** Where a person reads about privacy and finds help. */
export function informationLinks(platform: string): InformationLinks {
  return platform === 'web' ? webLinks : publisherLinks;
}

/** The address as it may be opened, or nothing for one that is unsafe or was never filled in properly. */
export function approvedReleaseUrl(value: unknown): string | undefined {
  const url = typeof value === 'string' ? parsedUrl(value) : undefined;
  if (url?.protocol !== 'https:' || url.username || url.password) return undefined;
  const placeholder = EXAMPLE_HOSTS.some((host) => url.hostname === host || url.hostname.endsWith(`.${host}`));
  return placeholder ? undefined : url.href;
}

function parsedUrl(value: string): URL | undefined {
  try {
    return new URL(value);
  } catch {
    return undefined;
  }
}
