/** The zeros of the scripts whose digits keyboards write: from Arabic to Thai and Khmer, and the wide ones of Japan. */
const zeros = [...'٠۰߀०০੦૦୦௦౦೦൦෦๐໐༠၀០᠐０'];
const marks: Record<string, string> = {
  '٫': '.',
  '٬': ',',
  '،': ',',
  '．': '.',
  '。': '.',
  '，': ',',
  '、': ',',
  '＋': '+',
};

/**
 * A number as the services read it, whatever digits it was typed with: "٢٤٨٠" is "2480". What is copied from a phone's
 * contacts has signs around it that nobody sees.
 */
export const plainDigits = (text: string) =>
  text.replace(/\p{Cf}/gu, '').replace(/[^ -~]/g, (character) => {
    const values = zeros.map((zero) => character.charCodeAt(0) - zero.charCodeAt(0));
    return String(values.find((value) => value >= 0 && value < 10) ?? marks[character] ?? character);
  });

/** A phone number as it is copied from the contacts or a page, "(555) 012–3456", or comes from a Japanese keyboard. */
export const withoutGaps = (number: string) => number.replace(/[\s()（）ー−\p{Pd}]/gu, '');
