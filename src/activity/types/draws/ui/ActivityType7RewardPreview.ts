import { GG } from '../../../../core/registry/GG';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection';
import { list } from '../../../../engine/ui/List';
import { image, label } from '../../../../engine/ui/parts';
import { scroller } from '../../../../engine/ui/Scroller';
import { skin, skinned } from '../../../../engine/ui/skin';
import { pictures } from '../../../../engine/ui/theme';
import { ItemRenderer } from '../../../../ui/framework/ItemRenderer';
import { PopupView, popupSkin } from '../../../../ui/framework/PopupView';
import { whole } from '../../../../ui/framework/skinParts';
import { ItemBase } from '../../../../ui/widgets/item/ItemBase';
import type { ActivityType7Data } from '../ActivityType7Data';

const ActivityType7RewardPreviewItemSkin = skin(
  'ActivityType7RewardPreviewItemSkin',
  { height: 52 },
  image({ source: pictures.row, ...whole }),
  label('lbName', { left: 24, verticalCenter: 0, wordWrap: false }),
  label('lbRate', { right: 24, verticalCenter: 0, wordWrap: false }),
);

class ActivityType7RewardPreviewItem extends skinned(
  ItemRenderer<readonly [item: number, rate: string]>,
  ActivityType7RewardPreviewItemSkin,
) {
  protected override dataChanged(): void {
    if (!this.data) return;
    const [id, rate] = this.data;
    const item = GG.GetItem(id);
    this.lbName.text = item?.name;
    ItemBase.SetColor(this.lbName, item?.quality ?? 0);
    this.lbRate.text = item ? rate : '';
  }
}

const ActvityType7RewardPreviewSkin = popupSkin(
  'ActvityType7RewardPreviewSkin',
  { title: '概率预览' },
  scroller(
    { width: 540, maxHeight: 700 },
    list('list', { itemRenderer: ActivityType7RewardPreviewItem, gap: 4, width: 540 }),
  ),
);

/** How likely each reward of a draw is. */
export class ActivityType7RewardPreview extends skinned(PopupView, ActvityType7RewardPreviewSkin) {
  static openCheck = (data?: unknown): boolean => data !== undefined;

  override OnOpen(activity?: ActivityType7Data): void {
    super.OnOpen();
    this.list.dataProvider = new ArrayCollection(activity?.GetChances());
  }
}
