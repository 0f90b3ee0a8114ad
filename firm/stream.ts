import { readFileSync } from 'node:fs';
import { resolve } from 'node:path';

import { refuse, training } from './kit';

/** By the document that a record names. They are drawn by scripts/draw-videos.ts. */
const videos: Record<string, string> = { 8101: 'lifting', 8102: 'packing', 8103: 'contract', 8104: 'security' };

/** The answer with a video: whole, or the part that the player asks for. */
export function stream(documentId: string, { range = '' }: Record<string, string>) {
  const name = videos[documentId] ?? refuse(404, 'There is no such video.');
  const bytes = new Uint8Array(readFileSync(resolve(__dirname, `videos/${name}.mp4`)));
  const headers = { 'Content-Type': 'video/mp4', 'Accept-Ranges': 'bytes' };
  const [, first, last] = /^bytes=(\d+)-(\d*)$/.exec(range) ?? [];
  if (!first) return new Response(bytes, { headers });
  const from = Number(first);
  const to = Math.min(last ? Number(last) : Infinity, bytes.length - 1);
  if (from > to) return new Response(null, { status: 416, headers: { 'Content-Range': `bytes */${bytes.length}` } });
  return new Response(bytes.slice(from, to + 1), {
    status: 206,
    headers: { ...headers, 'Content-Range': `bytes ${from}-${to}/${bytes.length}` },
  });
}

training.as('secure').get('../videoStream/api/video/streamvideo', ({ query, headers }) => stream(query.id, headers));
