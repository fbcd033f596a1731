/** Who stands behind a build. The publisher fills in all three, or none: an address that is missing draws no link. */
export interface Release {
  readonly privacyPolicyUrl: string;
  readonly supportUrl: string;
  readonly supportEmail: string;
}

export const release: Release = {
  privacyPolicyUrl: '',
  supportUrl: '',
  supportEmail: '',
};
