import AppConstants from '@/core/AppConstants';
import { fileType } from '@/core/fileTypes';
import type { UserConfig } from '@/core/types';
import type { Asset } from '@/platform/pickers';

export const arrImageExts = ['png', 'jpg', 'jpeg'];
export const arrVideoExts = ['mp4', 'mov', 'avi'];
export const { arrDocumentExts } = AppConstants;

/** What a form gets. */
export interface PickedFile {
  name: string;
  /** In bytes. */
  size: number;
  uri: string;
  /** The whole content of a document in Base64. */
  data?: string;
}

export type Source = 'photo camera' | 'photos' | 'video camera' | 'videos' | 'documents';

interface Choice {
  text: string;
  source: Source;
}

const photos: Choice[] = [
  { text: 'Open Photo Camera', source: 'photo camera' },
  { text: 'Open Photos', source: 'photos' },
];
const videos: Choice[] = [
  { text: 'Open Video Camera', source: 'video camera' },
  { text: 'Open Videos', source: 'videos' },
];
const documents: Choice[] = [{ text: 'Select Document', source: 'documents' }];

/** What the user can choose from. */
export function choicesFor(allowed: string[]) {
  const isImage = (extension: string) => arrImageExts.includes(extension);
  const isVideo = (extension: string) => arrVideoExts.includes(extension);
  return [
    ...(allowed.some((extension) => isImage(extension) || isVideo(extension)) ? photos : []),
    ...(allowed.some(isVideo) ? videos : []),
    ...(allowed.some((extension) => !isImage(extension) && !isVideo(extension)) ? documents : []),
  ];
}

/** In bytes. */
interface Limits {
  document: number;
  video: number;
}

export function limitsOf(config?: UserConfig): Limits {
  const own = Number(config?.Common?.MaxImportDocumentSize) || undefined;
  return { document: own ?? 4_096_000, video: own ?? 102_400_000 };
}

type Kind = 'image' | 'video' | 'document';

const nameIn = (path: string) => path.split(/[\\/]/).pop()!;
const withoutExtension = (name: string) => name.replace(/\.[^.]*$/, '');

/** The file's own name, without the way to it, and its kind. A photo or a video without an extension gets the one that its type tells. */
export function identify({ name, uri, type }: Asset, source: Source): { name: string; kind?: Kind } {
  const own = nameIn(name || uri);
  if (source === 'documents') return { name: own, kind: 'document' };
  const [kind, extension] = (type || fileType(own) || '').toLowerCase().split('/');
  if (kind !== 'image' && kind !== 'video') return { name: own };
  // Android tells the name of the original, such as a HEIC photo, and gives a JPEG.
  const given = kind === 'image' && fileType(uri);
  if (given && given !== fileType(own)) return { name: withoutExtension(own) + /\.\w+$/.exec(uri)![0], kind };
  return { name: own.includes('.') || !extension ? own : `${own}.${extension}`, kind };
}

/** Why the form does not take a file of this type, if it does not. */
export function typeRefusal(name: string, kind: Kind | undefined, allowed: string[]) {
  const extension = /\.([^./]+)$/.exec(name)?.[1].toLowerCase();
  if (!kind || !extension) return 'Please select valid file type.';
  if (!allowed.includes(extension)) return `Please select valid ${kind === 'document' ? 'document' : 'file'} type.`;
}

/** Why a file of this size is refused, if it is. */
export function sizeRefusal(size: number, kind: Kind | undefined, limits: Limits) {
  if (!size) return kind === 'video' ? 'Could not get the video file size.' : 'The selected file is empty.';
  const limit = kind === 'video' ? limits.video : limits.document;
  const megabyte = kind === 'document' ? 1_024_000 : 1_000_000;
  if (size > limit) return `Maximum file size is ${limit / megabyte} MB.`;
}
