import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { DateUtils } from '../../../core/time/DateUtils';
import { type PointLike, Rectangle } from '../../../engine/display/geometry';
import type { TouchEvent } from '../../../engine/input/touch';
import { group } from '../../../engine/ui/Group';
import { rowList } from '../../../engine/ui/List';
import { ProgressBar } from '../../../engine/ui/ProgressBar';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { hangProfitBoxView } from '../../../fight/hud/side/HangProfitBoxView';
import { GoldFlyEff } from '../../../recharge/GoldFlyEff';
import { TagType } from '../../../redpoint/constants/TagType';
import { BaseView } from '../../../ui/framework/BaseView';
import { LayerManager } from '../../../ui/framework/LayerManager';
import { whole } from '../../../ui/framework/skinParts';
import { ItemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import { dottedButton } from '../../../ui/widgets/small/dottedButtons';
import { idleTime } from '../idleTime';

/** Where coins pop up around somebody who fell. */
const fallen = { width: 60, height: 40, above: 80 };

const IdleIncomeSkin = skin(
  'IdleIncomeSkin',
  { width: 320, height: 156, touchEnabled: true, touchThrough: false },
  group(
    { left: 60, right: 0, top: 0, bottom: 0, touchEnabled: false, touchChildren: false },
    image({ source: 'ui_zjm_bossdi', ...whole }),
    label('lbProfitTime', { look: 'outlined', left: 84, top: 8, wordWrap: false }),
    part(ProgressBar)('progress', { left: 84, right: 12, top: 36, height: 12 }),
  ),
  rowList('rewardList', {
    itemRenderer: ItemBaseNotName,
    gap: 6,
    left: 142,
    top: 54,
    scaleX: 0.3,
    scaleY: 0.3,
    touchEnabled: false,
    touchChildren: false,
  }),
  hangProfitBoxView('profitBox', { left: 0, bottom: 6, touchThrough: false, touchChildren: false }),
  dottedButton('btnKssd', { label: '快速扫荡', right: 10, bottom: 8, width: 166, height: 56 }),
);

/** What the figures on the field earn on their own: a tap takes it, and a sweep brings hours of it at once. */
export class IdleIncomeView extends skinned(BaseView, IdleIncomeSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.progress.labelDisplay!.visible = false;
  }

  override OnOpen(): void {
    this.AddClick(this.btnKssd, this._openSweep);
    this.observe(MessageDef.HANG_PROFIT_PLAY, this._playProfit);
    this.registerTag(TagType.KSSD, this.btnKssd.redPoint);
    this.rewardList.dataProvider = GG.Config.ChaptersCommonConfig?.rewardshow ?? [];
    this.profitBox.Init();
    this.follow(this._show);
    this.AddTimer(1000, 0, this._show);
  }

  private _show(): void {
    const { passed, most, isFull } = idleTime();
    this.rewardList.visible = GG.Config.ChapterRewardConfig?.Get(GG.actorModel.level) !== undefined;
    this.progress.maximum = most;
    this.progress.value = passed;
    this.profitBox.setRedPoint(isFull);
    this.lbProfitTime.text = isFull ? '已满' : DateUtils.GetFormatSecond(passed);
  }

  /** Around the button, a tap takes the income. */
  private _openSweep(event: TouchEvent): void {
    event.stopPropagation();
    GG.ViewManager.open('MainHangKssdWin');
  }

  /** Somebody fell, and what he leaves flies into the box. */
  private _playProfit({ x, y }: PointLike): void {
    if (idleTime().isFull) return;
    const layer = LayerManager.UI_USER_INFO;
    const from = layer.globalToLocal(x, y - fallen.above);
    const area = new Rectangle(from.x - fallen.width / 2, from.y, fallen.width, fallen.height);
    const { profitBox } = this;
    const middle = profitBox.localToGlobal(profitBox.width / 2, profitBox.height / 2);
    const { x: boxX, y: boxY } = layer.globalToLocal(middle.x, middle.y);
    for (const [mSource, count] of [
      ['ui_common_res_004', 3],
      ['ui_icon_item_wujiangjingyan', 2],
    ] as const) {
      const flight = Object.assign(new GoldFlyEff(), { mSource, mCount: count, mMax: count, mGap: 20, scalc: 0.8 });
      flight.Play(area, boxX, boxY);
    }
  }
}

export const idleIncomeView = part(IdleIncomeView);
