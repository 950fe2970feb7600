import { GG } from '../../../core/registry/GG';
import { image } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import type { Sproto } from '../../../net/schema';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { comHeroHeadIcon } from '../../../ui/widgets/heads/ComHeroHeadIcon';

/** A place in a line of generals; 0 for nobody. */
export interface MatchedGeneral {
  data: Sproto['kfarena_hero_info'] | 0;
  isSelf: boolean;
}

const WSZBHeadItemSkin = skin(
  'WSZBHeadItemSkin',
  { width: 112, height: 142, touchEnabled: false, touchChildren: false },
  image('itemBg', { source: 'ui_beibao_di', width: 112, height: 112 }),
  comHeroHeadIcon('itemIcon'),
);

/** A general of one of the two who are about to fight. */
export class WSZBHeadItem extends skinned(ItemRenderer<MatchedGeneral>, WSZBHeadItemSkin) {
  protected override dataChanged(): void {
    const { data: general, isSelf } = this.data;
    this.itemBg.visible = !general;
    this.itemIcon.visible = Boolean(general);
    if (!general) return;
    const { id = 0, star, level, dbid = 0 } = general;
    // What the player has now is newer than what was told. Numbers of others may be the same as his.
    if (isSelf && dbid && GG.GeneralModel.GetActPetInfo(dbid)) this.itemIcon.SetHeroInfo(dbid);
    else this.itemIcon.ShowKind(id, star, level);
  }
}
