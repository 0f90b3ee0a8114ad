const { readFileSync } = require('node:fs');

/* What a build for a firm is given, and what can't work in it. */

const names = readFileSync(require.resolve('../src/core/settings.ts'), 'utf8').match(/EXPO_PUBLIC_\w+/g);

const slash = [/\/$/, 'must end with "/"'];
const holds = (text) => [new RegExp(text), `must hold "${text}", where the app puts the firm's tenant`];
const rules = {
  EXPO_PUBLIC_MAP_TILES_URL: [
    [/^(?=.*{z})(?=.*{x})(?=.*{y})/, 'must hold "{z}", "{x}" and "{y}", where the numbers of a square go'],
  ],
  EXPO_PUBLIC_OFFICE365_ISSUER: [holds('tenant_id'), [/[^/]$/, 'must not end with "/"']],
  EXPO_PUBLIC_MS_TEAMS_OAUTH_URL: [holds('Tenant_id'), slash],
  EXPO_PUBLIC_APP_STORE_ID: [
    [/^\d+$/, 'must be a number'],
    [/^(?!1234567890$)/, 'still is the number of the example'],
  ],
};

/** What is wrong with an address; the page may name one of its own server by its path. */
function faultOfAddress(value, { platform, dev }) {
  if (platform === 'web' && /^\/[^/]/.test(value)) return undefined;
  if (!/^https?:\/\/[^/\s]\S*$/.test(value)) return 'must be an address that begins with "https://", without blanks';
  if (!dev && value.startsWith('http:')) return 'must begin with "https://": phones and browsers refuse "http://"';
}

function faultOfFirms(value, build) {
  let firms;
  try {
    firms = JSON.parse(value);
  } catch (error) {
    return `is not valid JSON: ${error.message}`;
  }
  if (!Array.isArray(firms)) return 'must be a list: [] when there are none';
  for (const { CustomerNumber, RootURL } of firms) {
    if (!CustomerNumber) return 'has a firm without a "CustomerNumber"';
    const fault = faultOfAddress(String(RootURL), build);
    if (fault) return `has a firm whose "RootURL" ${fault}`;
  }
}

function faultOf(name, value, build) {
  if (!value) return 'is missing';
  if (!name.endsWith('_KEY') && /:\/\/[^/\s"]*\.example\b/.test(value)) return 'still has an address of the example';
  if (name === 'EXPO_PUBLIC_BUILT_IN_FIRMS') return faultOfFirms(value, build);
  const isAddress = /_(URL|ISSUER)$/.test(name);
  const fault = isAddress && faultOfAddress(value, build);
  return fault || (rules[name] ?? (isAddress ? [slash] : [])).find(([pattern]) => !pattern.test(value))?.[1];
}

/** A line for each setting that the app can't work with; `build` is what Metro tells of one. */
const faultsOf = (given, build) =>
  names.flatMap((name) => {
    const fault = faultOf(name, given[name], build);
    return fault ? [`${name} ${fault}`] : [];
  });

/**
 * The keys in the text of an .env file. They may hold any sign, so they are taken as they stand: the usual reader ends
 * them at a "#" and takes "$name" for another setting.
 */
const keysIn = (text) =>
  Object.fromEntries(
    Array.from(
      text.matchAll(/^\s*(EXPO_PUBLIC_\w+_KEY)[ \t]*=[ \t]*(?:(['"`])(.*)\2|(.*?))[ \t]*(?:[ \t]#.*)?\r?$/gm),
      ([, name, , quoted, plain]) => [name, quoted ?? plain],
    ),
  );

module.exports = { faultsOf, keysIn };
