import { CryptoDigestAlgorithm, digestStringAsync, randomUUID } from 'expo-crypto';
import { Directory, File, Paths, UploadType } from 'expo-file-system';
import { startActivityAsync } from 'expo-intent-launcher';
import { shareAsync } from 'expo-sharing';
import { Platform } from 'react-native';

export interface NewFile {
  /** Tells the file's source: each one has a folder of its own, so that equal names don't meet. */
  source: string;
  /** A plain name, without folders. */
  name: string;
  /** As "application/pdf". */
  type: string;
  content: string | Uint8Array;
  encoding?: 'utf8' | 'base64';
}

export interface Upload {
  url: string;
  headers: Record<string, string>;
  /** Where the file lies on the device. */
  address: string;
  name: string;
  type: string;
  /** What the form calls the file; its name when left out. */
  field?: string;
}

const at = (address: string) => new File(address.startsWith('/') ? `file://${address}` : address);

const documents = new Directory(Paths.cache, 'documents');

const folderOf = async (source: string) =>
  new Directory(documents, await digestStringAsync(CryptoDigestAlgorithm.SHA256, source));

export const fileExists = async (address: string) => at(address).exists;

/** The address of a file that was kept before. */
export async function keptFile(source: string, name: string) {
  const file = new File(await folderOf(source), name);
  return file.exists ? file.uri : undefined;
}

/** Keeps the file in the device's temporary folder and gives its address; half a file never has the file's name. */
export async function keepFile({ source, name, content, encoding }: NewFile) {
  const folder = await folderOf(source);
  folder.create({ intermediates: true, idempotent: true });
  const draft = new File(folder, `${randomUUID()}.part`);
  const file = new File(folder, name);
  try {
    draft.write(content, { encoding });
    draft.moveSync(new File(folder, name), { overwrite: true });
  } catch (error) {
    if (draft.exists) draft.delete();
    throw error;
  }
  return file.uri;
}

/** Removes all that was kept. */
export async function forgetFiles() {
  if (documents.exists) documents.delete();
}

/** Hands the file to a viewer of the device; rejects when none takes it. */
export async function viewFile(address: string, type: string) {
  if (Platform.OS === 'ios') return shareAsync(at(address).uri, { mimeType: type });
  const readable = 1;
  await startActivityAsync('android.intent.action.VIEW', { data: at(address).contentUri, flags: readable, type });
}

/** Sends the file as a form with one part. */
export async function sendFile({ url, headers, address, name, type, field = name }: Upload) {
  // The server is told the name that the file has on the device, which is a random one after picking.
  const folder = new Directory(Paths.cache, 'uploads', randomUUID());
  folder.create({ intermediates: true });
  try {
    const copy = new File(folder, name);
    at(address).copySync(copy);
    const form = { uploadType: UploadType.MULTIPART, fieldName: field, mimeType: type };
    const { status, body } = await new File(folder, name).upload(url, { ...form, headers, sessionType: 'foreground' });
    return { status, text: body };
  } finally {
    folder.delete();
  }
}
