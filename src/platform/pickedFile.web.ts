import { base64Of } from './base64';

const read = async (uri: string) => (await fetch(uri)).blob();

export const sizeOf = async (uri: string) => (await read(uri)).size;

export const readBase64 = async (uri: string) => base64Of(await read(uri));

export const compressVideo = undefined;
