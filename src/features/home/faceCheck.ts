import AppConstants from '@/core/AppConstants';
import { banners, showFlashMessage, whileBusy } from '@/core/messages';
import { RootNavigation } from '@/core/RootNavigation';
import { Routes } from '@/core/routes';
import { store } from '@/core/store';

import type { Picture } from './face/CameraScreen';
import { getFaceIDWithImageData, getFaceIDWithImageURL, verifyFacesUsingFaceIDs } from './face/services';

/**
 * Takes the user's picture and compares it with the photo that the firm has. When it fails it resolves once the user
 * has been told why: a question that follows would cover the message.
 */
export async function checkFace(): Promise<boolean> {
  const picture = await new Promise<Picture | null>((callBack) => RootNavigation.navigate(Routes.Camera, { callBack }));
  const fault = picture ? await findFault(picture) : 'Face authentication cancelled';
  if (fault) await tell(fault);
  return !fault;
}

async function findFault(picture: Picture) {
  try {
    await whileBusy(() => compare(picture));
  } catch (reason) {
    return (typeof reason === 'string' && reason) || 'Face authentication failed';
  }
}

async function compare({ base64 }: Picture) {
  const { organization, customerNumber, userInfo } = store.getState();
  const photo = AppConstants.userImageURL(organization!, customerNumber!, userInfo!.EmployeeID);
  const bytes = Uint8Array.from(atob(base64), (letter) => letter.charCodeAt(0));
  const face = await getFaceIDWithImageData(bytes);
  await verifyFacesUsingFaceIDs(face, await getFaceIDWithImageURL(photo));
}

const tell = (text: string) =>
  new Promise<void>((resolve) => {
    showFlashMessage(text);
    const stop = banners.subscribe(() => {
      if (banners.first()) return;
      stop();
      resolve();
    });
  });
