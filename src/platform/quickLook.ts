/** Shows a document in the iPhone's own viewer; rejects when that doesn't know its kind. Only iPhones have the package. */
export async function quickLook(uri: string) {
  const { viewDocument } = await import('@react-native-documents/viewer');
  await viewDocument({ uri });
}
