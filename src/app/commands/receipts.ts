/** A receipt that another device has added is fetched through the cloud, and this device uses none. */
export async function downloadReceipt(): Promise<void> {
  throw new Error('This receipt is stored in the cloud. Turn sync on to download it.');
}
