import AppConstants from '@/core/AppConstants';
import { loaderHandler, showFlashMessage } from '@/core/messages';
import { RootNavigation } from '@/core/RootNavigation';
import { Routes } from '@/core/routes';
import { store } from '@/core/store';

import type { Picture } from './face/CameraScreen';
import { getFaceIDWithImageData, getFaceIDWithImageURL, verifyFacesUsingFaceIDs } from './face/services';

/** Takes the user's picture and compares it with the photo that the firm has. Tells the user why it failed. */
export async function checkFace(): Promise<boolean> {
  const picture = await new Promise<Picture | null>((callBack) => RootNavigation.navigate(Routes.Camera, { callBack }));
  if (!picture) {
    showFlashMessage('Face authentication cancelled');
    return false;
  }
  loaderHandler.showLoader('Loading');
  try {
    await compare(picture);
    return true;
  } catch (reason) {
    showFlashMessage(typeof reason === 'string' ? reason : 'Face authentication failed');
    return false;
  } finally {
    loaderHandler.hideLoader();
  }
}

async function compare({ base64 }: Picture) {
  const { organization, customerNumber, userInfo } = store.getState();
  const photo = AppConstants.userImageURL(organization!, customerNumber!, userInfo!.EmployeeID);
  const bytes = Uint8Array.from(atob(base64), (letter) => letter.charCodeAt(0));
  const face = await getFaceIDWithImageData(bytes);
  await verifyFacesUsingFaceIDs(face, await getFaceIDWithImageURL(photo));
}
