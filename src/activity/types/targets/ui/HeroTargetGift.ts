/*
 * Popup for the hero targets: a list of three, a count of those reached, and a button for the
 * prize that needs them all. The activity is looked up afresh on each update, and everything shown
 * is derived from it. The rows themselves handle the taps that claim single rewards; this window
 * only claims the great prize.
 */
import { GG } from '../../../../core/registry/GG';
import { group } from '../../../../engine/ui/Group';
import { list } from '../../../../engine/ui/List';
import { image, label } from '../../../../engine/ui/parts';
import { skinned } from '../../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../../ui/framework/PopupView';
import { showItemDetails } from '../../../../ui/widgets/item/itemDetails';
import { dottedButton, entryButton } from '../../../../ui/widgets/small/dottedButtons';
import { DurationLabel, durationLabel } from '../../../../ui/widgets/timing/DurationLabel';
import { UIHelper } from '../../../../ui/widgets/UIHelper';
import { findHeroTargets, heroTargets } from '../heroTargets';
import { HeroTargetItem } from './HeroTargetItem';

const HeroTargetGiftSkin = popupSkin(
  'HeroTargetGiftSkin',
  { title: '名将目标', width: 660, gap: 14 },
  group(
    { width: 596, height: 210 },
    image({ source: 'ui_wjmb_banner', width: 596, height: 210 }),
    durationLabel('time', { x: 24, y: 160 }),
  ),
  list('list', { itemRenderer: HeroTargetItem, gap: 6 }),
  label('lbProgress', { look: 'heading', size: 24, wordWrap: false }),
  group(
    { width: 596, height: 100 },
    entryButton('btnPreview', { icon: 'ui_wjmb_yl', label: '大奖预览', x: 20 }),
    dottedButton('btnPrize', { label: '领取大奖', width: 220, height: 66, horizontalCenter: 0, verticalCenter: 0 }),
    image('imgPrize', { horizontalCenter: 0, verticalCenter: 0 }),
  ),
);

/** Three targets, each with a reward, and a great prize for all of them. */
export class HeroTargetGift extends skinned(PopupView, HeroTargetGiftSkin) {
  override OnOpen(): void {
    super.OnOpen();
    this.time.SetSize(24);
    this.time.SetTextFormat('剩余时间:{0}');
    // The prize is read from the first row of the configuration. Each step is optional, so without
    // activity, row or prize the call gets undefined.
    this.AddClick(this.btnPreview, () => showItemDetails(findHeroTargets()?.GetConfig()[0]?.grandprize[0]?.id));
    this.AddClick(this.btnPrize, () => GG.NewActivityModel.SendReward(heroTargets.activity, heroTargets.prize));
    this.follow(this.UpdateContent);
  }

  UpdateContent(): void {
    const activity = findHeroTargets();
    // Rows past the third are cut off, so that they neither appear in the list nor count as
    // reached. Without the activity the list is empty.
    const rows = (activity?.GetConfig() ?? []).slice(0, heroTargets.count);
    this.list.dataProvider = rows;
    // The `!` holds because the callback only runs for rows, and there are none without the
    // activity.
    const reached = rows.filter(({ id }) => activity!.GetRecordByIndex(id)).length;
    this.lbProgress.text = `完成进度：${reached}/${heroTargets.count}`;
    const isDone = reached === heroTargets.count;
    // The prize has its own place in the claimed list, number 4, after the three targets. `isDone`
    // is tested first, which also proves that the activity exists.
    const isTaken = isDone && activity!.isGetReward(heroTargets.prize);
    this.btnPrize.visible = isDone && !isTaken;
    UIHelper.ShowRedPoint(this.btnPrize, isDone && !isTaken);
    // Button and picture share one place, so exactly one is visible. With 2 of 3 reached the
    // picture says not yet; with 3 of 3 the button shows until the prize is taken, then the
    // picture says done.
    this.imgPrize.visible = !this.btnPrize.visible;
    this.imgPrize.source = isTaken ? 'ui_wjmb_ywc' : 'ui_wjmb_wwc';
    // An end time of 0 stands for no countdown and hides the label.
    const endTime = activity?.isOpenActivity() ? activity.endTime : 0;
    this.time.visible = endTime > 0;
    this.time.SetEndTime(endTime, DurationLabel.TIMETEXT_TYPE_DDHH_HHMMSS);
  }
}
