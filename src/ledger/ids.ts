/** Ids and key material come from the device's secure random source alone. */
export { secureRandomBytes, secureRandomUUID } from '../platform/crypto';
