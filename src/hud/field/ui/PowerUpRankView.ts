/*
 * Shows the player's rank and the time left in a ranking activity, and hides itself when there is
 * none. Both _show and _showTime fetch the data through the actData getter instead of keeping it,
 * so an activity that ends or is replaced is noticed at the next run. Asking the server is
 * separate: _ask requests the ranking, and _show draws whatever the model holds.
 */
import { ActivityType4Data } from '../../../activity/types/ranking/ActivityType4Data';
import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { StringUtils } from '../../../core/text/StringUtils';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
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
  override OnOpen(): void {
    this.AddClick(this, () => GG.ViewManager.open('ActivityGroupWin', 0, NewActivityShowConfig.RANK_3));
    // The activity may arrive only after this view has opened, so the request is tried again with
    // each update as well as at once.
    this.observe(MessageDef.ACTIVITY_UPDATE, this._ask);
    this._ask();
    this.follow(this._show);
    this.AddTimer(1000, 0, this._showTime);
  }

  private get actData(): ActivityType4Data | undefined {
    const data = GG.NewActivityModel.GetActivityDataByGroupType(NewActivityShowConfig.RANK_3, race);
    // Data of another class has no rank to show and counts as no race at all.
    return data instanceof ActivityType4Data ? data : undefined;
  }

  private _ask(): void {
    const { actData } = this;
    // The id is taken when the asking is set up. Without an activity nothing is asked.
    if (actData) this.askEveryMinute(() => GG.NewActivityModel.SendRank(actData.id));
  }

  private _show(): void {
    const { actData } = this;
    UIHelper.SetVisible(this, actData !== undefined);
    // The old texts may stay, since the view is hidden. What follows needs the data.
    if (!actData) return;
    const [rank] = actData.GetMyRankAndValue();
    // A rank of 0, or none, reads 未上榜. The colour becomes part of the string, which is why the
    // line goes through TextFlowMaker and not straight into the label.
    const place = StringUtils.addColor(rank || '未上榜', gold);
    this.curRank.textFlow = TextFlowMaker.generateTextFlow(`当前排名：${place}`);
    this.image.source = NewActivityShowConfig.GetActShowConfig(actData.id)?.rankTitle;
    // Fills in the time together with the rank, without waiting for the next tick.
    this._showTime();
  }

  private _showTime(): void {
    const time = this.actData?.getRemindTimeString();
    // The timer also ticks when there is no race, so missing data must be borne here. An empty
    // flow then clears the old time.
    this.timeLb.textFlow = time ? TextFlowMaker.generateTextFlow(`剩余时间：${time}`) : [];
  }
}

export const powerUpRankView = part(PowerUpRankView);
