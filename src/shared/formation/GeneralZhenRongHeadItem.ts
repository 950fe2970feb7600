import { GG } from '../../core/registry/GG';
import { PlaceHead } from './PlaceHead';

/** A place that can be chosen. */
export interface LineupPlace {
  /** 0 for the battle line, 1 for the assistants. */
  type: number;
  /** -1 on pages that are about something else: their heads have no red dots. */
  idx: number;
  /** Who stands there, 0 for nobody. */
  dbid: number;
  isChoose: boolean;
  /** The function that opens it; 0 once it is open. */
  deblockId: number;
  /** The page is about the stars that are worn on places. */
  isJX?: boolean;
}

const half = 5;

/** The head of whoever stands on a place of the formation; the page reacts to its taps. */
export class GeneralZhenRongHeadItem extends PlaceHead {
  protected override dataChanged(): void {
    const place = this.data as LineupPlace;
    const { dbid, deblockId, isChoose } = place;
    this.showPlace(GG.GeneralModel.GetActPetInfo(dbid), deblockId, true);
    this.imgChoose.visible = isChoose;
    this.redPoint.visible = dbid > 0 && !deblockId && hasWork(place);
  }
}

/** Whether something better can be worn there. */
function hasWork({ type, idx, isJX }: LineupPlace): boolean {
  if (idx < 0) return false;
  const position = type * half + idx;
  if (isJX) return GG.JiangXingModel.IsCanEquip(position + 1);
  return [0, 1].some((slot) => GG.HeroTreasureModel.CheckEquipRedPoint(position, slot));
}
