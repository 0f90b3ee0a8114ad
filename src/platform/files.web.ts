import type { NewFile, Upload } from './files';
import { exchangeFile } from './http';
import { forgetSealed } from './sealed.web';

interface KeptFile {
  source: string;
  name: string;
  type: string;
  address: string;
}

/** For as long as the page is open. */
let files: KeptFile[] = []; // the newest first
let tabs: Window[] = []; // that show some of them

const find = (source: string, name: string) => files.find((file) => file.source === source && file.name === name);

export const fileExists = (address: string) =>
  fetch(address).then(
    () => true,
    () => false,
  );

export const keptFile = async (source: string, name: string) => find(source, name)?.address;

export async function keepFile({ source, name, type, content, encoding }: NewFile) {
  const bytes = encoding === 'base64' ? Uint8Array.from(atob(content as string), (c) => c.charCodeAt(0)) : content;
  const address = URL.createObjectURL(new Blob([bytes], { type }));
  files = [{ source, name, type, address }, ...files];
  return address;
}

export async function forgetFiles() {
  for (const { address } of files) URL.revokeObjectURL(address);
  for (const tab of tabs) tab.close();
  files = [];
  tabs = [];
  await forgetSealed();
}

/** What is shown has the rights of the page, so nothing that can hold a script is among these. */
const shown = /^(application\/pdf|text\/plain|video\/mp4|image\/(png|jpeg|gif|bmp|webp))$/;

/** Once a file was fetched, Safari opens a tab only from a timer, and within a second of the press. */
const openTab = (address: string) =>
  new Promise<Window | null>((resolve) => setTimeout(() => resolve(window.open(address))));

/** Opens a new tab when the browser can show the file, else saves it under its name. */
export async function viewFile(address: string, _type: string, saves?: boolean) {
  const { type = '', name = '' } = files.find((file) => file.address === address) ?? {};
  const canShow = !saves && shown.test(type) && (type !== 'application/pdf' || navigator.pdfViewerEnabled);
  const tab = canShow && (await openTab(address));
  if (tab) return void tabs.push(tab);
  const link = document.createElement('a');
  link.href = address;
  link.download = name;
  link.click();
}

export async function sendFile({ url, headers, address, name, type, field = name }: Upload) {
  const content = await (await fetch(address)).arrayBuffer();
  const body = new FormData();
  body.append(field, new Blob([content], { type }), name);
  const answer = await exchangeFile({ method: 'POST', url, headers, body });
  return { status: answer.status, text: await answer.content.text() };
}
