/*
 * Shows the currency exchange as a list whose rows carry a picture besides what the shared
 * exchange row draws. The base page fills the list first, then the panel writes the currency left
 * above it.
 */
import { image } from '../../../../engine/ui/parts';
import { skinned } from '../../../../engine/ui/skin';
import { activityRowSkin } from '../../../../shared/activities/activitySkins';
import type { ActivityType58Data, CoinRow } from '../ActivityType58Data';
import { ExchangeItem } from './ExchangeItem';
import { ExchangePage, exchangeSkin } from './ExchangePage';

const OnHookItemSkin = activityRowSkin('OnHookItemSkin', image('imgPicture', { x: 416, y: 50, width: 84, height: 84 }));

export class OnHookItem extends skinned(ExchangeItem<CoinRow>, OnHookItemSkin) {
  protected override dataChanged(): void {
    super.dataChanged();
    // The source is set even when there is no data or no picture, so that a picture from earlier
    // data does not stay.
    this.imgPicture.source = this.data?.lpicture ?? '';
  }
}

const OnHookGiftSkin = exchangeSkin('OnHookGiftSkin', OnHookItem);

/** Trades a currency for things. */
export class OnHookGiftPanel extends skinned(ExchangePage<ActivityType58Data>, OnHookGiftSkin) {
  override UpdateContent(): void {
    super.UpdateContent();
    this.lbMaterial.text = `剩余${this.activity.GetCoinName()}数量：${this.activity.count}个`;
  }
}
