import type { Attribute } from '../core/attr/AttributeData';
import { Checker, type Cost } from '../core/checks/Checker';
import { GG } from '../core/registry/GG';
import type { Sproto } from '../net/schema';
import { GeneralKind } from '../shared/general/GeneralKind';

/** The magic crystal of a kind of general: it raises every one of them. */
export class GeneralMagicCrystalInfo {
  mId = 0;
  isAct = false;

  UpdataInfo({ id = 0, ret = false }: Sproto['pet_magic']): void {
    this.mId = id;
    this.isAct = ret;
  }

  GetListConfig() {
    return GG.Config.PetCrystalConfig?.[GeneralKind.GetQuality(this.mId)];
  }

  GetActCost(): readonly Cost[] | undefined {
    return this.GetListConfig()?.cost;
  }

  GetActAttrs(): readonly Attribute[] | undefined {
    return this.GetListConfig()?.atter;
  }

  /** The part of his own attributes that it adds. */
  GetActRate(): number {
    return (this.GetListConfig()?.atter1 ?? 0) / 100;
  }

  IsCanAct(): boolean {
    return Checker.Datas(this.GetActCost(), false);
  }

  IsShowRp(): boolean {
    return this.IsCanAct();
  }
}
