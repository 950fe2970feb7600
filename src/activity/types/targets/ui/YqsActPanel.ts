/*
 * Two tabs over one list: the targets of this activity, and the ranking of a second activity named
 * in the first one's parameters. One flag holds the choice, and state, pictures, row class, rows
 * and remaining time all follow from it. If the ranking can't be found, the content falls back to
 * the targets.
 */
import { GG } from '../../../../core/registry/GG';
import { StringUtils } from '../../../../core/text/StringUtils';
import { TextFlowMaker } from '../../../../core/text/TextFlowMaker';
import { group } from '../../../../engine/ui/Group';
import { rowList } from '../../../../engine/ui/List';
import { image, label } from '../../../../engine/ui/parts';
import { skinned } from '../../../../engine/ui/skin';
import { activityRows, activitySkin } from '../../../../shared/activities/activitySkins';
import { NewActivityShowConfig } from '../../../../shared/activities/NewActivityShowConfig';
import { WindowBgType } from '../../../../ui/framework/WindowBgType';
import { Color } from '../../../../ui/widgets/Color';
import { ItemBaseNotName } from '../../../../ui/widgets/item/itemVariants';
import { panel } from '../../../../ui/widgets/small/panel';
import { ActivityPanel } from '../../../ui/ActivityPanel';
import type { ActivityType4Data } from '../../ranking/ActivityType4Data';
import { RankActItem } from '../../ranking/ui/RankActItem';
import type { ActivityType74Data } from '../ActivityType74Data';
import { TaskRwardItem } from './TaskRwardItem';

/**
 * Tabs of 340 at 14 and 366 leave a gap of 12. Inside each group the picture reuses these values
 * but sets `y` to 0 after the spread, since its position is relative to the group.
 */
const tab = { y: 306, width: 340, height: 64 } as const;
const title = { look: 'button', horizontalCenter: 0, verticalCenter: 0, wordWrap: false } as const;

const YqsActSkin = activitySkin(
  'YqsActSkin',
  group('tabGift', { x: 14, ...tab }, image('imgGift', { ...tab, y: 0 }), label('lbGift', title)),
  group('tabRank', { x: 366, ...tab }, image('imgRank', { ...tab, y: 0 }), label({ text: '排行榜', ...title })),
  activityRows(undefined, 378),
  panel(
    'ownPlace',
    { x: 12, width: 696, height: 126, bottom: 8, visible: false },
    label('lbRankText', { look: 'note', x: 20, y: 20, wordWrap: false }),
    label('lbValue', { look: 'heading', x: 150, y: 16, wordWrap: false }),
    label({ text: '我的排名', look: 'note', x: 20, y: 70, wordWrap: false }),
    label('lbPlace', { look: 'heading', x: 150, y: 66, wordWrap: false }),
    rowList('rewards', { itemRenderer: ItemBaseNotName, gap: 8, right: 16, verticalCenter: 0 }),
  ),
).withStates({ gift: {}, rank: { ownPlace: { visible: true }, rowsView: { bottom: 142 } } });

/** Targets, and a race in the same matter. */
export class YqsActPanel extends skinned(ActivityPanel<ActivityType74Data>, YqsActSkin) {
  static override BG = WindowBgType.BG1;
  private _isRace = false;

  /**
   * Looked up on each use, so it may be undefined at one time and present later. A missing
   * parameter means id 0.
   */
  private get _race(): ActivityType4Data | undefined {
    const { rankActId = 0 } = NewActivityShowConfig.GetParam(this._activityId);
    return GG.NewActivityModel.GetActivityDataById(rankActId) as ActivityType4Data | undefined;
  }

  override OnOpen(): void {
    // Reset before the base class opens, so that a panel opened again starts with the targets, and
    // nothing reads the former choice meanwhile.
    this._isRace = false;
    super.OnOpen();
    this.AddClick(this.tabGift, () => this._choose(false));
    this.AddClick(this.tabRank, () => this._choose(true));
    this.lbGift.text = NewActivityShowConfig.GetName(this._activityId);
    // The ranking is requested on opening, not first when its tab is chosen.
    if (this._race) GG.NewActivityModel.SendRank(this._race.id);
  }

  protected override get remainingTime(): string {
    // Each tab shows the time of its own activity, as the two can end at different times.
    return (this._isRace ? this._race : this.activity)?.getRemindTimeString() ?? '';
  }

  override UpdateContent(): void {
    const race = this._isRace ? this._race : undefined;
    this.currentState = race ? 'rank' : 'gift';
    this.imgGift.source = race ? 'ui_dfpm_fenye02' : 'ui_dfpm_fenye01';
    this.imgRank.source = race ? 'ui_dfpm_fenye01' : 'ui_dfpm_fenye02';
    // The row class has to fit the rows: RankActItem draws ranking rows, TaskRwardItem targets. It
    // is therefore set together with them, and before them.
    this.list.itemRenderer = race ? RankActItem : TaskRwardItem;
    this.showRows(race?.GetConfig() ?? this.activity.GetShowList());
    if (race) this._showOwnPlace(race);
  }

  private _showOwnPlace(race: ActivityType4Data): void {
    const [place, value] = race.GetMyRankAndValue();
    this.lbRankText.text = race.GetRankText();
    this.lbValue.textFlow = TextFlowMaker.generateTextFlow(`${StringUtils.addColor(value, Color.Green)}次`);
    // An empty or zero place means the player isn't ranked, and the text says so.
    this.lbPlace.text = place || '未上榜';
    this.rewards.dataProvider = race.GetMyReward();
  }

  /**
   * The flag must change first, because both the content and the remaining time are read from it.
   * The time needs its own call, since UpdateContent doesn't touch it.
   */
  private _choose(isRace: boolean): void {
    this._isRace = isRace;
    this.follow(this.UpdateContent);
    this.showTime();
  }
}
