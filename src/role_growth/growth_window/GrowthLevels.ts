import { ItemConfig } from '../../config/ItemConfig';
import type { Table } from '../../config/tables';
import { Checker, type Cost } from '../../core/checks/Checker';
import { GG } from '../../core/registry/GG';
import { BagType } from '../../items/constants/BagType';
import type { ItemType } from '../../items/constants/itemKinds';
import type { ItemData } from '../../items/ItemData';
import type { GrowthBaseRow, StepRow } from '../tables';

interface LevelRules {
  /** What the next stage costs, by stage, and the next level of a skill, by skill and level. */
  stages: Table<StepRow> | undefined;
  skills: Table<readonly StepRow[]> | undefined;
  base: GrowthBaseRow | undefined;
  /** Items that are worn. */
  pieces: ItemType;
  /** Where the tables go on beyond them: the last stage, and the last level of skills. */
  lastStage?: number;
  lastSkillLevel?: number;
  /** Skills are learned for the price of their second level. The others begin with the first by themselves. */
  learnsSkills?: boolean;
  /** What does not raise the power is not worth a slot. */
  wantsPower?: boolean;
}

/** What the server tells of a growth system. */
export interface GrowthState {
  stage?: number;
  progress?: number;
  skills?: readonly number[];
  pieces?: readonly number[];
  elixirs?: number;
}

const slots = [0, 1, 2, 3];

/** The stages of one growth system, with the skills, equipment and elixirs that go with them. */
export class GrowthLevels {
  stage = 0;
  /** Steps within the stage. */
  progress = 0;
  /** Levels by slot. */
  skills: readonly number[] = [];
  /** Items by slot; 0 for none. */
  pieces: readonly number[] = [];
  /** Elixirs that were used. */
  elixirs = 0;

  constructor(private readonly _rules: () => LevelRules) {}

  take({ stage = 0, progress = 0, skills = [], pieces = [], elixirs = 0 }: GrowthState): void {
    Object.assign(this, { stage, progress, skills, pieces, elixirs });
  }

  /** Of the next step; nothing at the last stage. */
  get cost(): readonly Cost[] | undefined {
    const { stages, lastStage = Infinity } = this._rules();
    const isAtTop = this.stage >= lastStage || !stages?.[this.stage + 1];
    return isAtTop ? undefined : stages?.[this.stage]?.cost;
  }

  canRaiseSkill(slot: number): boolean {
    const { base, skills, lastSkillLevel, learnsSkills } = this._rules();
    const rows = skills?.[(base?.skilllist ?? base?.skillid)?.[slot] ?? 0];
    if (!rows || this.stage < (base?.openskilllv?.[slot] ?? Infinity)) return false;
    const level = this.skills[slot] ?? 0;
    const canGoOn = lastSkillLevel === undefined ? rows[level] !== undefined : level < lastSkillLevel;
    const present = learnsSkills ? Math.max(level, 1) : level;
    return canGoOn && Checker.Data(rows[present - 1]?.cost?.[0], false);
  }

  canRaiseAnySkill(): boolean {
    return slots.some((slot) => this.canRaiseSkill(slot));
  }

  /** The best piece of the bag, if it is better than what is worn. */
  betterPiece(slot: number): ItemData | undefined {
    const bag = GG.UserBag.getItemListByItemType(BagType.EQUIP, this._rules().pieces);
    let best: ItemData | undefined;
    let score = this._wornScore(slot);
    for (const item of bag) {
      if (item.itemConfig.subType !== slot || item.itemConfig.level > this.stage || item.GetScore() <= score) continue;
      best = item;
      score = item.GetScore();
    }
    return best;
  }

  hasBetterPiece(): boolean {
    return slots.some((slot) => this.betterPiece(slot));
  }

  canUseElixir(): boolean {
    const { attreitemid = 0, useupperlimit = 0 } = this._rules().base ?? {};
    return this.elixirs < useupperlimit && GG.UserBag.GetCount(attreitemid) > 0;
  }

  /** What has no attributes was never there, or stays where it is. */
  private _wornScore(slot: number): number {
    const { wantsPower } = this._rules();
    const worn = this.pieces[slot] ?? 0;
    if (worn && GG.Config.CharacterConfig[worn]) return ItemConfig.calculateBagItemScore(worn);
    if (wantsPower) return 0;
    return worn ? Infinity : -1;
  }
}
