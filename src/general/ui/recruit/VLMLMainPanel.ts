/*
 * A page where the player picks one of five camps and draws one general at a time. The chosen camp
 * is the only field kept here; lottery type, price, banner and request are derived from it. A tap
 * on the camp list stores the camp and hands UpdateContent to follow, while the draw button leads
 * to _draw and from there to draw of HuntPage. What a draw brings is handled in the overrides
 * isForPage, flash and showResult.
 */
import { Checker } from '../../../core/checks/Checker';
import { LocationProperty } from '../../../core/host/LocationProperty';
import { MoneyConst } from '../../../core/money/MoneyConst';
import { ownedOf } from '../../../core/money/ownedOf';
import { toRewards } from '../../../core/money/toRewards';
import { GG } from '../../../core/registry/GG';
import type { ListItemEvent } from '../../../engine/ui/events';
import { group, row } from '../../../engine/ui/Group';
import { rowList } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { TagType } from '../../../redpoint/constants/TagType';
import { GeneralKind } from '../../../shared/general/GeneralKind';
import { type DrawResult, HuntPage } from '../../../shared/trade/HuntPage';
import type { TopItem } from '../../../ui/framework/BaseEuiView';
import { inMiddle } from '../../../ui/framework/growing';
import { pageSkin } from '../../../ui/framework/pageSkin';
import { WindowBgType } from '../../../ui/framework/WindowBgType';
import { ViewIndexDef } from '../../../ui/navigation/constants/ViewIndexDef';
import { priceIcon } from '../../../ui/widgets/price/PriceIcon';
import { entryButton } from '../../../ui/widgets/small/dottedButtons';
import { priceButton } from '../../../ui/widgets/small/PriceButton';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { completedGeneral } from '../../completedGeneral';
import { sureDraws } from './SureDraws';
import { VLMLCampBtnItem } from './VLMLCampBtnItem';

const camps = [1, 2, 3, 4, 5];
/**
 * Runs parallel to camps: camp n takes flags[n - 1], so camp 3 gives ui_wjzm_guojia_weida. A
 * change of order or length in one array needs the same in the other.
 */
const flags = ['shuda', 'wuda', 'weida', 'qunda', 'shenda'].map((camp) => `ui_wjzm_guojia_${camp}`);
/** Such generals are presented. */
const presentedQuality = 4;

/**
 * lbHint and sure lie at the same height, y 690. UpdateContent empties the hint once a camp is
 * chosen, which leaves the place to sure.
 */
const VLMLMainSkin = pageSkin(
  'VLMLMainSkin',
  ...inMiddle(
    100,
    920,
    row(
      { gap: 20, x: 20, y: 16 },
      entryButton('btnShop', { icon: 'ui_wjzm_shangdian', label: '招募商店' }),
      entryButton('btnVip', { icon: 'ui_wjzm_tequan', label: '特权礼包' }),
      entryButton('btnTransform', { icon: 'ui_fy_zh_zh', label: '置换' }),
    ),
    label('lbPreview', { right: 24, y: 30, height: 44, verticalAlign: 'middle' }),
    image('imgCamp', { horizontalCenter: 0, y: 130, width: 680, height: 500, touchEnabled: true }),
    group({ horizontalCenter: 0, y: 130, height: 530 }, image('imgHint', { horizontalCenter: 0, bottom: 0 })),
    label('lbHint', { look: 'heading', horizontalCenter: 0, y: 690 }),
    sureDraws('sure', { horizontalCenter: 0, y: 690 }),
    rowList('campList', { itemRenderer: VLMLCampBtnItem, gap: 16, horizontalCenter: 0, y: 760 }),
    priceIcon('held', { horizontalCenter: 0, y: 926 }),
    priceButton('btnDraw', { horizontalCenter: 0, y: 978, width: 300, height: 76 }),
    group('gpEffect', { horizontalCenter: 0, y: 380, width: 1, height: 1, touchEnabled: false }),
  ),
);

/** Recruits generals of a camp that the player chooses. */
export class VLMLMainPanel extends skinned(HuntPage, VLMLMainSkin) {
  static override ICON = 'ui_zxns_zxns';
  static override NAME = '招贤纳士';
  static override TITLE = '招贤纳士';
  static override TAG = TagType.HighTreasure;
  static override BG = WindowBgType.VLML;
  static override SCREEN_FULL = true;

  /** From 1; 0 for none. */
  private _camp = 0;

  override OnOpen(): void {
    super.OnOpen();
    UIHelper.SetLinkStyleLabel(this.lbPreview, '奖励预览');
    // The gift button depends on the platform's recharge switch, the transform button on the
    // configuration. If the configuration is missing, transformhide counts as unset and the button
    // stays visible.
    UIHelper.SetVisible(this.btnVip, !LocationProperty.UnRecharge());
    UIHelper.SetVisible(this.btnTransform, !GG.Config.petbaseConfig?.transformhide);
    this.AddClick(this.lbPreview, () => GG.ViewManager.open('VLMLGenrShowPanel'));
    this.AddClick(this.btnShop, () => GG.ViewManager.Guide(ViewIndexDef.TYPE_4009));
    this.AddClick(this.btnVip, () => GG.ViewManager.openUI('ZhuzaiMainWin', 'VipSpecGiftPanel'));
    this.AddClick(this.btnTransform, () => GG.ViewManager.openUI('GeneralCompWin', 'GeneralTransformPanel'));
    this.AddClick(this.btnDraw, this._draw);
    this.AddClick(this.imgCamp, () => GG.ViewManager.open('VLMLRecruitShowPanel', this._camp));
    // The camp is stored first because UpdateContent takes no argument and reads _camp itself.
    this.AddItemClick(this.campList, ({ item }: ListItemEvent<number>) => {
      this._camp = item;
      this.follow(this.UpdateContent);
    });
    this.campList.dataProvider = camps;
    // Selection and camp are reset together, so the list marks no row while _camp is 0 and an
    // earlier choice does not carry over.
    this.campList.selectedIndex = -1;
    this._camp = 0;
    this.follow(this.UpdateContent);
  }

  /**
   * Draws both states of the page. With camp 0 the hint is shown, button and held amount are
   * hidden, and flags[-1] is undefined, so the banner gets an empty source. The lines after the
   * return need both a camp and a cost.
   */
  UpdateContent(): void {
    const { _camp: camp, _type: type } = this;
    const cost = GG.TreasureHuntModel.GetDrawCost(type, 1);
    this.btnDraw.visible = this.held.visible = camp > 0;
    this.lbHint.text = camp ? '' : '选择需要招募的阵营';
    this.imgHint.source = camp ? 'ui_wjzm_zdgjziti' : 'ui_wjzm_bg13';
    this.imgCamp.source = flags[camp - 1] ?? '';
    this.sure.show(type);
    if (!camp || !cost) return;
    // This is how much the player owns of the item that the draw costs; the price itself stands on
    // the button.
    this.held.type = cost.id;
    this.held.price = ownedOf(cost.type, cost.id);
    this.btnDraw.SetPriceOrName(cost, '招募');
  }

  GetCostData(): TopItem[] {
    return [
      { type: 0, id: MoneyConst.Medal },
      { type: 1, id: 1_001_012 },
    ];
  }

  /**
   * Worked out at each access, so it cannot lag behind _camp. UpdateContent also asks for it with
   * camp 0, before a choice is made.
   */
  private get _type(): number {
    return GG.TreasureHuntModel.GetLotteryType(this._camp);
  }

  /** The player may have turned to another camp since he drew. */
  protected override isForPage(type: number): boolean {
    // Compares with the types of all five camps; a comparison with _type alone would turn away a
    // result that arrives after the switch.
    return camps.some((camp) => GG.TreasureHuntModel.GetLotteryType(camp) === type);
  }

  protected override flash(): void {
    UIHelper.PlayEff(this.gpEffect, 'eff_ui_tanbao_lingqu03', 2);
  }

  /**
   * The reward tips come for each result. The general found by completedGeneral gets a window of
   * his own only from quality 4 on: 3 is left at the tips, 4 is presented.
   */
  protected override showResult(result: DrawResult): void {
    const rewards = toRewards(result.rewards);
    GG.UserTips.showGetRewardTips(rewards);
    const kind = completedGeneral(rewards);
    if (GeneralKind.GetQuality(kind) >= presentedQuality) GG.ViewManager.open('GeneralShowPopWin', kind);
  }

  /**
   * isDrawing is tested before the cost, so a second tap during a draw neither runs the check nor
   * sends anything. The 1 in the cost and the 1 in the draw must stay equal, or the player would
   * be checked for a different number than is drawn.
   */
  private _draw(): void {
    const cost = GG.TreasureHuntModel.GetDrawCost(this._type, 1);
    if (!this.isDrawing && Checker.Data(cost, true, true)) this.draw(this._type, 1);
  }
}
