/** The content in Base64. */
export const base64Of = (content: Blob) =>
  new Promise<string>((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => {
      const address = reader.result as string;
      resolve(address.slice(address.indexOf(',') + 1)); // after "data:application/pdf;base64,"
    };
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(content);
  });

/** What the first bytes say, for texts whose signs are those of ASCII. */
export const beginningOf = async (content: Blob) => atob(await base64Of(content.slice(0, 100)));
