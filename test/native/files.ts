import { upload } from './network';

// Expo's own stand-in keeps them in memory, but takes any address.
const made = jest.requireActual('../../node_modules/expo-file-system/mocks/FileSystem');

function validatePath(this: { uri: string }) {
  const wrong = /[\s"<>[\\\]^`{|}]|%(?![\da-f]{2})/i.exec(this.uri);
  if (!wrong) return;
  const error = new Error(`Phones take no "${wrong[0]}" in the address of a file: ${this.uri}`);
  console.error(error);
  throw error;
}
for (const kind of [made.FileSystemFile, made.FileSystemDirectory]) kind.prototype.validatePath = validatePath;

/** Puts a file where the pickers and the camera leave theirs, and gives its address. */
export function leaveFile(folder: string, content: string) {
  const file = new made.FileSystemFile(`${made.cacheDirectory}${folder}/a1b2c3`);
  file.create({ intermediates: true, overwrite: true });
  file.write(content);
  return file.uri;
}

class FileSystemUploadTask extends globalThis.expo.SharedObject {
  start(url: string, file: any, given: object) {
    return upload(url, decodeURIComponent(file.uri.split('/').at(-1)), file.bytesSync(), given);
  }
}

export const FileSystem = { ...made, FileSystemUploadTask };
