const name = /^(?:"[\w -]+"|(?:"[\w -]+")?[\w-]+(?:\.[\w-]+)*)$/;
const part = /^[\w-]+$/;
const lastPart = /^\w[\w-]{0,66}$/;
const ending = /^[a-z]{2,6}$/i;
const country = /^[a-z]{2}$/i;
const number = '(?:25[0-5]|2[0-4]\\d|1\\d\\d|[1-9]?\\d)';
const numbers = `${number}(?:\\.${number}){3}`;
const atNumbers = new RegExp(`@(?:${numbers}|\\[${numbers}\\])$`);

/** A domain, and after it an ending such as "com" or "co.uk". */
function isDomain(text: string) {
  const parts = text.split('.');
  const endsAt = (count: number) => {
    const domain = parts.slice(0, -count);
    return lastPart.test(domain.pop() ?? '') && domain.every((one) => part.test(one));
  };
  const [last, beforeLast] = [parts.at(-1)!, parts.at(-2) ?? ''];
  return (ending.test(last) && endsAt(1)) || (country.test(last) && ending.test(beforeLast) && endsAt(2));
}

/** What the referral service takes for an address. Each part is looked at once, however long the text. */
export function isFriendsAddress(text: string) {
  const [before, domain, ...more] = text.split('@');
  return atNumbers.test(text) || (!!domain && !more.length && name.test(before) && isDomain(domain));
}
