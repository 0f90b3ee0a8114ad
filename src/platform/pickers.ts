import { getDocumentAsync } from 'expo-document-picker';
import {
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
  UIImagePickerControllerQualityType,
  UIImagePickerPreferredAssetRepresentationMode,
} from 'expo-image-picker';
import { Platform } from 'react-native';

/** A file that the user has picked. */
export interface Asset {
  uri: string;
  name?: string | null;
  size?: number | null;
  /** As "image/png". */
  type?: string | null;
}

/**
 * iOS answers while its picker is still closing. A popup below it that is closed in that time would stay, unseen, and
 * take every press.
 */
async function whenClosed<T>(answer: Promise<T>): Promise<T> {
  try {
    return await answer;
  } finally {
    if (Platform.OS === 'ios') await new Promise((resolve) => setTimeout(resolve, 600));
  }
}

/** Whether the user lets the app use the camera. The photo library asks for nothing: it gives only what is picked. */
export const allowsCamera = async () => (await requestCameraPermissionsAsync()).granted;

/** Nothing when the user picks none. */
export async function pickMedia(media: 'images' | 'videos', from: 'camera' | 'library'): Promise<Asset | undefined> {
  const launch = from === 'camera' ? launchCameraAsync : launchImageLibraryAsync;
  const options = {
    quality: 0.5,
    videoQuality: UIImagePickerControllerQualityType.Low,
    // iPhones keep photos in a format of their own, which no form takes.
    preferredAssetRepresentationMode: UIImagePickerPreferredAssetRepresentationMode.Compatible,
  };
  const { assets } = await whenClosed(launch({ mediaTypes: [media], ...options }));
  const asset = assets?.[0];
  // The size isn't told: Android's would be that of the original, while a small copy is sent.
  return asset && { uri: asset.uri, name: asset.fileName, type: asset.mimeType };
}

/** Nothing when the user picks none. */
export async function pickDocument(): Promise<Asset | undefined> {
  const { assets } = await whenClosed(getDocumentAsync({ base64: false }));
  const asset = assets?.[0];
  return asset && { uri: asset.uri, name: asset.name, size: asset.size, type: asset.mimeType };
}
