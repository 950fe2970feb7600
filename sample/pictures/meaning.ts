import { deeds } from './deeds';
import type { SignName } from './kinds';
import { words } from './words';

export interface Meaning {
  signs: readonly SignName[];
  color?: string;
}

type Entry = (typeof words)[number];

const entries = new Map<string, Entry>();
for (const entry of [...words, ...deeds]) for (const word of entry[0].split(' ')) entries.set(word, entry);
const chinese = [...entries.keys()].filter((word) => word > '\u3000');
/** Long enough to be found within another word. */
const longLatin = [...entries.keys()].filter((word) => word < '\u3000' && word.length > 4);

/** Things are named by their last word: 强化石 is a stone. Skills say most in their longest one. */
function readChinese(text: string, isSkill: boolean): Entry | undefined {
  let found = '';
  let most = 0;
  for (const word of chinese) {
    const at = text.lastIndexOf(word) + 1;
    if (!at) continue;
    const end = at + word.length;
    const weight = isSkill ? 100 * word.length + end : 100 * end + word.length;
    if (weight > most) [found, most] = [word, weight];
  }
  return entries.get(found);
}

/** Parts of names that tell where a picture stands, not what it shows. */
const places = /^(ui|icon|tb|img|image|tyzy|zjm|bg|zi|btn|an|bt|di)$/;

function readLatin(name: string): Entry | undefined {
  const parts = name
    .split(/[^A-Za-z]+|(?<=[a-z])(?=[A-Z])/)
    .map((part) => part.toLowerCase())
    .filter((part) => part && !places.test(part))
    .reverse();
  const whole = parts.find((part) => entries.has(part));
  const part = longLatin.find((word) => parts.some((other) => other.includes(word)));
  return entries.get(whole ?? part ?? '');
}

/** The signs that fit what a text says: the name of a thing, or that of its picture. */
export const meaningOf = (text: string, isSkill = false): Meaning | undefined => {
  const [, signs, color] = readChinese(text, isSkill) ?? readLatin(text) ?? [];
  return signs && { signs, color };
};
