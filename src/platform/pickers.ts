import { getDocumentAsync } from 'expo-document-picker';
import {
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
  UIImagePickerControllerQualityType,
} from 'expo-image-picker';

/** A file that the user has picked. */
export interface Asset {
  uri: string;
  name?: string | null;
  size?: number | null;
  /** As "image/png". */
  type?: string | null;
}

/** Whether the user lets the app use the camera. The photo library asks for nothing: it gives only what is picked. */
export const allowsCamera = async () => (await requestCameraPermissionsAsync()).granted;

/** Nothing when the user picks none. */
export async function pickMedia(media: 'images' | 'videos', from: 'camera' | 'library'): Promise<Asset | undefined> {
  const launch = from === 'camera' ? launchCameraAsync : launchImageLibraryAsync;
  const videoQuality = UIImagePickerControllerQualityType.Low;
  const { assets } = await launch({ mediaTypes: [media], quality: 0.5, videoQuality });
  const asset = assets?.[0];
  return asset && { uri: asset.uri, name: asset.fileName, size: asset.fileSize, type: asset.mimeType };
}

/** Nothing when the user picks none. */
export async function pickDocument(): Promise<Asset | undefined> {
  const { assets } = await getDocumentAsync({ base64: false });
  const asset = assets?.[0];
  return asset && { uri: asset.uri, name: asset.name, size: asset.size, type: asset.mimeType };
}
