/*
 * Shows the page of the passes, from which the player fights the next one and opens the wheel and
 * the rewards. The state lives in GG.GGZJModel, and _show draws the page from it. OnOpen first
 * settles the flag bGGZJAutoFight, then arms the chain of automatic battles with it and calls
 * _goOn, which FB_TIANTING_UPDATE calls again later. A tap on the button and the chain both end in
 * _challenge.
 */
import { FightType } from '../../../../battle/constants/FightType';
import { MonsterDataManager } from '../../../../battle/records/MonsterDataManager';
import { DeblockingType } from '../../../../core/deblocking/DeblockingType';
import { MessageDef } from '../../../../core/events/MessageDef';
import { LocationProperty } from '../../../../core/host/LocationProperty';
import { GG } from '../../../../core/registry/GG';
import type { DisplayObject } from '../../../../engine/display/DisplayObject';
import { button } from '../../../../engine/ui/Button';
import { group } from '../../../../engine/ui/Group';
import { rowList } from '../../../../engine/ui/List';
import { image, label } from '../../../../engine/ui/parts';
import { skinned } from '../../../../engine/ui/skin';
import { RankingModel } from '../../../../pvp/ranking/RankingModel';
import { TagType } from '../../../../redpoint/constants/TagType';
import { armChain, isFighting } from '../../../../shared/dungeons/dungeonFights';
import { pageGround } from '../../../../shared/dungeons/pageGround';
import { generalShowPanel } from '../../../../shared/general/GeneralShowPanel';
import { BaseView } from '../../../../ui/framework/BaseView';
import { inMiddle } from '../../../../ui/framework/growing';
import { HelpType } from '../../../../ui/framework/HelpType';
import { pageSkin } from '../../../../ui/framework/pageSkin';
import { ItemBaseNotName } from '../../../../ui/widgets/item/itemVariants';
import { entryButton } from '../../../../ui/widgets/small/dottedButtons';
import { panel } from '../../../../ui/widgets/small/panel';
import { autoDoCheckBox } from '../../../../ui/widgets/timing/AutoDoCheckBox';
import { fbRankCom } from '../../../daily/ui/FBRankCom';
import { fbSpecAttrCom } from '../FbSpecAttrCom';

const line = { wordWrap: false } as const;
/** `kind` of the ranking that counts passes instead of stages. */
const ofPasses = 0;

/**
 * lbTop and gpChallenge share one corner of the lower panel, and _show makes exactly one of them
 * visible. In the same way a tap on imgRanks hides the ranking above it.
 */
const TianshilianSkin = pageSkin(
  'TianshilianSkin',
  ...inMiddle(
    200,
    770,
    pageGround('ui_ggzj_bg'),
    generalShowPanel('boss', { x: 360, y: 730, scaleX: 0.8, scaleY: 0.8 }),
    image({ source: 'ui_ggzj_bian', horizontalCenter: 0, y: 394, width: 190, height: 58 }),
    label('lbFloor', { look: 'title', horizontalCenter: 0, y: 405, ...line }),
    fbRankCom('ranks', { x: 12, y: 8 }),
    image('imgRanks', { x: 300, y: 70, width: 52, height: 52, touchEnabled: true }),
    panel(
      'preview',
      { x: 424, y: 8, width: 284, height: 188 },
      label('lbPreview', { look: 'heading', horizontalCenter: 0, y: 14, ...line }),
      rowList('previewList', { itemRenderer: ItemBaseNotName, gap: 12, horizontalCenter: 0, y: 62 }),
    ),
    entryButton('btnWheel', { icon: 'ui_ggzj_zhuanpan', label: '幸运转盘', x: 612, y: 214 }),
    entryButton('btnReward', { icon: 'ui_ggzj_dajiang', label: '关卡奖励', x: 612, y: 330 }),
    entryButton('btnPass', { icon: 'ui_ggzj_zhanling', label: '斩将战令', x: 612, y: 446 }),
    panel(
      { x: 12, y: 776, width: 696, height: 284 },
      label('lbPower', { look: 'heading', horizontalCenter: 0, y: 16, ...line }),
      fbSpecAttrCom('special', { horizontalCenter: 0, y: 54 }),
      label({ text: '通关奖励', look: 'note', x: 24, y: 116, ...line }),
      rowList('rewards', { itemRenderer: ItemBaseNotName, gap: 12, x: 24, y: 146 }),
      label('lbTop', { text: '已通关全部关卡', look: 'heading', right: 90, y: 178, ...line }),
      group(
        'gpChallenge',
        { right: 16, y: 126, width: 320, height: 136 },
        button('challageBtn', { label: '挑战', horizontalCenter: 0, y: 10, width: 240, height: 72 }),
        autoDoCheckBox('auto', { horizontalCenter: 0, y: 92 }),
      ),
    ),
  ),
);

/** The passes: who holds the next one, what it gives, and what the player has earned on his way. */
export class GGZJPanel extends skinned(BaseView, TianshilianSkin) {
  static override NAME = '过关斩将';
  static override TITLE = '征战';
  static override ICON = 'zz_ggzj';
  static override OPENID = DeblockingType.TYPE_38;
  static override TAG = TagType.FBGgzj;
  static override HELP = HelpType.GGZJ;
  static override SCREEN_FULL = true;

  /** A number switches the automatic battles on, or off with 0. */
  override OnOpen(auto?: number): void {
    const model = GG.GGZJModel;
    // Only the tap asks isFighting here; the chain calls _challenge directly.
    this.AddClick(this.challageBtn, () => !isFighting() && this._challenge());
    // The visibility of the ranking is itself the state that is toggled, so no separate flag has
    // to be kept in step.
    this.AddClick(this.imgRanks, () => this._showRanks(!this.ranks.visible));
    this.AddClick(this.btnWheel, this._openWheel);
    this.AddClick(this.btnReward, () => GG.ViewManager.open('GGZJRewardWin'));
    this.btnPass.visible = !LocationProperty.UnRecharge();
    this.AddClick(this.btnPass, () => GG.ViewManager.openUI('ZhanLingMainPanel', 'ZhanLingZhanJiangInfoPanel'));
    this.registerTag(TagType.ZhanJiangZhanLingReward, this.btnPass.redPoint);
    this.observe(MessageDef.FB_TIANTING_UPDATE, this._goOn);
    GG.UserFb.rankType = RankingModel.RANK_TYPE_TT;
    GG.RankingModel.sendRank(RankingModel.RANK_TYPE_TT);
    // Comes before armChain, which reads the flag. An opening without a number keeps the flag as
    // the last visit left it, 0 clears it and 1 sets it.
    if (auto !== undefined) model.bGGZJAutoFight = auto > 0;
    this._showRanks(true);
    // isOn is worked out once, at this call, and is false at the top even if the flag is still
    // set. Later changes reach the check box through _goOn.
    armChain(this.auto, {
      kind: FightType.HeavenFb,
      seconds: GG.Config.HeavenFbBaseConfig.time,
      isOn: model.bGGZJAutoFight && !model.isAtTop,
      challenge: () => this._challenge(),
      // Clears the flag in the model as well, or the next opening without a number would arm the
      // chain again.
      stop: () => {
        model.bGGZJAutoFight = false;
      },
    });
    // The message tells of later changes only, so the first step is made by hand, after the chain
    // has been armed.
    this._goOn();
    this.follow(this._show);
  }

  /**
   * The counterpart to opening: the check box armed by armChain is stopped, and the avatar that
   * _show gave the boss is removed.
   */
  override OnClose(): void {
    this.auto.Stop();
    this.boss.CleanAvatar();
  }

  GetGuideTarget(): Record<number, DisplayObject> {
    return { 1: this.challageBtn };
  }

  private _challenge(): void {
    // A battle started by hand also sets the flag, so when the page opens again without a number
    // the chain is on, unless the top has been reached.
    GG.GGZJModel.bGGZJAutoFight = true;
    GG.GGZJModel.SendChallenge();
  }

  /**
   * At the top there is nothing left to challenge, so the check box is closed instead of being
   * checked.
   */
  private _goOn(): void {
    if (GG.GGZJModel.isAtTop) this.auto.CloseAuto();
    else this.auto.CheckAuto();
  }

  private _show(): void {
    const model = GG.GGZJModel;
    // nextFloor can be undefined, so the texts below fall back to 0 and the rewards to an empty
    // list.
    const { nextFloor: floor, isAtTop } = model;
    this.ranks.onUpdate(ofPasses);
    this.btnWheel.redPoint.visible = model.drawsLeft > 0;
    this.btnReward.redPoint.visible = model.CheckGGZJBigAwardRp();
    this._showPreview();
    this.gpChallenge.visible = !isAtTop;
    this.lbTop.visible = isAtTop;
    this.special.SetInfo(model.getSpecAttr());
    this.lbFloor.text = `${floor?.id ?? 0}关`;
    this.lbPower.text = `推荐战力：${floor?.zhanli ?? 0}`;
    this.rewards.dataProvider = floor?.firstAward ?? [];
    // A missing boss is looked up as 0, and a lookup without a result becomes an empty object, so
    // actionid is then undefined.
    const { actionid } = MonsterDataManager.ins().GetMonInfo(floor?.bossId ?? 0) ?? {};
    // Without an actionid the boss keeps the figure it had.
    if (actionid) this.boss.SetUpdateAvatarId(actionid);
  }

  private _showPreview(): void {
    const next = GG.GGZJModel.GetGGZJNextShowBigAward();
    // With no further big reward the whole preview is hidden, and the return below keeps its old
    // label and list unread.
    this.preview.visible = next !== undefined;
    if (!next) return;
    this.lbPreview.text = `${next.id}关可领取`;
    this.previewList.dataProvider = next.extrareward1 ?? [];
  }

  /**
   * Keeps the picture of the switch in step with the ranking; OnOpen and the tap both go through
   * here.
   */
  private _showRanks(isShown: boolean): void {
    this.ranks.visible = isShown;
    this.imgRanks.source = isShown ? 'tyzy_cbtc1' : 'tyzy_cbtc2';
  }

  private _openWheel(): void {
    // The wheel number selects a row of prizes. When there is no such row, the player gets a
    // message instead of a wheel with empty sectors.
    if (GG.Config.HeavenfbRewardConfig[GG.GGZJModel.wheel]) GG.ViewManager.open('GGZJLotteryWin');
    else GG.UserTips.InfoTip('没有奖励了');
  }
}
