import { WriteCoordinator } from '../vault/writeQueue';

/**
 * Whatever changes this app's notifications runs here, one after another. A command of the vault may wait for it, so
 * none of its tasks waits for a command, nor for a person.
 */
export const notificationWrites = new WriteCoordinator();
