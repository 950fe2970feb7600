/*
 * Shows the gift whose turn it is in a poster popup, with one button that buys it or takes it.
 * `UpdateContent` derives from the activity data whether the gift is taken, can be taken or
 * belongs to a later day, and picks the picture, tip, mark and button from that. `_act` asks the
 * data again at the tap instead of relying on what was drawn.
 */
import { LocationProperty } from '../../../../core/host/LocationProperty';
import { GG } from '../../../../core/registry/GG';
import { rowList } from '../../../../engine/ui/List';
import { image, label } from '../../../../engine/ui/parts';
import { skinned } from '../../../../engine/ui/skin';
import { PosterPopup, posterSkin } from '../../../../ui/framework/PosterPopup';
import { ItemBaseNotName } from '../../../../ui/widgets/item/itemVariants';
import { dottedButton } from '../../../../ui/widgets/small/dottedButtons';
import { UIHelper } from '../../../../ui/widgets/UIHelper';
import { ActivityType19Data } from '../ActivityType19Data';

const TenYuanRMBGiftSkin = posterSkin(
  'TenYuanRMBGiftSkin',
  { width: 640, height: 640 },
  rowList('rewards', { itemRenderer: ItemBaseNotName, gap: 16, horizontalCenter: 0, y: 380 }),
  label('lbTip', { text: '今日礼包已领取，明日可购买下一份', look: 'outlined', size: 24, horizontalCenter: 0, y: 532 }),
  dottedButton('btnAct', { width: 230, height: 72, horizontalCenter: 0, y: 512 }),
  image('imgGot', { source: 'tyzy_syicon_ylq', width: 116, height: 60, horizontalCenter: 0, y: 518 }),
);

/**
 * `picture` stands in when a gift names none; the other two are the button's backgrounds for
 * buying and for taking.
 */
const [picture, toBuy, toTake] = ['y-yyg_ditu', 'y-yyg_anniu', 'y-yyg_anniu2'];

/** Gifts for ten yuan, one a day. */
export class TenYuanRMBGiftWin extends skinned(PosterPopup, TenYuanRMBGiftSkin) {
  static override CHECK_IS_CLOSE = LocationProperty.UnRecharge;

  override OnOpen(): void {
    super.OnOpen();
    this.AddClick(this.btnAct, this._act);
    this.follow(this.UpdateContent);
  }

  private get _activity(): ActivityType19Data | undefined {
    const data = GG.NewActivityModel.GetActivityDataByType(19);
    // A closed activity is treated like a missing one, so the window then shows no gift and no
    // button.
    return data instanceof ActivityType19Data && data.isOpenActivity() ? data : undefined;
  }

  UpdateContent(): void {
    const { _activity: activity } = this;
    const row = activity?.GetCurConfig();
    // The current gift is the first one not taken, and the last one once none is left, so with
    // rows numbered by position this becomes true only when the whole series is taken.
    const isTaken = activity?.HasCurItemGained() ?? false;
    const canTake = activity?.CanCurItemGain() ?? false;
    // On day 2 with gifts 1 and 2 taken, the current gift is 3; as 3 > 2, the tip shows and the
    // button hides until the next day. The `!` holds because a row can only come from an existing
    // activity.
    const isLater = row !== undefined && row.index > activity!.runday;
    this.imgBg.source = row?.picture || picture;
    this.rewards.dataProvider = row?.gift ?? [];
    this.lbTip.visible = isLater;
    this.imgGot.visible = isTaken;
    this.btnAct.visible = row !== undefined && !isTaken && !isLater;
    this.btnAct.background.source = canTake ? toTake : toBuy;
    UIHelper.ShowRedPoint(this.btnAct, canTake);
  }

  private _act(): void {
    const { _activity: activity } = this;
    // Once the last gift is taken it stays the current one, so without this check a tap would go
    // on to the purchase below.
    if (!activity || activity.HasCurItemGained()) return;
    const row = activity.GetCurConfig();
    if (row && activity.CanCurItemGain()) GG.NewActivityModel.SendReward(activity.id, row.index);
    else GG.RechargeModel.sendRecharge(row?.rechargeid ?? -1);
  }
}
