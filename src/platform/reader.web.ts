const said = document.createElement('div');
said.setAttribute('aria-live', 'polite');
said.style.cssText = 'position: fixed; height: 1px; overflow: hidden; clip-path: inset(50%)';
document.body.append(said);

/** A browser tells of alerts, which have a high priority, and of the focus by itself. */
export const say = (text: string, priority: 'default' | 'high') => {
  if (priority === 'high') return;
  const line = document.createElement('p');
  line.textContent = text;
  said.append(line);
  setTimeout(() => line.remove(), 1000); // nobody is to find it there
};

/** What shows the place scrolls there by itself. */
export const readFrom = (place: unknown) => (place as HTMLElement).focus({ preventScroll: true });
