import { rowsOf } from '../../config/tables';
import { Checker } from '../../core/checks/Checker';
import { GG } from '../../core/registry/GG';
import type { GeneralSoulInfo } from './GeneralSoulInfo';
import { isTalentOpen } from './soulRules';
import type { SoulTalentLevelRow, SoulTalentRow } from './tables';

/** The talents of a tree, each with its place there. */
export const talentsOfTree = (tree: number): SoulTalentRow[] =>
  rowsOf(GG.Config.jianghunTalentConfig).filter(({ type, id }) => type === tree && id > 0);

export const talentLevels = (id: number): readonly SoulTalentLevelRow[] =>
  rowsOf(GG.Config.jianghunTalenteffectConfig?.[id]);

/** What a talent gives at a level: its description with the value in place of the letter d. */
export function describeTalent({ id, dec = '' }: SoulTalentRow, level: number): string {
  const { attribute, attribute2 } = talentLevels(id)[level] ?? {};
  const value = (attribute ?? attribute2)?.[0]?.value ?? 0;
  return dec.replace('d', String(dec.includes('%') ? value / 100 : value));
}

/** Once a talent is fully learnt, another one is offered that can be learnt. */
export function talentToOffer(soul: GeneralSoulInfo, chosen: SoulTalentRow): SoulTalentRow {
  const levelOf = ({ id }: SoulTalentRow) => soul.talents[id] ?? 0;
  if (levelOf(chosen) < talentLevels(chosen.id).length - 1) return chosen;
  const hasPoints = soul.GetRemainingTalentPoint() >= (chosen.prointtalent ?? 0);
  const others = talentsOfTree(chosen.type).sort((one, other) => one.id - other.id);
  const next = others.find((talent) => {
    const cost = talentLevels(talent.id)[levelOf(talent)]?.consume?.[0];
    const isOpen = talent !== chosen && isTalentOpen(talent, soul.talents);
    return isOpen && cost !== undefined && (hasPoints || Checker.Data(cost, false));
  });
  return next ?? chosen;
}
