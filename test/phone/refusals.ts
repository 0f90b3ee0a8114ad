import { inspect } from 'node:util';

import { processColor, StyleSheet } from 'react-native';

interface Node {
  type: string;
  props: Record<string, any>;
  children: Tree[] | null;
}
type Tree = Node | Tree[] | string | null;

const isText = (value: unknown) => typeof value === 'string';
const isNumber = (value: unknown) => Number.isFinite(value);
const isLength = (value: unknown) => isNumber(value) || /^(-?[\d.]+%|auto)$/.test(String(value));

/** What native views take, where the types don't see to it: values that are reckoned, or come from the firm. */
const rules: [names: RegExp, takes: (value: any) => boolean][] = [
  [/^style \w*color$/i, (value) => processColor(value) != null],
  [/^style (flex(Grow|Shrink)?|opacity|zIndex|elevation|fontSize|lineHeight|letterSpacing)$/, isNumber],
  [
    /^style (width|height|min|max|margin|padding|top|left|right|bottom|flexBasis|\w*gap|border\w*(Radius|Width))/i,
    isLength,
  ],
  [/^style position$/, (value) => /^(absolute|relative|static)$/.test(value)],
  [/^style display$/, (value) => /^(flex|none|contents)$/.test(value)],
  [/^TextInput (value|defaultValue|placeholder)$/, isText],
  [/^Image source$/, (value) => 'testUri' in value || /^(https?|file|data):/.test(value.uri)],
];
const ruleOf: Record<string, (value: any) => boolean> = {};

/** Those of the values that the native side would refuse. */
const refused = (kind: string, given: Record<string, any> = {}) =>
  Object.keys(given)
    .map((name) => [`${kind} ${name}`, given[name]])
    .filter(([name, value]) => {
      ruleOf[name] ??= rules.find(([names]) => names.test(name))?.[1] ?? (() => true);
      return value != null && !ruleOf[name](value);
    })
    .map(([name, value]) => `${name} can't be ${inspect(value)}`);

/** What a phone would refuse to draw, what the app could not, and where that is. */
export function refusals(tree: Tree, place: string[] = [], inText = false): string[] {
  if (!tree) return [];
  if (Array.isArray(tree)) return tree.flatMap((node) => refusals(node, place, inText));
  if (typeof tree === 'string') {
    const isFine = inText && !/Something went wrong|could not be loaded/.test(tree);
    return isFine ? [] : [`"${tree}"${inText ? '' : ', which is in no Text,'} in ${place.slice(-6).join(' > ')}`];
  }
  const { type, props, children } = tree;
  const here = [...place, props['aria-label'] ?? type];
  const faults = [...refused('style', StyleSheet.flatten(props.style)), ...refused(type, props)];
  return [
    ...faults.map((fault) => `${fault} in ${here.slice(-6).join(' > ')}`),
    ...refusals(children, here, /Text/.test(type) || (inText && type !== 'View')),
  ];
}
