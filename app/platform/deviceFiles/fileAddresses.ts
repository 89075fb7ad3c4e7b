/** By address. Read through its address, a film would be copied into the memory each time. */
const chosen = new Map<string, Blob>();

/** Where a file that was chosen in the browser can be read, until its page is closed. */
export function addressOfFile(file: Blob): string {
  const address = URL.createObjectURL(file);
  chosen.set(address, file);
  return address;
}

export async function readFile(address: string): Promise<Blob> {
  const file = chosen.get(address);
  if (file) return file;
  const response = await fetch(address);
  if (!response.ok) throw new Error(`The file could not be read: ${response.status}`);
  return response.blob();
}
