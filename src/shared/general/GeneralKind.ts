import { compactField } from '../../config/compact';
import { rowsOf } from '../../config/tables';
import { GG } from '../../core/registry/GG';
import { GeneralConst } from '../../general/constants/GeneralConst';
import type { HandBookStarRow, PetBiographyRow } from '../../general/tables';

/** What the tables say of a kind of general, by its id. */
export class GeneralKind {
  static GetGeneralListConfig(id: number): PetBiographyRow | undefined {
    return GG.Config.petBiographyConfig?.[id];
  }

  static GetName(id: number): string {
    return GeneralKind.GetGeneralListConfig(id)?.name ?? '';
  }

  static GetIcon(id: number): string {
    return GeneralKind.GetGeneralListConfig(id)?.icon ?? '';
  }

  static GetTJIcon(id: number): string {
    return GeneralKind.GetGeneralListConfig(id)?.tjicon ?? '';
  }

  static GetJobIcon(id: number): string {
    return GeneralConst.JOB_IMG[GeneralKind.GetGeneralListConfig(id)?.atttype ?? 0] ?? '';
  }

  /** 0 for a kind that does not exist. */
  static GetQuality(id: number): number {
    return GeneralKind.GetGeneralListConfig(id)?.quality ?? 0;
  }

  /** The item that becomes such a general. */
  static GetItemId(id: number): number {
    return GeneralKind.GetGeneralListConfig(id)?.material ?? 0;
  }

  /** As he is with the fewest stars. */
  static GetGeneralFirstUpStarConfig(id: number): HandBookStarRow | undefined {
    return rowsOf(GG.Config.HandBookStarConfig?.[id])[0];
  }

  /** The avatar of a skin, 0 for none. */
  static GetSkinShowId(skinId: number): number {
    return GG.Config.PetSkinConfig?.[skinId]?.pid ?? 0;
  }

  /** In milliseconds. */
  static GetSkillCD(skillId: number): number {
    const { SkillsConfig, SkillsConfig_keys } = GG.Config;
    return compactField(SkillsConfig, SkillsConfig_keys, skillId, 'cd') ?? 0;
  }
}
