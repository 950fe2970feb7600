import { ActivityType4Data } from '../../../activity/types/ranking/ActivityType4Data';
import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { StringUtils } from '../../../core/text/StringUtils';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { TimerManager } from '../../../core/timer/TimerManager';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { NewActivityShowConfig } from '../../../shared/activities/NewActivityShowConfig';
import { BaseView } from '../../../ui/framework/BaseView';
import { whole } from '../../../ui/framework/skinParts';
import { UIHelper } from '../../../ui/widgets/UIHelper';

const gold = 0xe5ab47;
const race = 4;

const PowerUpRankSkin = skin(
  'PowerUpRankSkin',
  { width: 250, height: 108, touchEnabled: true, touchChildren: false },
  image({ source: 'ui_zjm_bossdi', ...whole }),
  image('image', { left: 10, top: 8 }),
  label('curRank', { look: 'number', left: 14, top: 46, wordWrap: false }),
  label('timeLb', { look: 'number', left: 14, top: 74, wordWrap: false }),
);

/** The player's place in the race that is on. */
export class PowerUpRankView extends skinned(BaseView, PowerUpRankSkin) {
  private actData: ActivityType4Data | undefined;

  override OnOpen(): void {
    this.AddClick(this, () => GG.ViewManager.open('ActivityGroupWin', 0, NewActivityShowConfig.RANK_3));
    this.observe(MessageDef.ACTIVITY_UPDATE, this._refresh);
    this.observe(MessageDef.ACTIVITY_CLOSE, this._refresh);
    this.observe(MessageDef.ACTIVITY_RANK, this._show);
    this._refresh();
  }

  private _refresh(): void {
    this._show();
    if (this.actData) GG.NewActivityModel.SendRank(this.actData.id);
  }

  private _show(): void {
    const data = GG.NewActivityModel.GetActivityDataByGroupType(NewActivityShowConfig.RANK_3, race);
    this.actData = data instanceof ActivityType4Data ? data : undefined;
    UIHelper.SetVisible(this, this.actData !== undefined);
    TimerManager.ins().remove(this._showTime, this);
    if (!this.actData) return;
    const [rank] = this.actData.GetMyRankAndValue();
    const place = StringUtils.addColor(rank || '未上榜', gold);
    this.curRank.textFlow = TextFlowMaker.generateTextFlow(`当前排名：${place}`);
    this.image.source = NewActivityShowConfig.GetActShowConfig(this.actData.id)?.rankTitle;
    this.AddLoopTimer(1000, this._showTime);
  }

  private _showTime(): void {
    const time = this.actData?.getRemindTimeString();
    this.timeLb.textFlow = time ? TextFlowMaker.generateTextFlow(`剩余时间：${time}`) : [];
  }
}

export const powerUpRankView = part(PowerUpRankView);
