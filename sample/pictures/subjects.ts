import { orb } from './frames';
import { accents, colorOfQuality, glyph, tone } from './ink';
import { bright, drawSign, type SignName, unknownMark } from './kinds';
import { meaningOf } from './meaning';
import { drawNamed } from './named';
import { figureHead } from './portraits';
import { NameRandom } from './random';
import { subjectOf, subjectsOf } from './rows';
import { things } from './things';

type Drawn = readonly [sign: SignName, color: string];

/** Several signs may fit: the name chooses, but no two of one kind look the same while there is a choice. */
function choose(text: string, isSkill: boolean, color: string, taken?: ReadonlySet<string>): Drawn | undefined {
  const meaning = meaningOf(text, isSkill);
  if (!meaning) return undefined;
  const { signs } = meaning;
  const first = new NameRandom(text).between(0, signs.length - 1);
  const inks = [meaning.color ?? color, color, ...accents];
  const drawn = inks.flatMap((ink) => signs.map((_, at): Drawn => [signs[(first + at) % signs.length]!, ink]));
  return drawn.find((one) => !taken?.has(one.join())) ?? drawn[0];
}

const chosen = new Map<string, Map<string, Drawn>>();

function chooseAll(tables: RegExp, isSkill: boolean): Map<string, Drawn> {
  const known = chosen.get(tables.source);
  if (known) return known;
  const all = new Map<string, Drawn>();
  const taken = new Set<string>();
  chosen.set(tables.source, all);
  for (const { icon, name, quality } of subjectsOf(tables)) {
    const drawn = choose(name, isSkill, colorOfQuality(quality), taken);
    if (!drawn) continue;
    all.set(icon, drawn);
    // These bear a character of their own.
    if (!isLettered(drawn[0])) taken.add(drawn.join());
  }
  return all;
}

const isLettered = (sign: SignName): sign is 'coin' | 'order' => sign === 'coin' || sign === 'order';

/** Coins and orders are told apart by the first character of their name; other things have it where no sign fits. */
function draw(title: string, quality: string, drawn: Drawn | undefined, light?: number): string {
  const [letter] = title.replace(/^武将/, '');
  if (!drawn) return letter ? glyph(letter, 50, 76, 74, tone(quality, 0.4), 8) : '';
  const [sign, color] = drawn;
  return isLettered(sign) && /[币令]$/.test(title) ? things[sign](color, letter) : drawSign(sign, color, light);
}

function drawRow(name: string, tables: RegExp, isSkill: boolean): string {
  const subject = subjectOf(name, tables);
  const color = colorOfQuality(subject?.quality);
  const drawn = chooseAll(tables, isSkill).get(name) ?? choose(subject?.name ?? name, isSkill, color);
  const title = subject?.name ?? (name > '\u3000' ? name : '');
  return draw(title, color, drawn, isSkill ? bright : undefined) || unknownMark + drawSign('scroll', color);
}

const generals = new Map(subjectsOf(/^petBiography/).map(({ name, icon }) => [name, icon]));

/** An item that stands for a general, whole or in pieces. */
function drawGeneral(name: string, tables: RegExp): string | undefined {
  const figure = generals.get(subjectOf(name, tables)?.name.replace(/碎片$/, '') ?? '');
  return figure && figureHead(figure, 100, 100);
}

/** Whatever a name stands for, by its row in the tables or by its own words, in a field of 100 x 100. */
export const drawSubject = (name: string, tables = /^$/): string =>
  drawNamed(name) ?? drawGeneral(name, tables) ?? drawRow(name, tables, false);

const skills = /Skill|Effects/i;

/** A skill: what it does, on a ring of its quality. */
export const drawSkill = (name: string): string =>
  orb(colorOfQuality(subjectOf(name, skills)?.quality ?? 1), drawRow(name, skills, true));
