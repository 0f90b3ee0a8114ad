/*
 * Keeps files in memory for each firm and serves them for upload, download and deletion. Uploads
 * and other code add them through addDocument, which draws a page with the file's name when no
 * bytes are given. Downloads look them up with documentOf, and the three ways to delete end in
 * remove, where ownership is checked.
 */
import { getMimeType } from 'hono/utils/mime';

import { newId, node, perFirm, refuse, training, travel } from './kit';
import type { Person } from './people';
import type { Firm } from './state';

export interface Document {
  id: number;
  name: string;
  type: string;
  bytes: Buffer;
  /** Who uploaded it; the firm itself when missing. */
  by?: number;
}

/**
 * Adding and deleting change this array in place, which relies on perFirm handing back the same
 * one for the same firm.
 */
const documents = perFirm((): Document[] => []);

/** Keeps a document for download and tells its record. */
export function addDocument(firm: Firm, name: string, bytes: Buffer = pdf(name), by?: number): Document {
  // The type follows from the ending of the name alone, not from the bytes.
  const document = { id: newId(), name, type: getMimeType(name) ?? 'application/octet-stream', bytes, by };
  documents(firm).push(document);
  return document;
}

/**
 * Ids are numbers here but arrive as text in a query, hence the comparison as strings.
 */
export const documentOf = (firm: Firm, id: number | string) =>
  documents(firm).find((document) => String(document.id) === String(id)) ?? refuse(404, 'Document not found.');

/** Whether it is still there. */
export const isKept = (firm: Firm, document: Document) => documents(firm).includes(document);

/** The answer that hands out a document. */
export const download = (document: Document) =>
  new Response(new Uint8Array(document.bytes), {
    headers: {
      'Content-Type': document.type,
      'Content-Disposition': `attachment; filename*=UTF-8''${encodeURIComponent(document.name)}`,
    },
  });

for (const service of [travel.as('secure+node'), training]) {
  service.post('Document/Upload', async ({ firm, me, body }) => {
    // Takes the first file in the body, whatever its field is called; further files are ignored.
    const file = Object.values(body).find((part) => part instanceof File);
    if (!file) return refuse(400, 'No file was sent.');
    return addDocument(firm, file.name, Buffer.from(await file.arrayBuffer()), me.id).id;
  });
  service.get('Document/Download', ({ firm, query }) => download(documentOf(firm, query.documentId)));
}

function remove(firm: Firm, me: Person, id: string) {
  const document = documentOf(firm, id);
  // Nothing returns here, so the deletion is held back only by refuse throwing. A document of the
  // firm itself has no uploader, so nobody can delete it.
  if (document.by !== me.id) refuse(403, 'Only who uploaded a document may delete it.');
  documents(firm).splice(documents(firm).indexOf(document), 1);
}

node.delete('Document/Delete', ({ firm, me, query }) => {
  remove(firm, me, query.documentId);
  return { Message: 'Document deleted successfully.' };
});
/** Whether there was such a document. */
training.delete('training/deleteTrainingDocument', ({ firm, me, query }) => {
  // Asked first because remove would answer an unknown id with a 404 instead of false.
  if (!documents(firm).some(({ id }) => String(id) === query.DocId)) return false;
  remove(firm, me, query.DocId);
  return true;
});
// The three routes spell the query's id differently: documentId, DocId and DocumentId.
travel.get('Document/Delete', ({ firm, me, query }) => {
  remove(firm, me, query.DocumentId);
  return true;
});

/** A document of one page that says this; a text of several lines is written smaller. */
export function pdf(text: string) {
  // Backslashes and brackets are escaped, since brackets enclose a string in a PDF.
  const lines = text.replace(/[\\()]/g, '\\$&').split('\n');
  const size = lines.length > 1 ? 12 : 24;
  const drawing = `BT /F ${size} Tf 60 760 Td 18 TL ${lines.map((line) => `(${line}) Tj`).join(' T* ')} ET`;
  // The position in this list is the object's number, counted from 1, and references such as "4 0
  // R" depend on it.
  const parts = [
    '<</Type /Catalog /Pages 2 0 R>>',
    '<</Type /Pages /Count 1 /Kids [3 0 R]>>',
    '<</Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents 4 0 R /Resources <</Font <</F 5 0 R>>>>>>',
    `<</Length ${drawing.length}>>\nstream\n${drawing}\nendstream`,
    '<</Type /Font /Subtype /Type1 /BaseFont /Helvetica /Encoding /WinAnsiEncoding>>',
  ];
  let file = '%PDF-1.4\n';
  // Notes where each object begins before appending it; the first begins at 9, right after the
  // header. Every entry must be exactly 20 bytes long, hence the padding and the blank before the
  // line break.
  const places = parts.map((part, i) => {
    const place = file.length;
    file += `${i + 1} 0 obj\n${part}\nendobj\n`;
    return `${String(place).padStart(10, '0')} 00000 n \n`;
  });
  // The length of the file so far is where the table of offsets begins, because it is appended
  // directly after the objects.
  const end = `trailer\n<</Size ${parts.length + 1} /Root 1 0 R>>\nstartxref\n${file.length}\n%%EOF`;
  // In latin1 each character takes one byte, so lengths counted in characters are right as byte
  // offsets; in UTF-8 an "é" would shift them.
  return Buffer.from(`${file}xref\n0 ${parts.length + 1}\n0000000000 65535 f \n${places.join('')}${end}`, 'latin1');
}
