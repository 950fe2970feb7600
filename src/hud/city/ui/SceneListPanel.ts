import type { ThingViewBase } from '../../../battle/things/ThingViewBase';
import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import type { ListItemEvent } from '../../../engine/ui/events';
import { column } from '../../../engine/ui/Group';
import { list } from '../../../engine/ui/List';
import { skin, skinned } from '../../../engine/ui/skin';
import { BaseEuiView } from '../../../ui/framework/BaseEuiView';
import { LayerManager } from '../../../ui/framework/LayerManager';
import { type NearbyTarget, OnClickItem } from '../nearby';
import { SceneListItem } from './SceneListItem';

const most = 3;

const SceneListSkin = skin(
  'SceneListSkin',
  {},
  column(
    { horizontalCenter: 0, bottom: 420, gap: 6, align: 'center' },
    list('list', { gap: 6, itemRenderer: SceneListItem }),
    button('btnMore', { label: '更多', skinName: 'BlueButtonSkin', minWidth: 130, minHeight: 52 }),
  ),
);

/** Whom or what the player meant by his tap, where several stand together. */
export class SceneListPanel extends skinned(BaseEuiView, SceneListSkin) {
  static override LAYER_LEVEL = LayerManager.UI_USER_INFO;

  override readonly resumes = true;
  private _things: readonly ThingViewBase[] = [];

  override OnOpen(): void {
    this.observe(MessageDef.MAIN_CITY_EXIT, this.CloseSelf);
    this.AddItemClick(this.list, ({ item }: ListItemEvent) => {
      OnClickItem(item as NearbyTarget);
      this.CloseSelf();
    });
    this.AddClick(this.btnMore, () => {
      GG.ViewManager.open('SceneAllListPanel', this._things);
      this.CloseSelf();
    });
  }

  /** Told again at each tap. */
  override OnResume(things: readonly ThingViewBase[] = [], targets: readonly NearbyTarget[] = []): void {
    if (!targets.length) return;
    this._things = things;
    this.list.dataProvider = targets.slice(0, most);
    this.btnMore.visible = targets.length > most;
  }
}
