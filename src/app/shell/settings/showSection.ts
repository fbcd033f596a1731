import { type SettingsSection, settingsDestinations } from '../../../screens/settings/destinations';
import type { Shell } from '../shell';

/** Leads to a section of the settings, which the page of a reminder tapped before would cover. */
export function showSection({ root, goTo }: Shell, section: SettingsSection): void {
  root.rateReminders.set({ openRequested: undefined });
  goTo('Settings', { destination: settingsDestinations[section] });
}
