import { rowsOf, type Table } from '../../config/tables';
import { GG } from '../../core/registry/GG';
import { GameServer } from '../../core/time/GameServer';
import type {
  CombinationLevelRow,
  HandBookStarRow,
  PetBiographyRow,
  PetCombinationRow,
  PetLevelRow,
  PetStageRow,
} from '../tables';

/** What a general's kind says about him. */
export class KindRecord {
  /** A row of `petBiographyConfig`. */
  mPetId = 1010;

  GetListConfig(): PetBiographyRow | undefined {
    return GG.Config.petBiographyConfig?.[this.mPetId];
  }

  GetQuality(): number {
    return this.GetListConfig()?.quality ?? 1;
  }

  /** Whether he is of a high quality, so that he must not be used up by accident. */
  get IsWuShuang(): boolean {
    const quality = this.GetQuality();
    return quality >= 4 && quality <= 6;
  }

  GetCamp(): number {
    return this.GetCampType() ?? 0;
  }

  GetCampType(): number | undefined {
    return this.GetListConfig()?.atttype;
  }

  GetSortId(): number {
    return this.GetListConfig()?.sortid ?? 0;
  }

  /** Badge of aptitude; most have none. */
  GetZiZhiSource(): string {
    return this.GetListConfig()?.tab ?? '';
  }

  /** Whether there are such generals on this server by now. */
  IsOpenByServerDay(): boolean {
    const row = this.GetListConfig();
    return row !== undefined && (row.openday ?? 0) <= (GameServer.serverOpenDay ?? 0);
  }

  /** The mark of a camp's trait, of his own without a number. */
  GetCampTeXingIcon(camp = 0): string {
    return GG.Config.petbaseConfig?.[`campIcon${camp || this.GetCamp()}`] ?? '';
  }

  /** Whether the handbook has a reward for him that can be taken. */
  IsRedHandbookPanel(): boolean {
    const { generalHandbookModel: handbook } = GG.GeneralModel;
    const canTake = handbook.CheckIsActByGeneralId(this.mPetId) && !handbook.CheckIsGetReward(this.mPetId);
    return canTake && Boolean(this.GetListConfig()?.reward);
  }

  // How his kind grows

  GetStarBaseConfig(): Table<HandBookStarRow> | undefined {
    return GG.Config.HandBookStarConfig?.[this.mPetId];
  }

  GetStarConfigByLv(star: number): HandBookStarRow | undefined {
    return this.GetStarBaseConfig()?.[star];
  }

  GetJinJieConfigBuLevel(stage: number): PetStageRow | undefined {
    return this.stages?.[stage];
  }

  /** By skill. */
  GetMaxSkillLevel(): readonly number[] {
    return rowsOf(this.stages).at(-1)?.skillLv ?? [0, 0, 0, 0];
  }

  /** The stage of a general who is fully grown. */
  GetMaxSteps(): number {
    const stages = rowsOf(this.stages);
    const highestStar = GG.GeneralModel.GetMaxStarById(this.mPetId);
    return (stages.find((stage) => (stage.class ?? 0) >= highestStar) ?? stages.at(-1))?.class ?? 0;
  }

  protected get levels(): readonly PetLevelRow[] {
    return GG.Config.petLvproConfig?.[this.GetQuality()] ?? [];
  }

  protected get stages(): Table<PetStageRow> | undefined {
    return GG.Config.HandBookEvolutionConfig?.[this.GetQuality()];
  }

  // The skill that he uses together with another

  /** 0 for a general who has none. */
  GetCombSkillConfigId(): number {
    return GG.GeneralModel.mGeneralCombSkillModel.GetGeneralId2CfgId(this.mPetId);
  }

  IsShowCombSkill(): boolean {
    return this.GetCombSkillConfigId() !== 0;
  }

  GetCombConfig(): PetCombinationRow | undefined {
    return GG.Config.PetCombinationConfig?.[this.GetCombSkillConfigId()];
  }

  GetCombSkillId(): number {
    return this.GetCombConfig()?.skill?.[0] ?? 0;
  }

  GetCombTeXingCamp(): number {
    return this.GetCombConfig()?.character ?? 0;
  }

  GetCombUpConfig(): readonly CombinationLevelRow[] | undefined {
    return GG.Config.PetCombinationUpgradeConfig?.[this.GetCombSkillId()];
  }

  /** The kind of the other one. */
  GetOtherCombGeneralId(): number {
    return this.GetCombConfig()?.Combination.find((kind) => Number(kind) !== this.mPetId) ?? 0;
  }
}
