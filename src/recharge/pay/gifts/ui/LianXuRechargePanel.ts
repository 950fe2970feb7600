/*
 * Lists the rewards for recharging on several days and shows today's amount above them. The base
 * page supplies the opening, and this class gives it the last day, the banner and the content.
 * Each update sorts the rows anew, so a reward moves to the end once it is taken.
 */
import { rowsOf } from '../../../../config/tables';
import { GG } from '../../../../core/registry/GG';
import { label } from '../../../../engine/ui/parts';
import { skinned } from '../../../../engine/ui/skin';
import { TagType } from '../../../../redpoint/constants/TagType';
import { activityRows, activitySkin, bannerHeight } from '../../../../shared/activities/activitySkins';
import { isLianXuRechargeShown } from '../../../../shared/trade/openingPages';
import { isDaysRewardTaken } from '../giftRules';
import { LianXuRechargeItem } from './LianXuRechargeItem';
import { OpeningRechargePage } from './OpeningRechargePage';

const LianXuRechargeSkin = activitySkin(
  'LianXuRechargeSkin',
  label('lbToday', { look: 'outlined', size: 22, x: 24, y: bannerHeight - 42, wordWrap: false }),
  activityRows(LianXuRechargeItem),
);

/** Sorts taken rewards after all others. */
const last = 10_000;

/** Rewards for recharging on many of the server's first days. */
export class LianXuRechargePanel extends skinned(OpeningRechargePage, LianXuRechargeSkin) {
  static override NAME = '连续充值';
  static override TITLE = '连续充值';
  static override ICON = 'ui_tyzy_yj_lxcz';
  static override TAG = TagType.LianXu;
  /** Set while the player is on the payment page that was opened from here, so that he can return. */
  static isFormLianXuRecharge = false;
  static IsShowTar = isLianXuRechargeShown;

  /**
   * Reads as 0 while there is no config.
   */
  protected override get endDay(): number {
    return GG.Config.FirstRechargeBaseConfig?.overday1 ?? 0;
  }

  override OnOpen(): void {
    super.OnOpen();
    this.imgBg.source = 'ui_kfcc_lxcz';
  }

  override UpdateContent(): void {
    const { todayRechargeNum: today } = GG.RechargeModel;
    this.lbToday.text = `今日已充值：${today}元`;
    // With a limit of 6, the line is hidden at 5 and shown at 6. Without a config the limit is
    // infinite, so it stays hidden.
    this.lbToday.visible = today >= (GG.Config.FirstRechargeBaseConfig?.everrechargeLimit ?? Infinity);
    // A taken reward of day 2 gets 10002 and so comes after an open one of day 30. This holds as
    // long as days stay below `last`; within both groups the earlier day comes first.
    const orderOf = ({ id, day }: { id: number; day: number }) => day + (isDaysRewardTaken(id) ? last : 0);
    const rows = rowsOf(GG.Config.EverRechargeConfig);
    this.list.dataProvider = rows.sort((one, other) => orderOf(one) - orderOf(other));
  }
}
