const letters = 'a-z\\u00a0-\\ud7ff\\uf900-\\ufdcf\\ufdf0-\\uffef';
const atom = `[${letters}\\d!#$%&'*+\\-/=?^_\`{|}~]+`;

const plain = new RegExp(`^${atom}(\\.${atom})*$`);
const quoted = new RegExp(
  `^"((\\r\\n)?\\t|[\\x01-\\x08\\x0b\\x0c\\x0e-\\x1f\\x21\\x23-\\x5b\\x5d-\\x7f${letters}]|\\\\[\\x01-\\x09\\x0b-\\x7f${letters}])*"$`,
);
/** What a domain is made of, and the end that it needs: a letter after a point, and one as its last sign. */
const domainSigns = new RegExp(`^[${letters}\\d][${letters}\\d._~-]*[${letters}]$`);
const domainPoint = new RegExp(`[${letters}\\d]\\.[${letters}]`);

/** Whether mail can be sent there. Each step reads the text once, so that no text can hold up the app. */
export function isEmailAddress(text: string) {
  const address = text.toLowerCase();
  const at = address.lastIndexOf('@');
  const [name, domain] = [address.slice(0, at), address.slice(at + 1).replace(/\.$/, '')];
  return (
    at > 0 &&
    !address.includes('..') &&
    (plain.test(name) || quoted.test(name)) &&
    domainSigns.test(domain) &&
    domainPoint.test(domain)
  );
}
