import { openFile, saveFile } from '@/core/files';
import { showFlashMessage } from '@/core/messages';

/** A spreadsheet would take such a text for a formula and run it. */
const isFormula = (text: string) => /^\s*[=+\-@]/.test(text) && Number.isNaN(Number(text));

const harmless = (value: unknown) => {
  const text = String(value ?? '');
  return isFormula(text) ? `'${text}` : text;
};

/** A value in double quotes, whether it needs them or not; nothing at all where there is none. */
export const quoted = (value: unknown) => (value ? `"${harmless(value).replaceAll('"', '""')}"` : '');

/** A value as one column, whatever signs are in it. */
export const column = (value: unknown) => (/[",\r\n]/.test(String(value)) ? quoted(value) : harmless(value));

export const csvLine = (values: unknown[]) => values.map(column).join();

/** Hands the lines to the device's viewer. Without the mark at the beginning, spreadsheets misread "Müller". */
export async function openCSV(fileName: string, lines: string[], failed: string) {
  const address = await saveFile(`\uFEFF${lines.join('\n')}`, fileName);
  if (address) await openFile(address);
  else showFlashMessage(failed);
}
