const read = async (uri: string) => (await fetch(uri)).blob();

export const sizeOf = async (uri: string) => (await read(uri)).size;

export async function readBase64(uri: string) {
  const content = await read(uri);
  const address = await new Promise<string>((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(reader.result as string);
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(content);
  });
  return address.slice(address.indexOf(',') + 1); // after "data:application/pdf;base64,"
}

export const compressVideo = undefined;
