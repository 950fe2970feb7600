import { GG } from '../../core/registry/GG';
import { type GemSource, GeneralGemData } from './GeneralGemData';
import './tables';

/** A slot for a gem: of a general, or standing for a gem that none wears. */
export class GeneralGemItemData {
  readonly gemData: GeneralGemData;

  constructor(
    /** 0 for a gem that no general wears. */
    readonly gendbid: number,
    /** 1 to 6; 0 for a gem that no general wears. */
    readonly gemPos: number,
    gem?: GemSource | GeneralGemData,
  ) {
    this.gemData = gem instanceof GeneralGemData ? gem : new GeneralGemData(gem);
  }

  /** Stars that the general needs for this slot. */
  get needStar(): number {
    return GG.Config.baoshiBaseConfig?.NeedStars?.[this.gemPos - 1] ?? 0;
  }

  get isUnlock(): boolean {
    if (!this.gendbid || !this.gemPos) return true;
    const general = GG.GeneralModel.GetActPetInfo(this.gendbid);
    return general !== undefined && general.mstar >= this.needStar;
  }

  get gemPower(): number {
    return this.gemData.gemId ? this.gemData.gemPower : 0;
  }

  get gemType(): number {
    return this.gemData.gemType;
  }
}
