/*
 * Window around the page that refines the worn equipment of one place, with the general who stands
 * there named in a caption. It also is the host that such a page asks for place, slot and general.
 * The general is looked up by place on each request, so heroId stays right when another one takes
 * the place.
 */
import { skin, skinned } from '../../../../engine/ui/skin';
import { generalCaption } from '../../../../shared/general/GeneralCaption';
import { commonWindowBg } from '../../../../ui/framework/CommonWindowBg';
import { FullView } from '../../../../ui/framework/FullView';
import { CreateTabViewData } from '../../../../ui/framework/TabViewData';
import { type EquipmentHost, generalOn } from './EquipmentHost';
import { HeroEquipForge } from './HeroEquipForge';

const HeroEquipDetailMainSkin = skin(
  'HeroEquipDetailMainSkin',
  {},
  commonWindowBg('commonWindowBg'),
  generalCaption('caption', { horizontalCenter: 0, top: 113 }),
);

/** Refines the equipment of one place. */
export class HeroEquipDetailMain extends skinned(FullView, HeroEquipDetailMainSkin) implements EquipmentHost {
  static GET_TAB_DATAS = (mContext?: unknown) => [CreateTabViewData(HeroEquipForge, { mContext })];

  battleId = 0;
  placeId = 0;

  get heroId(): number {
    return generalOn(this.battleId)?.mPetId ?? 0;
  }

  override OnOpen(tab = 0, battleId = 0): void {
    // Set before the tab is opened below, so that a page which asks for the place while it opens
    // finds this one and not the last.
    this.battleId = battleId;
    this.follow(() => {
      const general = generalOn(battleId);
      // An empty place has no caption, and show is called only with a general.
      this.caption.visible = general !== undefined;
      if (general) this.caption.show(general);
    });
    super.OnOpen(tab);
  }
}
