/** How long a browser may take to begin. */
const ADDRESS_MS = 1000;

/** Starts a download of bytes that are in memory. Nothing tells whether it arrives. */
export function downloadFile(name: string, type: string, bytes: Uint8Array): void {
  const link = document.createElement('a');
  link.href = URL.createObjectURL(new Blob([bytes as BlobPart], { type }));
  link.download = name;
  link.click();
  setTimeout(() => URL.revokeObjectURL(link.href), ADDRESS_MS);
}
