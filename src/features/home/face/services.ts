import AppConstants from '@/core/AppConstants';
import { readDevice } from '@/core/deviceStore';
import { call } from '@/core/sending/call';
import type { CustomerSettings } from '@/core/types';

// The cloud service that finds faces and compares them. Each call rejects with the text for the user.

interface Question {
  post: string;
  body: object;
  contentType?: string;
}

/** The service knows the firm by its key, and learns nothing of who is signed in. */
async function ask<T>(question: Question) {
  const settings = await readDevice<CustomerSettings>(AppConstants.STORAGE_KEYS.CustomerSettings);
  const key = settings?.AzureSubscriptionKey;
  if (!key) throw AppConstants.ApplicationMessages.noAzureConfigFound;
  const headers = { 'Ocp-Apim-Subscription-Key': key };
  return call<T>({ ...question, headers, as: 'none', private: true });
}

async function findFace(place: string, body: object, contentType?: string) {
  const question = { post: AppConstants.AzureFaceDetect, body, contentType };
  const { payload } = await ask<{ faceId: string }[]>(question).catch((reason) => {
    throw typeof reason === 'string' ? reason : (reason.payload?.message ?? 'Error in detecting faces');
  });
  if (!Array.isArray(payload) || !payload.length) throw `No face detected on ${place} photo.`;
  if (payload.length > 1) throw `Multiple faces detected on ${place} photo.`;
  return payload[0].faceId;
}

/** Takes the bytes of a JPEG. */
export const getFaceIDWithImageData = (data: Uint8Array) =>
  findFace('captured', { data }, AppConstants.PostRequestType.OctetStream);

export const getFaceIDWithImageURL = (url: string) => findFace('profile', { url });

/** Resolves when both are the same person's. */
export async function verifyFacesUsingFaceIDs(faceId1: string, faceId2: string) {
  const question = { post: AppConstants.AzureFaceVerify, body: { faceId1, faceId2 } };
  const { payload } = await ask<{ isIdentical: boolean }>(question);
  if (!payload.isIdentical) throw undefined;
}
