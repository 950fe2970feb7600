/*
 * Shows the members of one rival team and lets the player rob one of them. Opening the popup
 * requests the team's data, and GangModel's robInfo and robList then fill the title line and the
 * rows. The popup and its rows share the player records of robList: a timer lowers robtime in them
 * each second, and the rows read the new value from there.
 */
import { CommonUtils } from '../../../core/helpers/CommonUtils';
import { GG } from '../../../core/registry/GG';
import { DateUtils } from '../../../core/time/DateUtils';
import { button } from '../../../engine/ui/Button';
import { group } from '../../../engine/ui/Group';
import { list } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import type { Sproto } from '../../../net/schema';
import { rankColumn as column, medalOf, rowWidth } from '../../../shared/ranks/GangBossRankItemPanel';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { popupSkin } from '../../../ui/framework/PopupView';
import { whole } from '../../../ui/framework/skinParts';
import { GuildPopup } from '../../ui/GuildPopup';

/** Most robberies in one event. */
const mostRobberies = 10;

/**
 * The button and lbTime lie at the same right edge; showTime sees to it that only one of them
 * shows.
 */
const CropsChooseItemSkin = skin(
  'CropsChooseItem',
  { width: rowWidth, height: 104 },
  image({ source: pictures.row, ...whole }),
  image('imgBg', whole),
  group(
    { left: 0, width: 90, top: 0, bottom: 0 },
    image('imgMedal', { width: 56, height: 56, horizontalCenter: 0, verticalCenter: 0 }),
    label('lbPlace', { look: 'heading', horizontalCenter: 0, ...column }),
  ),
  label('lbName', { look: 'heading', size: 22, x: 100, y: 16, wordWrap: false }),
  label('lbGrain', { x: 100, y: 58, wordWrap: false }),
  label('lbPower', { x: 250, y: 58, wordWrap: false }),
  button('Go', { label: '抢夺', right: 12, width: 140, height: 60, verticalCenter: 0 }),
  label('lbTime', { look: 'outlined', right: 32, ...column }),
);

/** Somebody who has grain. For a while after a robbery nobody robs him again. */
export class CropsChooseItems extends skinned(ItemRenderer<Sproto['teamrob_player']>, CropsChooseItemSkin) {
  protected override addEvents(): void {
    this.AddClick(this.Go, this._rob);
  }

  protected override dataChanged(): void {
    const { name = '', score, power } = this.data;
    const place = this.itemIndex + 1;
    // Places without a medal show their number instead and get no special background.
    const medal = medalOf(place);
    this.imgMedal.source = medal;
    // The picture's number is one above the place, so place 1 takes ui_lmhd_dibu2.
    this.imgBg.source = medal && `ui_lmhd_dibu${place + 1}`;
    this.lbPlace.text = medal ? '' : String(place);
    this.lbName.text = name;
    this.lbGrain.text = `粮草：${CommonUtils.overLength(score ?? 0)}`;
    this.lbPower.text = `战力：${CommonUtils.overLength(power ?? 0)}`;
    this.showTime();
  }

  /**
   * Kept apart from dataChanged because the popup calls it each second, when only the waiting time
   * has changed.
   */
  showTime(): void {
    const { robtime = 0 } = this.data;
    this.Go.visible = robtime <= 0;
    // robtime is in seconds and is turned into milliseconds for the formatter.
    this.lbTime.text = robtime > 0 ? DateUtils.format_1(1000 * robtime) : '';
  }

  private _rob(): void {
    const { playerid = 0, robtime = 0 } = this.data;
    const { GangModel } = GG;
    // The checks run in order and only the first that applies gives its tip. With cropsTimes at 9
    // a robbery still goes through, at 10 it is refused.
    if (GG.UserFb.IsFighting()) GG.UserTips.ErrorTip('在副本中');
    else if (GangModel.cropsTimes >= mostRobberies) GG.UserTips.InfoTip('抢夺次数不足');
    else if (robtime > 0) GG.UserTips.InfoTip('还没有准备好');
    else if (GangModel.PassFight) {
      // Without a battle the popup closes right after the request; the other request leaves it
      // open.
      GangModel.SendQuickRobCrops(playerid);
      GG.ViewManager.close('CropsChoose');
    } else GangModel.SendGoRobCrops(playerid);
  }
}

const CropsChooseSkin = popupSkin(
  'CropsChooseSkin',
  { title: '排行', width: 648, gap: 10 },
  group(
    { width: rowWidth, height: 44 },
    label('lbTeam', { look: 'heading', left: 12, ...column }),
    label('lbGrain', { right: 12, ...column }),
  ),
  scroller({ width: rowWidth, height: 700 }, list('list', { itemRenderer: CropsChooseItems, gap: 6 })),
);

/** The members of another team, the strongest first: one of them can be robbed. */
export class CropsChoose extends skinned(GuildPopup, CropsChooseSkin) {
  override OnOpen(teamid = 0): void {
    super.OnOpen();
    this.AddTimer(1000, 0, this._countDown);
    // Asks for this team anew at each opening, as GangModel keeps one robList, not one for each
    // team.
    GG.GangModel.SendRobCrops(teamid);
    this.follow(this._show);
  }

  private _show(): void {
    const { robInfo, robList } = GG.GangModel;
    this.lbTeam.text = robInfo?.name ?? '';
    this.lbGrain.text = `粮草：${robInfo?.score ?? 0}`;
    // Sorts the model's own array in place, so the order changes for its other readers too. A
    // player without a power counts as 0 and goes to the end.
    robList.sort((one, other) => (other.power ?? 0) - (one.power ?? 0));
    this.list.dataProvider = robList;
  }

  /** Counts down for all rows, visible or not. */
  private _countDown(): void {
    // Stops at 0, since showTime takes that as ready: a player at 1 drops to 0 and his button
    // appears.
    for (const player of GG.GangModel.robList) player.robtime = Math.max(0, (player.robtime ?? 0) - 1);
    for (const row of this.list.rows) (row as CropsChooseItems).showTime();
  }
}
