import type { RewardEntry } from '../../../core/helpers/Util';
import { GG } from '../../../core/registry/GG';
import { skin, skinned } from '../../../engine/ui/skin';
import { BagType } from '../../../items/constants/BagType';
import { chosenPieces } from '../../../shared/items/decomposing';
import type { ItemData } from '../../../shared/items/ItemData';
import { ResolvePanel } from '../../../shared/items/ResolvePanel';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { addItems } from '../../../ui/widgets/item/itemSums';
import { GeneralGemData } from '../GeneralGemData';
import { generalGemShowItem } from './GeneralGemShowItem';

const GeneralGemResolveItemSkin = skin(
  'GeneralGemResolveItemSkin',
  { width: 88, height: 128 },
  generalGemShowItem('showItem', { horizontalCenter: 0, touchEnabled: false, touchChildren: false }),
);

/** A gem to mark with a tap. */
class GeneralGemResolveItem extends skinned(ItemRenderer<ItemData>, GeneralGemResolveItemSkin) {
  protected override dataChanged(): void {
    this.showItem.data = GG.genGemModel.wrapGem(this.data);
    this.showItem.selected = chosenPieces.has(this.data.handle);
  }
}

/** Turns gems of the bag back into what was put into them. */
export class GeneralGemResolvePanel extends ResolvePanel {
  protected override bagRender = GeneralGemResolveItem;

  override OnOpen(): void {
    super.OnOpen('select');
    this.commonDialog.title = '武将宝石分解';
  }

  protected override _getBagListData(): readonly ItemData[] {
    return GG.UserBag.getItemListByType(BagType.GENERAL_GEM);
  }

  protected override _getAwardListData(): RewardEntry[] {
    return addItems(
      [],
      [...chosenPieces.values()].flatMap((gem) => new GeneralGemData(gem).getResolveRewards()),
    );
  }

  protected override resloveClick(): void {
    if (chosenPieces.size) GG.genGemModel.cs_herocard_Gem_Facto([...chosenPieces.keys()]);
    else GG.UserTips.InfoTip('请选择宝石');
  }
}
