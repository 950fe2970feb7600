import type { Attribute } from '../core/attr/AttributeData';
import { GG } from '../core/registry/GG';
import { NewGeneralInfo } from './NewGeneralInfo';

/** A general whom another player shows. */
export interface ShownGeneral {
  info: NewGeneralInfo;
  attrs: readonly Attribute[];
  power: number;
}

type Fields = Readonly<Record<string, unknown>>;

const fieldsOf = (value: unknown): Fields => (typeof value === 'object' && value !== null ? (value as Fields) : {});
const listOf = (value: unknown): readonly unknown[] => (Array.isArray(value) ? value : []);
/** Anything that is not a plausible number counts as 0. */
const numberOf = (value: unknown): number =>
  typeof value === 'number' && Number.isSafeInteger(value) && value > 0 ? value : 0;

/** Reads the text of a link in the chat, which may be forged. Undefined for a kind that does not exist. */
export function readSharedGeneral(text: string): ShownGeneral | undefined {
  try {
    return checkSharedGeneral(JSON.parse(text));
  } catch {
    return undefined;
  }
}

/** Only numbers are used; all texts come from the tables. */
export function checkSharedGeneral(shared: unknown): ShownGeneral | undefined {
  const { info, attrs, power } = fieldsOf(shared);
  const { mPetId, mstar, mLevel, mSteps, skillLevelArry } = fieldsOf(info);
  const petid = numberOf(mPetId);
  if (!GG.Config.petBiographyConfig?.[petid]) return undefined;
  const state = { petid, star: numberOf(mstar), level: numberOf(mLevel), steps: numberOf(mSteps) };
  const general = NewGeneralInfo.parse(state);
  const levels = listOf(skillLevelArry);
  general.skillLevelArry = general.skillLevelArry.map((level, skill) => numberOf(levels[skill]) || level);
  return { info: general, attrs: listOf(attrs).flatMap(readAttribute), power: numberOf(power) };
}

function readAttribute(attribute: unknown): Attribute[] {
  const { type, value } = fieldsOf(attribute);
  const isKnown = GG.Config.AttrPowerConfig?.[numberOf(type)] !== undefined;
  return isKnown ? [{ type: numberOf(type), value: numberOf(value) }] : [];
}
