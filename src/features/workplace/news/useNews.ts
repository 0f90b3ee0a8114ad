import { useState } from 'react';

import { log } from '@/core/log';
import { accepted } from '@/core/sending/accepted';
import { recordsIn, useList } from '@/core/useList';

import { GetNewsEventImageDocument, GetNewsEvents } from '../services';
import type { NewsDocument } from '../types';

/** The picture as an address that an image can show; empty when the firm has none. */
export async function loadPicture({ DocumentId, FileExtension }: NewsDocument) {
  const { payload } = await accepted(GetNewsEventImageDocument(DocumentId!));
  if (!payload) return '';
  return `data:image/${String(FileExtension ?? '')
    .toLowerCase()
    .slice(1)};base64,${payload}`;
}

/** The news, and the pictures that have come so far, by the ids of their documents. */
export function useNews() {
  const [pictures, setPictures] = useState<Record<string, string>>({});

  const addPicture = async (document: NewsDocument) => {
    const picture = await loadPicture(document);
    const id = String(document.DocumentId);
    setPictures((others) => ({ ...others, [id]: picture }));
  };
  const news = useList(async () => {
    const rows = recordsIn((await GetNewsEvents()).payload);
    for (const row of rows) {
      if (!row.DocumentId || pictures[row.DocumentId]) continue;
      addPicture(row).catch((failure) => log('A picture of the news could not be loaded', failure));
    }
    return rows;
  });
  return { news, pictures };
}
