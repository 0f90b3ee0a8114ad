import { CryptoDigestAlgorithm, digestStringAsync, randomUUID } from 'expo-crypto';
import { Directory, File, Paths, UploadType } from 'expo-file-system';
import { startActivityAsync } from 'expo-intent-launcher';
import { shareAsync } from 'expo-sharing';
import { Networking, Platform } from 'react-native';

import { base64Of } from './base64';
import { quickLook } from './quickLook';

declare module 'react-native' {
  const Networking: Record<'clearCookies' | 'sendRequest', (...given: any[]) => void>;
}

export interface NewFile {
  /** Tells the file's source: each one has a folder of its own, so that equal names don't meet. */
  source: string;
  /** A plain name, without folders. */
  name: string;
  /** As "application/pdf". */
  type: string;
  content: string | Blob;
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

/** `new File(folder, name)` leaves signs in the address that phones don't take there, such as brackets. */
const fileIn = (folder: Directory, name: string) => new File(`${folder.uri}/${encodeURIComponent(name)}`);

const documents = new Directory(Paths.cache, 'files');
const uploads = new Directory(Paths.cache, 'uploads');
/** Where the pickers and the camera leave their copies. */
const picked = ['ImagePicker', 'DocumentPicker', 'Camera'].map((name) => new Directory(Paths.cache, name));

const folderOf = async (source: string) =>
  new Directory(documents, await digestStringAsync(CryptoDigestAlgorithm.SHA256, source));

export const fileExists = async (address: string) => at(address).exists;

/** The address of a file that was kept before. */
export async function keptFile(source: string, name: string) {
  const file = fileIn(await folderOf(source), name);
  return file.exists ? file.uri : undefined;
}

/** Keeps the file in the device's temporary folder and gives its address; half a file never has the file's name. */
export async function keepFile({ source, name, content, encoding }: NewFile) {
  const folder = await folderOf(source);
  folder.create({ intermediates: true, idempotent: true });
  const draft = fileIn(folder, `${randomUUID()}.part`);
  const file = fileIn(folder, name);
  try {
    if (typeof content === 'string') draft.write(content, { encoding });
    else await writeAll(draft, content);
    draft.moveSync(fileIn(folder, name), { overwrite: true });
  } catch (error) {
    if (draft.exists) draft.delete();
    throw error;
  }
  return file.uri;
}

/** In pieces, since a whole video as text would be more than a phone's memory takes. */
async function writeAll(file: File, content: Blob) {
  file.create();
  for (let start = 0; start < content.size; start += 3_000_000) {
    const piece = await base64Of(content.slice(start, start + 3_000_000));
    file.write(piece, { encoding: 'base64', append: true });
  }
}

/** Removes all that was kept, picked or made smaller. */
export async function forgetFiles() {
  for (const folder of [documents, uploads, ...picked]) if (folder.exists) folder.delete();
  for (const one of Paths.cache.list()) if (one instanceof File && one.extension === '.mp4') one.delete();
}

/** Hands the file to a viewer of the device; rejects when none takes it. */
export async function viewFile(address: string, type: string, _saves?: boolean) {
  if (Platform.OS === 'ios') return viewOnIphone(at(address).uri, type);
  const readable = 1;
  await startActivityAsync('android.intent.action.VIEW', { data: at(address).contentUri, flags: readable, type });
}

/** What the viewer doesn't show can go to another app, and so can what may be a page with scripts. */
async function viewOnIphone(uri: string, type: string) {
  await new Promise((resolve) => setTimeout(resolve, 50)); // iOS opens nothing while the popup closes that it was in
  const share = () => shareAsync(uri, { mimeType: type });
  await (type === '*/*' ? share() : quickLook(uri).catch(share));
}

/** Sends the file as a form with one part. */
export async function sendFile({ url, headers, address, name, type, field = name }: Upload) {
  // The server is told the name that the file has on the device, which is a random one after picking.
  const folder = new Directory(uploads, randomUUID());
  folder.create({ intermediates: true });
  try {
    at(address).copySync(fileIn(folder, name));
    // An iPhone would send the cookies that a server has set before in the place of the app's own.
    if (Platform.OS === 'ios') await new Promise<void>((resolve) => Networking.clearCookies(() => resolve()));
    const form = { uploadType: UploadType.MULTIPART, fieldName: field, mimeType: type };
    const { status, body } = await fileIn(folder, name).upload(url, { ...form, headers, sessionType: 'foreground' });
    return { status, text: body };
  } finally {
    folder.delete();
  }
}
