import { Checker } from '../../core/checks/Checker';
import { GG } from '../../core/registry/GG';
import { GeneralSoulConst } from './GeneralSoulConst';
import type { GeneralSoulInfo } from './GeneralSoulInfo';
import { isTalentOpen } from './soulRules';
import type { SoulTalentRow } from './tables';

/** What a talent gives at a level: its description with the value in place of the letter d. */
export function describeTalent({ id, dec = '' }: SoulTalentRow, level: number): string {
  const { attribute, attribute2 } = GeneralSoulConst.GetTalentEffectConfig(id, level) ?? {};
  const value = (attribute ?? attribute2)?.[0]?.value ?? 0;
  return dec.replace('d', String(dec.includes('%') ? value / 100 : value));
}

/** Once a talent is fully learnt, another one is offered that can be learnt. */
export function talentToOffer(soul: GeneralSoulInfo, chosen: SoulTalentRow): SoulTalentRow {
  const levelsOf = GeneralSoulConst.GetTalentEffectConfigs;
  if (soul.GetTalentLevel(chosen.id) < levelsOf(chosen.id).length - 1) return chosen;
  const hasPoints = soul.GetRemainingTalentPoint() >= (chosen.prointtalent ?? 0);
  const others = [...GG.GeneralSoulModel.GetTaletGroupByType(chosen.type)].sort((one, other) => one.id - other.id);
  const next = others.find((talent) => {
    const cost = levelsOf(talent.id)[soul.GetTalentLevel(talent.id)]?.consume?.[0];
    const isOpen = talent !== chosen && isTalentOpen(talent, soul.talents);
    return isOpen && cost !== undefined && (hasPoints || Checker.Data(cost, false));
  });
  return next ?? chosen;
}
