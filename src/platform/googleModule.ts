import { requireOptionalNativeModule } from 'expo';
import type { GoogleModule } from './googleModuleContract';

/** Android's own sign-in. Missing on iPhones, and in builds without it. */
export function findGoogleModule(): GoogleModule | undefined {
  return requireOptionalNativeModule<GoogleModule>('QuondaGoogle') ?? undefined;
}
