import { ForgeType } from '../../items/constants/ForgeType';
import type { Sproto } from '../../net/schema';
import { ItemData } from '../items/ItemData';

/** One equipment slot of the role: how far it is forged, and what is worn in it. */
export class EquipsData {
  strengthen = 0;
  refine = 0;
  exercise = 0;
  /** Item ids by socket, 0 for an empty one. */
  gem: number[] = [];
  item = new ItemData();

  parser({ strengthen = 0, refine = 0, anneal = 0, gem = [], item }: Sproto['equip_data']): void {
    this.strengthen = strengthen;
    this.refine = refine;
    this.exercise = anneal;
    this.gem = gem;
    this.item.ParserByEquipData(item);
  }

  GetForgeValue(kind: ForgeType): number | readonly number[] {
    if (kind === ForgeType.GEM) return this.gem;
    return kind === ForgeType.BOOST ? this.strengthen : this.refine;
  }
}
