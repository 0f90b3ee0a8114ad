export async function openLink(url: string): Promise<void> {
  const page = url.replace(/^market:\/\//i, 'https://play.google.com/store/apps/');
  if (/^https?:/i.test(page)) window.open(page, '_blank', 'noopener');
  else window.location.href = page; // the browser hands mail and phone links over and stays on the page
}

/** A browser opens its settings for nobody but its user. */
export async function openAppSettings(): Promise<void> {}
