import { ItemConfig } from '../config/ItemConfig';
import { GG } from '../core/registry/GG';
import type { ItemBaseData } from '../items/ItemBaseData';
import type { Sproto } from '../net/schema';
import './tables';

/** A star that generals can wear. */
export class JxVO {
  /** The item; 0 for none. */
  itemid = 0;
  lv = 0;
  starLv = 0;

  /** One that is worn. */
  static parse({ chiefstar = 0, level = 0, starlv = 0 }: Sproto['chiefstar_info']): JxVO {
    return Object.assign(new JxVO(), { itemid: chiefstar, lv: level, starLv: starlv });
  }

  static parseBagItemData({ configID, level, otherdatas }: ItemBaseData): JxVO {
    return Object.assign(new JxVO(), { itemid: configID, lv: level, starLv: otherdatas?.starlv ?? 0 });
  }

  get baseCfg() {
    return GG.Config.NewStarAttrsConfig?.[this.itemid]?.[this.lv];
  }

  /** At each place of the formation there is room for one of a kind. */
  get type(): number {
    return this.baseCfg?.sort ?? 0;
  }

  get quality(): number {
    return this.baseCfg?.type ?? 0;
  }

  get power(): number {
    const stars = GG.Config.NewStarStrengthenConfig?.[this.itemid]?.[this.starLv]?.attrs ?? [];
    return ItemConfig.CalcAttrScoreValue([...(this.baseCfg?.attars ?? []), ...stars]);
  }
}
