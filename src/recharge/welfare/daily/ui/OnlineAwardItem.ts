import { GG } from '../../../../core/registry/GG';
import { DateUtils } from '../../../../core/time/DateUtils';
import { image, label } from '../../../../engine/ui/parts';
import { skin, skinned } from '../../../../engine/ui/skin';
import { pictures } from '../../../../engine/ui/theme';
import { ItemRenderer } from '../../../../ui/framework/ItemRenderer';
import { whole } from '../../../../ui/framework/skinParts';
import { Color } from '../../../../ui/widgets/Color';
import { itemBaseNotName } from '../../../../ui/widgets/item/itemVariants';
import type { OnlineRewardRow } from '../tables';

const center = { horizontalCenter: 0 } as const;

const OnlineAwardItemSkin = skin(
  'OnlineAwardItemSkin',
  { width: 136, height: 164, touchEnabled: true, touchThrough: false },
  image({ source: pictures.panel, ...whole }),
  itemBaseNotName('item', { ...center, y: 16 }),
  image('imgGet', { source: 'tyzy_syicon_ylq', ...center, y: 36, width: 102, height: 52, touchEnabled: false }),
  label('lbTips', { look: 'number', ...center, y: 122, wordWrap: false }),
);

/** What an item of the list shows. */
export interface OnlineReward extends OnlineRewardRow {
  /** The first one whose time has not come counts down. */
  isNext: boolean;
}

/** A reward for staying online. */
export class OnlineAwardItem extends skinned(ItemRenderer<OnlineReward>, OnlineAwardItemSkin) {
  protected override addEvents(): void {
    this.AddClick(this, this._claim);
  }

  protected override dataChanged(): void {
    const { id, time, reward, isNext } = this.data;
    const isDone = GG.FuliModel.IsDone(id);
    const isTaken = GG.FuliModel.IsGetOnlineAwrad(id);
    const canTake = isDone && !isTaken;
    if (this.item.data !== reward[0]) this.item.data = reward[0];
    // When it can be claimed, the row takes the tap instead of the icon.
    this.item.touchEnabled = this.item.touchChildren = !canTake;
    this.item.IsShowRedPoint(canTake);
    this.lbTips.text = isDone ? '点击领取' : DateUtils.GetFormatSecond(time - GG.FuliModel.GetOnlineTime());
    this.lbTips.textColor = isDone ? Color.White1Color : Color.GREEN_LIGHT;
    this.lbTips.visible = canTake || isNext;
    this.imgGet.visible = isTaken;
  }

  private _claim(): void {
    const { id } = this.data;
    if (!GG.FuliModel.IsDone(id)) GG.UserTips.InfoTip('未到奖励时间');
    else if (!GG.FuliModel.IsGetOnlineAwrad(id)) GG.FuliModel.SendGetOnlineAward(id);
  }
}
