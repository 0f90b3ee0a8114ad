/** What a browser's storage can do; the texts are its own properties, as there. */
const methods = {
  getItem(name: string) {
    return Object.hasOwn(this, name) ? Reflect.get(this, name) : null;
  },
  setItem(name: string, text: string) {
    Reflect.set(this, name, String(text));
  },
  removeItem(name: string) {
    Reflect.deleteProperty(this, name);
  },
  clear() {
    for (const name of Object.keys(this)) Reflect.deleteProperty(this, name);
  },
};

/** A browser that keeps nothing for pages refuses even a look: then the page keeps it for as long as it is open. */
for (const place of ['localStorage', 'sessionStorage'] as const)
  try {
    void window[place];
  } catch {
    Object.defineProperty(window, place, { value: Object.create(methods) });
  }
