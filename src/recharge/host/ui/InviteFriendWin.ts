/*
 * Shows a tab for each entry of invitationKinds, five columns with the rewards of the chosen kind,
 * and the invited friends. The position of a tab is the number of its kind, and _showRewards
 * attaches that number to each config row so that the award cells find their functions. Opening
 * and changing the tab both hand _show to follow, which refills friends and rewards together. A
 * kind with a count gets the progress bar; the others show how often each reward can still be had.
 */
import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import { group } from '../../../engine/ui/Group';
import { rowList } from '../../../engine/ui/List';
import { progressBar } from '../../../engine/ui/ProgressBar';
import { image, label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skinned } from '../../../engine/ui/skin';
import { tabBar } from '../../../engine/ui/TabBar';
import { popupSkin } from '../../../ui/framework/PopupView';
import { panel } from '../../../ui/widgets/small/panel';
import { InviteFriendAwardItem } from './InviteFriendAwardItem';
import { InviteFriendInfoItem, invitePage } from './InviteFriendInfoItem';
import { InviteFriendTabItem } from './InviteFriendTabItem';
import { type Invitation, invitationKinds } from './invitationKinds';
import { TrackedPopup } from './TrackedPopup';

/** So many rewards stand side by side, each in a column with its condition. */
const places = [0, 1, 2, 3, 4] as const;
const width = 596;
/**
 * 596 / 5 = 119.2. An award cell is 110 wide, so the list below leaves 9.2 between cells and
 * starts at 4.6, which centres each cell in its column.
 */
const column = width / places.length;

/** The label or mark of one column. */
const inColumn = (at: number, y: number) => ({ x: at * column, y, width: column, textAlign: 'center' }) as const;
/**
 * The const type parameter keeps the id as a literal type, so the skin knows the part by name and
 * _showRewards can reach it with a computed key such as labCond2.
 */
const condition = <const Id extends string>(id: Id, at: number) =>
  label(id, { ...inColumn(at, 144), look: 'body', wordWrap: false });
const left = <const Id extends string>(id: Id, at: number) =>
  label(id, { ...inColumn(at, 176), look: 'note', wordWrap: false });
/** Each lights once the bar has passed its column. */
const markSize = 40;
/**
 * Centres the mark on its column: for at = 2, x is 2.5 * 119.2 - 20 = 278, so the middle of the
 * mark lies at 298, half the width.
 */
const mark = <const Id extends string>(id: Id, at: number) =>
  image(id, { source: 'ui_hyyq_dian', x: (at + 0.5) * column - markSize / 2, y: 0, width: markSize, height: markSize });

const InviteFriendSkin = popupSkin(
  'InviteFriendSkin',
  { title: '邀请好友', width: 660, gap: 14 },
  tabBar('tabs', { itemRenderer: InviteFriendTabItem, gap: 16 }),
  group(
    { width, height: 60 },
    image('imgTitle', { horizontalCenter: 0, verticalCenter: 0 }),
    button('btnHelp', { skinName: 'HelpButtonSkin', right: 0, verticalCenter: 0 }),
  ),
  label('labDesc', { look: 'body', width: 560, height: 60, textAlign: 'center', verticalAlign: 'middle' }),
  group(
    { width, height: 206 },
    group(
      'progress',
      { width, height: markSize },
      progressBar('bar', { left: 4, right: 4, height: 20, verticalCenter: 0, maximum: places.length }),
      mark('icon0', 0),
      mark('icon1', 1),
      mark('icon2', 2),
      mark('icon3', 3),
      mark('icon4', 4),
    ),
    rowList('itemList', { itemRenderer: InviteFriendAwardItem, gap: column - 110, x: (column - 110) / 2, y: 48 }),
    condition('labCond0', 0),
    condition('labCond1', 1),
    condition('labCond2', 2),
    condition('labCond3', 3),
    condition('labCond4', 4),
    left('labNum0', 0),
    left('labNum1', 1),
    left('labNum2', 2),
    left('labNum3', 3),
    left('labNum4', 4),
  ),
  panel(
    { width, height: 260 },
    label('labCount', { look: 'heading', x: 20, y: 14, wordWrap: false }),
    scroller(
      { left: 14, right: 14, top: 56, height: 192 },
      rowList('friendList', { itemRenderer: InviteFriendInfoItem, gap: 8 }),
    ),
  ),
  button('btnInvite', { label: '邀请好友', width: 240, height: 66 }),
).withStates({ noprog: { progress: { visible: false } }, prog: { progress: { visible: true } } });

/** Rewards for today's invitations, for friends who came, and for what became of them. */
export class InviteFriendWin extends skinned(TrackedPopup, InviteFriendSkin) {
  protected readonly tracked = invitePage;

  override OnOpen(): void {
    super.OnOpen();
    this.bar.labelDisplay!.visible = false;
    // The tabs get bare numbers as data, which must stay equal to their positions, since _show
    // uses selectedIndex as the kind.
    this.tabs.dataProvider = invitationKinds.map((_, type) => type);
    this.tabs.selectedIndex = 0;
    this.AddChange(this.tabs, () => this.follow(this._show));
    this.AddClick(this.btnInvite, () => {
      GG.InviteFriendModel.InviteFriend();
      this.trackClick();
    });
    this.AddClick(this.btnHelp, () => {
      const { InvitationBaseConfig: rules, HelpInfoConfig: texts } = GG.Config;
      GG.ViewManager.open('TipView', texts?.[rules?.helpinfo2 ?? 0]?.text);
    });
    this.follow(this._show);
  }

  private _show(): void {
    const { inviteCnt, friends } = GG.InviteFriendModel;
    this.labCount.text = `已邀请好友数量：${inviteCnt}`;
    // The null at the end makes the free place, so even without friends the list has one cell,
    // whose tap invites.
    this.friendList.dataProvider = [...friends, null];
    // A negative index means that no tab is selected. It counts as the first kind, because the
    // lookup in invitationKinds would find nothing for it.
    this._showRewards(Math.max(0, this.tabs.selectedIndex));
  }

  private _showRewards(type: number): void {
    const { picture, describe, rows, count } = invitationKinds[type]!;
    this.imgTitle.source = `ui_hyyq_bt_${picture}`;
    this.labDesc.text = describe();
    const invitations = rows().map((config): Invitation => ({ type, config }));
    this.itemList.dataProvider = invitations;
    // The states only switch the bar and its marks; the columns below keep their place in both.
    this.currentState = count ? 'prog' : 'noprog';
    const value = count?.() ?? 0;
    this.bar.value = value;
    // Runs over the columns, not the rows, so columns without a reward are cleared when a kind has
    // fewer rows than the one shown before. With three rows, columns 3 and 4 get an empty
    // condition and no number.
    for (const at of places) {
      const { config } = invitations[at] ?? {};
      // A value of 3 lights marks 0 to 2. The bar, whose maximum is 5, then ends at about three
      // columns, past the third mark at 2.5 and short of the fourth at 3.5.
      this[`icon${at}`].visible = value > at;
      this[`labCond${at}`].text = config?.text ?? '';
      this[`labNum${at}`].visible = !count && config !== undefined;
      this[`labNum${at}`].text = `可领${GG.InviteFriendModel.GetTargetLeafNum(config?.index ?? 0)}次`;
    }
  }
}
