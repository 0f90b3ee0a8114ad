import { File } from 'expo-file-system';
import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';
import { Platform } from 'react-native';

/** In bytes; 0 when it cannot be told. */
export const sizeOf = async (uri: string) => new File(uri).size;

export const readBase64 = (uri: string) => new File(uri).base64();

async function compress(uri: string, onProgress: (fraction: number) => void) {
  const reason = 'compression';
  await activateKeepAwakeAsync(reason);
  try {
    const { Video } = await import('react-native-compressor');
    return await Video.compress(uri, { compressionMethod: 'auto' }, onProgress);
  } finally {
    await deactivateKeepAwake(reason);
  }
}

/** Gives the address of a smaller copy. iPhones record small videos, and those of the library stay as they are. */
export const compressVideo = Platform.OS === 'android' ? compress : undefined;
