import { GG } from '../core/registry/GG';
import { GeneralConst } from './constants/GeneralConst';
import type { CombinationLevelRow, PetCombinationRow } from './tables';

/** A slot for a skill that two generals use together. */
export interface CombSlot {
  /** 0 for none. */
  skillId: number;
  level: number;
  /** The player's level that opens it. */
  unlockLevel: number;
  isLocked: boolean;
  /** Shown only to try it out, until the player has a skill of his own. */
  isTrial: boolean;
}

/** The slots in order. While the first one is empty, it offers a skill to try out. */
export function combSlots(): CombSlot[] {
  const { mGeneralCombSkillModel: model } = GG.GeneralModel;
  const { unlocklv = [] } = GG.Config.petbaseConfig ?? {};
  const records = [...model.GetOuntBountList().values()].sort((one, other) => (one.pos ?? 0) - (other.pos ?? 0));
  return records.map(({ pos = 0, id = 0, star = 0 }, index) => {
    const unlockLevel = unlocklv[pos - 1] ?? 0;
    const isTrial = index === 0 && !model.CheckHasOutbound();
    const isLocked = !isTrial && unlockLevel > GG.actorModel.level;
    const skillId = isTrial ? (model.GetTempCombSkillId() ?? 0) : id;
    return { skillId, level: isTrial ? 0 : star, unlockLevel, isLocked, isTrial };
  });
}

/** Those in use first, then those that are awake; each group in the order of the table. */
export function sortCombinations(rows: readonly PetCombinationRow[]): PetCombinationRow[] {
  const { mGeneralCombSkillModel: model } = GG.GeneralModel;
  const weigh = ({ id, sortid, skill }: PetCombinationRow) => {
    const skillId = skill?.[0] ?? 0;
    const rank = model.CheckIsOutboundById(skillId) ? -100_000 : model.CheckIsAwakeById(skillId) ? -1000 : 0;
    return rank + (sortid || id);
  };
  return [...rows].sort((one, other) => weigh(one) - weigh(other));
}

/** What a skill does at a level, as rich text; nothing for a level that does not exist. */
export function combLevelText(row: CombinationLevelRow | undefined, text: 'txt' | 'txt1' = 'txt'): string {
  if (!row) return '';
  const { parameter = { a: 0, b: 0 }, segment = 0 } = row;
  return GeneralConst.repalceStr(row[text] ?? '', [(100 * parameter.a * segment).toFixed(1), parameter.b * segment]);
}

export const combSkillName = (skillId: number): string =>
  GG.GeneralModel.mGeneralCombSkillModel.GetCombSkillUpgradeCfg(skillId)?.[0]?.name ?? '';
