/*
 * Shows a ranked contest and starts its fights. Opening asks for the ranking, and each activity
 * update asks again, while `UpdateContent` draws the general, the tries and the ranking from the
 * activity's data. A fight takes two requests: the button sends the first, the match result then
 * brings an opponent or a failure, and the window opened for the opponent gets the callback that
 * sends the second.
 */
import { MessageDef } from '../../../../core/events/MessageDef';
import { CommonUtils } from '../../../../core/helpers/CommonUtils';
import { GG } from '../../../../core/registry/GG';
import { button } from '../../../../engine/ui/Button';
import { list } from '../../../../engine/ui/List';
import { image, label } from '../../../../engine/ui/parts';
import { scroller } from '../../../../engine/ui/Scroller';
import { skinned } from '../../../../engine/ui/skin';
import { activitySkin } from '../../../../shared/activities/activitySkins';
import { NightAttackRankRender } from '../../../../shared/ranks/NightAttackRankRender';
import { HelpType } from '../../../../ui/framework/HelpType';
import { Color } from '../../../../ui/widgets/Color';
import { dottedButton } from '../../../../ui/widgets/small/dottedButtons';
import { panel } from '../../../../ui/widgets/small/panel';
import { UIHelper } from '../../../../ui/widgets/UIHelper';
import { ActivityPanel } from '../../../ui/ActivityPanel';
import type { ActivityType16Data } from '../ActivityType16Data';
import { generalShowcase } from './GeneralShowcase';
import { triesText } from './triesText';

/**
 * Places from 1 up to this one are shown as a picture instead of a number.
 */
const medals = 3;
/** Values of the request's `index`. */
const [match, fight] = [1, 2];
const line = { verticalCenter: 0, wordWrap: false } as const;

const activity16Skin1 = activitySkin(
  'activity16Skin1',
  generalShowcase('showcase', { y: 310 }),
  scroller(
    'ranking',
    { x: 70, width: 580, top: 700, bottom: 182 },
    list('list', { itemRenderer: NightAttackRankRender }),
  ),
  panel(
    { x: 70, width: 580, height: 58, bottom: 116 },
    image('imgRank', { x: 23, width: 44, height: 44, verticalCenter: 0 }),
    label('lbRank', { look: 'heading', size: 20, width: 90, textAlign: 'center', ...line }),
    label('lbName', { look: 'heading', x: 100, maxWidth: 190, ...line }),
    label('lbScore', { look: 'heading', right: 20, ...line }),
  ),
  button('btnReward', { label: '排行奖励', skinName: 'BlueButtonSkin', x: 70, width: 180, height: 66, bottom: 24 }),
  dottedButton('btnFight', { label: '挑 战', x: 270, width: 200, height: 76, bottom: 19 }),
  label('lbTries', { look: 'heading', size: 20, x: 490, bottom: 46, wordWrap: false }),
);

/** A contest against other players: its ranking, and the way to the next match. */
export class AthleticsPanel extends skinned(ActivityPanel<ActivityType16Data>, activity16Skin1) {
  static override HELP = HelpType.ATHLETICS;

  override OnOpen(): void {
    super.OnOpen();
    // `UpdateContent` returns early for an activity that is not open, so without this call the
    // showcase would stay empty.
    if (!this.activity.isOpenActivity()) this.showcase.show();
    this.lbName.text = GG.actorModel.name;
    this.observe(MessageDef.ACTIVITY_UPDATE, this._askRanking);
    // The observer only reacts to later updates, so the first request has to be made here.
    this._askRanking();
    this.observe(MessageDef.ACTIVITY_MATCH_RESULT, this._showMatch);
    this.AddClick(this.btnReward, () => GG.ViewManager.open('AthleticRankAwardWin', this._activityId));
    this.AddClick(this.btnFight, this._match);
  }

  override UpdateContent(): void {
    const { activity } = this;
    if (!activity.isOpenActivity()) return;
    // The general comes from the row of the best places, whatever the player's own place is.
    const first = activity.getConfigByIndex(1);
    this.showcase.show(first?.heroId, first?.assistantId);
    this.lbTries.textFlow = triesText(activity.remainCount);
    UIHelper.ShowRedPoint(this.btnFight, activity.hasReward());
    this._showRanking();
  }

  private _askRanking(): void {
    if (this.activity.isOpenActivity()) GG.NewActivityModel.SendRank(this._activityId);
  }

  private _showRanking(): void {
    const { activity } = this;
    const [place, score] = activity.GetMyRankAndValue();
    // Place 0 means unranked. Place 2 shows the picture `ui_jj_pmicon_2` and no text, place 7
    // shows the text 7 and no picture, and 0 shows 未上榜 in red.
    const hasMedal = place > 0 && place <= medals;
    this.list.dataProvider = activity.GetRankDatas();
    // A score below zero is shown as 0.
    this.lbScore.text = CommonUtils.overLengthTwo(Math.max(0, score));
    this.imgRank.source = hasMedal ? `ui_jj_pmicon_${place}` : '';
    this.lbRank.text = hasMedal ? '' : place || '未上榜';
    this.lbRank.textColor = place ? Color.White1Color : Color.RedColor;
  }

  private _match(): void {
    const { activity } = this;
    if (!activity.CheckOpen()) return;
    if (activity.remainCount > 0) GG.NewActivityModel.SendComm(this._activityId, match);
    else GG.UserTips.InfoTip('挑战次数不足');
  }

  private _showMatch(): void {
    // The result can be absent; `success` is then undefined and the failure tip appears.
    const { success, owner, enemy } = GG.NewActivityModel.GetActMatchById(this._activityId) ?? {};
    // The panel is passed beside `_fight`, because a bare method reference does not carry its
    // `this`.
    if (success) GG.ViewManager.open('WSZBStarFight', owner, enemy, this._fight, this);
    else GG.UserTips.InfoTip('匹配失败');
  }

  /**
   * The second request of the pair. It names only the activity, not the opponent.
   */
  private _fight(): void {
    GG.NewActivityModel.SendComm(this._activityId, fight);
  }
}
