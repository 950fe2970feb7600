import { Checker } from '../core/checks/Checker';
import { GG } from '../core/registry/GG';
import type { Sproto } from '../net/schema';

/** A skill that the player has learnt in the guild. */
export class GangSkillInfo {
  mPosId = 0;
  mLevel = 0;

  UpdateInfo({ posId = 0, level = 0 }: Sproto['guild_skill']): void {
    this.mPosId = posId;
    this.mLevel = level;
  }

  /** Whether the guild allows the next level, and the player can pay for it. */
  CanUpgrade(): boolean {
    const { GuildCommonSkillConfig: skills, GuildLevelConfig: levels } = GG.Config;
    const next = skills?.[this.mLevel + 1];
    const most = levels?.[GG.GangModel.myGangInfo.mLevel]?.skilllv ?? 0;
    const cost = next?.[this.mPosId]?.cost?.[0];
    return cost !== undefined && this.mLevel < most && Checker.Money(cost.id, cost.count, false);
  }
}

/** The skill that the next lesson raises: the lowest, and of equal ones the first. */
export function nextInTurn<Skill extends Sproto['guild_skill']>(skills: readonly Skill[]): Skill | undefined {
  const order = ({ level = 0, posId = 0 }: Skill) => level * 100 + posId;
  return [...skills].sort((one, other) => order(one) - order(other))[0];
}
