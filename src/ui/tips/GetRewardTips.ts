import type { RewardEntry } from '../../core/helpers/Util';
import { Ease, Tween } from '../../engine/time/tween';
import { ArrayCollection } from '../../engine/ui/ArrayCollection';
import { column, group } from '../../engine/ui/Group';
import { gridList } from '../../engine/ui/List';
import { image, label } from '../../engine/ui/parts';
import { scroller } from '../../engine/ui/Scroller';
import { skin, skinned } from '../../engine/ui/skin';
import { GridLayout } from '../../engine/ui/tiles';
import { BaseEuiView } from '../framework/BaseEuiView';
import { LayerManager } from '../framework/LayerManager';
import { scaleFromMiddle } from '../framework/scaleFromMiddle';
import { shade, whole } from '../framework/skinParts';
import { ItemBaseNotName } from '../widgets/item/itemVariants';

const GetRewardTipsSkin = skin(
  'GetRewardTipsSkin',
  {},
  shade(0.7),
  column(
    'viewGp',
    { horizontalCenter: 0, verticalCenter: -60, gap: 26, align: 'center' },
    group(
      { width: 460, height: 84 },
      image({ source: 'ui_gxhd_title', ...whole }),
      label({ text: '恭喜获得', look: 'title', size: 36, horizontalCenter: 0, verticalCenter: 0 }),
    ),
    group(
      { width: 720 },
      image({ source: 'ui_gnkq_di', ...whole, slice: [0, 4, 0, 4] }),
      group(
        { horizontalCenter: 0, top: 16, bottom: 16 },
        group(
          'itemGp',
          { horizontalCenter: 0, verticalCenter: 0 },
          scroller({ maxHeight: 560 }, gridList('itemList', { itemRenderer: ItemBaseNotName, gap: 22, padding: 10 })),
        ),
      ),
    ),
    label({ text: '点击任意处关闭', look: 'note' }),
  ),
);

const mostColumns = 4;
/** Milliseconds until the title has reached its place. */
const introTime = 320;

/** What the player has just received. Rewards that come while it is open join the others. */
export class GetRewardTips extends skinned(BaseEuiView, GetRewardTipsSkin) {
  static override LAYER_LEVEL = LayerManager.UI_Popup;

  override readonly resumes = true;
  override readonly showsGains = true;
  private readonly _rewards = new ArrayCollection<RewardEntry>();

  override OnOpen(): void {
    this.closeOnTap();
    this.AddTimer(introTime, 1, this._showList);
    const { viewGp, itemGp } = this;
    scaleFromMiddle(itemGp);
    itemGp.scaleX = itemGp.scaleY = 0;
    const end = viewGp.verticalCenter!;
    viewGp.verticalCenter = end + 300;
    Tween.get(viewGp as { verticalCenter: number })
      .to({ verticalCenter: end }, 250)
      .call(() => Tween.get(itemGp).to({ scaleX: 1, scaleY: 1 }, 200, Ease.backOut));
  }

  override OnResume(rewards: readonly (RewardEntry | undefined)[] = []): void {
    super.OnResume();
    for (const reward of rewards) if (reward) this._rewards.addItem(reward);
    this._fitColumns();
  }

  override OnClose(): void {
    Tween.removeTweens(this.viewGp);
    Tween.removeTweens(this.itemGp);
  }

  private _showList(): void {
    this.itemList.dataProvider = this._rewards;
    this._fitColumns();
  }

  private _fitColumns(): void {
    const columns = Math.max(1, Math.min(this._rewards.length, mostColumns));
    this.itemList.layout = new GridLayout({ columns, gap: 22, padding: 10 });
  }
}
