import { ItemConfig } from '../../config/ItemConfig';
import type { ConfigTables, Table } from '../../config/tables';
import type { Attribute } from '../../core/attr/AttributeData';
import { Checker, type Cost } from '../../core/checks/Checker';
import { GG } from '../../core/registry/GG';
import { BagType } from '../../items/constants/BagType';
import type { ItemType } from '../../items/constants/itemKinds';
import type { GrowthBaseRow, GrowthSkillRow, StageRow } from '../../role_growth/tables';
import type { ItemData } from '../items/ItemData';
import { attributesOfStage, costOfRest, sumOf, timesOf } from './growthRules';

interface LevelRules {
  stages: Table<StageRow> | undefined;
  /** By skill, then by level from 1. */
  skills: Table<readonly GrowthSkillRow[]> | undefined;
  base: GrowthBaseRow | undefined;
  /** Items that are worn. */
  pieces: ItemType;
  /** What a piece gives beside its attributes. */
  chanceOf?(piece: NonNullable<ConfigTables['CharacterConfig'][string]>): readonly Attribute[];
  /** The highest level for which skills show a red dot, where the table goes further. */
  lastSkillLevel?: number;
  /** Skills are learned for the price of their second level. The others begin with the first by themselves. */
  learnsSkills?: boolean;
  /** Levels of skills that are still locked count for nothing. */
  needsOpenSkills?: boolean;
  /** What steps add is rounded down. */
  roundsSteps?: boolean;
  /** Pieces that do not raise the power are never suggested. */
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

export const slots = [0, 1, 2, 3] as const;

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

  /** Replaces the whole state. */
  take({ stage = 0, progress = 0, skills = [], pieces = [], elixirs = 0 }: GrowthState): void {
    Object.assign(this, { stage, progress, skills, pieces, elixirs });
  }

  // Stages

  get stages(): Table<StageRow> {
    return this._rules().stages ?? {};
  }

  get topStage(): number {
    return Math.max(0, ...Object.keys(this.stages).map(Number));
  }

  get isAtTop(): boolean {
    return this.stage >= this.topStage;
  }

  rowOf(stage: number): StageRow | undefined {
    return this.stages[stage];
  }

  /** Of the next step; nothing at the last stage. */
  get cost(): readonly Cost[] | undefined {
    return this.isAtTop ? undefined : this.rowOf(this.stage)?.cost;
  }

  /** Until the next stage. */
  get stepsLeft(): number {
    return (this.rowOf(this.stage)?.upnum ?? 0) - this.progress;
  }

  /** How many of the material the rest of the stage takes. */
  get restOfCost(): number {
    return costOfRest(this.rowOf(this.stage), this.progress);
  }

  // Skills

  skillOf(slot: number): number {
    const { skilllist, skillid } = this._rules().base ?? {};
    return (skilllist ?? skillid)?.[slot] ?? 0;
  }

  /** A skill's levels. */
  skillRows(slot: number): readonly GrowthSkillRow[] {
    return this._rules().skills?.[this.skillOf(slot)] ?? [];
  }

  skillName(slot: number): string {
    const { skillname, haloname } = this._rules().base ?? {};
    return (skillname ?? haloname)?.[slot] ?? this.skillRows(slot)[0]?.skillname ?? '';
  }

  skillIcon(slot: number): string {
    const { skillicon, haloicon } = this._rules().base ?? {};
    return (skillicon ?? haloicon)?.[slot] ?? this.skillRows(slot)[0]?.skillitem ?? '';
  }

  /** The stage that opens a skill. */
  openStageOf(slot: number): number {
    return this._rules().base?.openskilllv?.[slot] ?? Infinity;
  }

  isSkillOpen(slot: number): boolean {
    return this.stage >= this.openStageOf(slot);
  }

  /** As it stands beneath the skill. One that begins by itself says nothing until then. */
  skillLevelText(slot: number): string {
    const level = this.skills[slot] ?? 0;
    return level || this._rules().learnsSkills ? `${level}级` : '';
  }

  canRaiseSkill(slot: number): boolean {
    const { lastSkillLevel, learnsSkills } = this._rules();
    if (!this.isSkillOpen(slot)) return false;
    const rows = this.skillRows(slot);
    const level = this.skills[slot] ?? 0;
    const canGoOn = lastSkillLevel === undefined ? rows[level] !== undefined : level < lastSkillLevel;
    const present = learnsSkills ? Math.max(level, 1) : level;
    return canGoOn && Checker.Data(rows[present - 1]?.cost?.[0], false);
  }

  canRaiseAnySkill(): boolean {
    return slots.some((slot) => this.canRaiseSkill(slot));
  }

  // Equipment

  /** The picture of a slot where nothing is worn. */
  emptySlotIcon(slot: number): string {
    return this._rules().base?.equip?.[slot] ?? '';
  }

  /** What the bag holds for a slot and the player can wear, the best first. */
  piecesFor(slot: number): ItemData[] {
    const bag = GG.UserBag.getItemListByItemType(BagType.EQUIP, this._rules().pieces);
    const fitting = bag.filter(({ itemConfig: { subType, level } }) => subType === slot && level <= this.stage);
    return fitting.sort((one, other) => other.GetScore() - one.GetScore());
  }

  /** The best piece of the bag, if it is better than what is worn. */
  betterPiece(slot: number): ItemData | undefined {
    const [best] = this.piecesFor(slot);
    return best && best.GetScore() > this._wornScore(slot) ? best : undefined;
  }

  hasBetterPiece(): boolean {
    return slots.some((slot) => this.betterPiece(slot));
  }

  // Elixirs

  get elixir(): number {
    return this._rules().base?.attreitemid ?? 0;
  }

  get mostElixirs(): number {
    return this._rules().base?.useupperlimit ?? 0;
  }

  canUseElixir(): boolean {
    return this.elixirs < this.mostElixirs && GG.UserBag.GetCount(this.elixir) > 0;
  }

  // What all of it gives

  stageAttributes(progress = this.progress): Attribute[] {
    return attributesOfStage(this.rowOf(this.stage), progress, this._rules().roundsSteps);
  }

  skillAttributes(): Attribute[] {
    const counted = slots.filter((slot) => !this._rules().needsOpenSkills || this.isSkillOpen(slot));
    return sumOf(...counted.map((slot) => this.skillRows(slot)[(this.skills[slot] ?? 0) - 1]?.attrpower));
  }

  pieceAttributes(): Attribute[] {
    const { chanceOf } = this._rules();
    const rows = this.pieces.flatMap((piece) => GG.Config.CharacterConfig?.[piece] ?? []);
    return sumOf(...rows.flatMap((row) => [row.attrs, chanceOf?.(row)]));
  }

  elixirAttributes(): Attribute[] {
    return timesOf(this._rules().base?.attredata, this.elixirs);
  }

  /** By where it comes from; the skins stand beside it. */
  attributeGroups(ofSkins: readonly Attribute[]) {
    return [
      { attrName: '升阶加成', attr: this.stageAttributes() },
      { attrName: '装备加成', attr: this.pieceAttributes() },
      { attrName: '技能加成', attr: this.skillAttributes() },
      { attrName: '属性丹加成', attr: this.elixirs ? this.elixirAttributes() : [] },
      { attrName: '皮肤加成', attr: ofSkins },
    ];
  }

  /** Score of a worn piece. One without attributes counts as an empty slot, or as the best. */
  private _wornScore(slot: number): number {
    const { wantsPower } = this._rules();
    const worn = this.pieces[slot] ?? 0;
    if (worn && GG.Config.CharacterConfig[worn]) return ItemConfig.calculateBagItemScore(worn);
    if (wantsPower) return 0;
    return worn ? Infinity : -1;
  }
}
