import type { ThingViewBase } from '../../../battle/things/ThingViewBase';
import type { ListItemEvent } from '../../../engine/ui/events';
import { gridList } from '../../../engine/ui/List';
import { scroller } from '../../../engine/ui/Scroller';
import { skinned } from '../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { GetListData, type NearbyTarget, OnClickItem } from '../nearby';
import { SceneListItem } from './SceneListItem';

const SceneAllListSkin = popupSkin(
  'SceneAllListSkin',
  { title: '附近目标' },
  scroller({ maxHeight: 640 }, gridList('list', { columns: 2, gap: 12, itemRenderer: SceneListItem })),
);

/** Everybody and everything near the player. */
export class SceneAllListPanel extends skinned(PopupView, SceneAllListSkin) {
  override OnOpen(things: readonly ThingViewBase[] = []): void {
    super.OnOpen();
    this.list.dataProvider = GetListData(things);
    this.list.selectedIndex = 0;
    this.AddItemClick(this.list, ({ item }: ListItemEvent) => {
      OnClickItem(item as NearbyTarget);
      this.CloseSelf();
    });
  }
}
