import { isAppActive, onAppState } from '@/platform/appState';
import { lastSignOut } from '@/platform/otherWindows';
import { readBase64 } from '@/platform/pickedFile';
import { ownStorage } from '@/platform/storage';

import { log } from './log';
import { showFlashMessage } from './messages';
import { store } from './store';

interface Draft {
  kept: unknown;
  /** When its screen was left, or the app. */
  at: number;
  /** The name of a document that is not on the device any more. */
  lacks?: string;
  /** A screen is being drawn with it. */
  isTaken?: boolean;
}
type Drafts = Map<string, Draft>;

/** What was being typed when a session ended by itself, or when the system ended the app; by its place. */
export const drafts: Drafts = new Map();

export function takeDraft(place: string) {
  const draft = drafts.get(place);
  if (draft) draft.isTaken = true;
  return draft;
}

/** For a screen that can't be drawn, maybe since the app was updated: whether it was being drawn with such a draft. */
export function dropTaken() {
  const taken = [...drafts].filter(([, { isTaken }]) => isTaken);
  taken.forEach(([place]) => drafts.delete(place));
  if (taken.length) showFlashMessage('What you had entered here cannot be opened any more.');
  return taken.length > 0;
}

/** The forms that are open: each adds what is typed in it now. */
export const openDrafts = new Set<(among: Drafts) => void>();

const savedAs = 'typed';
/** Nobody expects it any more. */
const oldAfter = 7 * 24 * 3_600_000;

/**
 * Phones end an app that isn't in front when they need its memory, as behind the camera, and browsers do the same to
 * pages. So what is typed lies on the device from when the app leaves the front until it is there again.
 */
export async function restoreDrafts() {
  try {
    const saved: [string, Draft][] = JSON.parse((await ownStorage.get(savedAs)) || '[]');
    const since = Math.max(Date.now() - oldAfter, lastSignOut(store.getState().lastUser));
    for (const [place, draft] of saved) {
      if (draft.kept === null || draft.at < since) continue;
      await findDocuments(draft);
      drafts.set(place, draft);
    }
  } catch (error) {
    log('What was typed is lost', error);
  }
  onAppState(saveDrafts);
  void saveDrafts();
}

let last: string | undefined;

export async function saveDrafts() {
  const all: Drafts = new Map();
  if (!isAppActive()) {
    drafts.forEach((draft, place) => all.set(place, draft));
    openDrafts.forEach((add) => add(all));
  }
  // A field that was emptied has to stay so. The device has the documents themselves.
  const text = JSON.stringify([...all], (key, value) => (isDocument(value) ? { ...value, data: '' } : (value ?? null)));
  if (text === last) return;
  last = text;
  await ownStorage.set(savedAs, text).catch((error) => log('What is typed is not saved', error));
}

/** An answer may come, and end a form, while nobody looks. */
export const noteChange = () => void (isAppActive() || saveDrafts());

interface Document {
  name: string;
  uri: string;
  data: string;
}
const isDocument = (value: any): value is Document => typeof value?.data === 'string' && typeof value.uri === 'string';

/** Reads the documents again; one that is gone is taken out of the form, which tells so. */
async function findDocuments(draft: Draft) {
  const places: [holder: any, key: string][] = [];
  JSON.stringify(draft, function (this: unknown, key, value) {
    if (isDocument(value)) places.push([this, key]);
    return value;
  });
  for (const [holder, key] of places) {
    const { name, uri }: Document = holder[key];
    const data = await readBase64(uri).catch(() => '');
    holder[key] = data ? { ...holder[key], data } : null;
    if (!data) draft.lacks = name;
  }
}
