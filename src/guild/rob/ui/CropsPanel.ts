/*
 * The main page of the grain robbery: it shows the player's and his team's standing above a list
 * of teams. Opening it sets up the buttons, requests the current state and then follows GangModel,
 * from which _show fills everything. A tap on another team opens CropsChoose with that team's id.
 * The checkbox writes PassFight in GangModel, which the rows of CropsChoose read to decide whether
 * a robbery needs a battle.
 */
import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { GG } from '../../../core/registry/GG';
import { StringUtils } from '../../../core/text/StringUtils';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import type { DisplayObject } from '../../../engine/display/DisplayObject';
import { button } from '../../../engine/ui/Button';
import { checkBox } from '../../../engine/ui/CheckBox';
import type { ListItemEvent } from '../../../engine/ui/events';
import type { Label } from '../../../engine/ui/Label';
import { list } from '../../../engine/ui/List';
import { label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skinned } from '../../../engine/ui/skin';
import type { Sproto } from '../../../net/schema';
import { BaseView } from '../../../ui/framework/BaseView';
import { pageSkin } from '../../../ui/framework/pageSkin';
import { Color } from '../../../ui/widgets/Color';
import { entryButton } from '../../../ui/widgets/small/dottedButtons';
import { panel } from '../../../ui/widgets/small/panel';
import { CropsItems } from './CropsItems';

const line = { wordWrap: false } as const;
/**
 * Marks the count of remaining robberies once it has reached 0.
 */
const noneLeft = 0xff0000;

const CropsSkin = pageSkin(
  'CropsSkin',
  panel(
    { x: 12, y: 8, width: 696, height: 190 },
    label('lbTeam', { look: 'heading', x: 24, y: 18, ...line }),
    label('lbTeamRank', { x: 24, y: 66, ...line }),
    label('lbTeamGrain', { x: 24, y: 102, ...line }),
    label('lbRank', { x: 360, y: 66, ...line }),
    label('lbGrain', { x: 360, y: 102, ...line }),
    label('lbTimes', { x: 24, y: 146, ...line }),
    checkBox('cbAuto', { label: '跳过战斗', right: 16, y: 126 }),
  ),
  panel(
    { x: 12, y: 208, width: 696, height: 640 },
    scroller({ x: 12, y: 12, width: 672, height: 616 }, list('list', { itemRenderer: CropsItems, gap: 8 })),
  ),
  entryButton('btnRank', { icon: 'ui_dl_paihang', label: '排名', x: 40, y: 896 }),
  entryButton('btnReward', { icon: 'ui_dl_jiangli', label: '奖励', x: 148, y: 896 }),
  entryButton('btnRecord', { icon: 'ui_dl_jilubtn', label: '记录', x: 256, y: 896 }),
  button('btnChange', { label: '换一批', right: 40, y: 910, width: 240, height: 72 }),
);

/** Each guild has grain, and its members rob that of the others. */
export class CropsPanel extends skinned(BaseView, CropsSkin) {
  static override ICON = 'wj_jtdl';
  static override TITLE = '联盟';
  static override NAME = '夺粮';
  static override OPENID = DeblockingType.TYPE_1080;

  override OnOpen(): void {
    this.AddItemClick(this.list, ({ item }: ListItemEvent) => this._choose(item as Sproto['teamrob_team']));
    this.AddClick(this.btnChange, () => GG.GangModel.SendChangeCrops());
    this.AddClick(this.btnRank, () => GG.ViewManager.open('CropsRankBg'));
    this.AddClick(this.btnReward, () => GG.ViewManager.open('CropsRewardBg'));
    this.AddClick(this.btnRecord, () => GG.ViewManager.open('CropsRecordPanel'));
    this.AddChange(this.cbAuto, this._setAuto);
    // Each opening starts with battles skipped, whatever was chosen the last time.
    this.cbAuto.selected = true;
    // Called directly so that PassFight matches the box from the start, without relying on a
    // change event for a value set by code.
    this._setAuto();
    GG.GangModel.SendCropsInfo();
    this.follow(this._show);
  }

  GetGuideTarget(): Record<number, DisplayObject | undefined> {
    // The rows are searched right below, so the list must first have built them from its current
    // data.
    this.list.validateNow();
    // Step 1 points to the first team that can be robbed. It is undefined if there is no such row.
    return { 1: this.list.rows.find((row) => !this._isOwn((row as CropsItems).data)) };
  }

  /** Switches robbing without a battle on or off. */
  private _setAuto(): void {
    GG.GangModel.PassFight = this.cbAuto.selected === true;
  }

  private _isOwn({ teamid }: Sproto['teamrob_team']): boolean {
    // Before the server has named the own team, cropsTeamRob is undefined and no team with an id
    // passes as own.
    return teamid === GG.GangModel.cropsTeamRob?.teamid;
  }

  private _choose(team: Sproto['teamrob_team']): void {
    // Tapping the own team does nothing, as nobody robs himself.
    if (!this._isOwn(team)) GG.ViewManager.open('CropsChoose', team.teamid);
  }

  private _show(): void {
    const { cropsTeamRob: own, cropsTeamRobList, cropsRank, cropsScore, cropsTeamRank, robsLeft } = GG.GangModel;
    write(this.lbRank, '我的排名：', cropsRank);
    write(this.lbGrain, '我的粮草：', cropsScore);
    write(this.lbTeamRank, '我方排名：', cropsTeamRank);
    // Green while robberies are left and red at 0; the other figures keep the default green.
    write(this.lbTimes, '我的剩余抢夺次数：', robsLeft, robsLeft > 0 ? Color.Green : noneLeft);
    // The own team may not be known yet, and then its name and grain stay as they are.
    if (own) {
      // The name is set as plain text and doesn't pass through TextFlowMaker as the figures do, so
      // markup characters in it aren't parsed.
      this.lbTeam.text = own.name ?? '';
      write(this.lbTeamGrain, '我方粮草：', own.score ?? 0);
    }
    this.list.dataProvider = cropsTeamRobList;
  }
}

/**
 * Only the value is coloured; the title keeps the label's own look. Both are parsed as markup, so
 * pass fixed titles here and no names typed by players.
 */
function write(target: Label, title: string, value: number, color: number = Color.Green): void {
  target.textFlow = TextFlowMaker.generateTextFlow(title + StringUtils.addColor(value, color));
}
