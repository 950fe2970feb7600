import { Deblocking } from '../../../../core/deblocking/Deblocking';
import { GG } from '../../../../core/registry/GG';
import type { TouchEvent } from '../../../../engine/input/touch';
import { rowList } from '../../../../engine/ui/List';
import { image } from '../../../../engine/ui/parts';
import { skin, skinned } from '../../../../engine/ui/skin';
import type { WindowClass } from '../../../../ui/framework/BaseEuiView';
import { redPoint, whole } from '../../../../ui/framework/skinParts';
import { TabMenuBarItemBase } from '../../../../ui/framework/tabItems';
import { ItemBaseNotName } from '../../../../ui/widgets/item/itemVariants';

const MainFbItemSkin = skin(
  'MainFbItemSkin',
  { width: 342, height: 244 },
  image('imgGround', whole),
  image('imgFront', whole),
  rowList('list', { itemRenderer: ItemBaseNotName, gap: 8, horizontalCenter: 0, bottom: 16 }),
  redPoint({ right: 2, top: 2 }),
);

/** A dungeon, described like a tab: its picture, its rewards and the way in. */
export class showFbItem extends skinned(TabMenuBarItemBase, MainFbItemSkin) {
  protected override addEvents(): void {
    super.addEvents();
    this.AddClick(this, () => GG.ViewManager.open(this.tab?.cls as WindowClass));
    // A tap on a reward describes it, and must not open the dungeon.
    this.AddClick(this.list, (event: TouchEvent) => event.stopPropagation());
  }

  protected override dataChanged(): void {
    super.dataChanged();
    const { icon = '', openid = 0 } = this.tab ?? {};
    this.imgGround.source = icon;
    this.imgFront.source = `${icon}_${Deblocking.Check(openid, true) ? 2 : 1}`;
    this.list.dataProvider = GG.Config.MaterialFbShowConfig[openid]?.showreward ?? [];
  }
}
