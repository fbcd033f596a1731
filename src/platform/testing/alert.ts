/** What the person was told in windows of the system. */
export const testAlerts: string[] = [];

export function showAlert(title: string, message: string): void {
  testAlerts.push(`${title}: ${message}`);
}
