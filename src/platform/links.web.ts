import { handOver } from './leaving.web';

export async function openLink(url: string): Promise<void> {
  const page = url.replace(/^market:\/\//i, 'https://play.google.com/store/apps/');
  if (/^https?:/i.test(page)) window.open(page, '_blank', 'noopener');
  else handOver(page);
}

/** A browser opens its settings for nobody but its user. */
export async function openAppSettings(): Promise<void> {}
