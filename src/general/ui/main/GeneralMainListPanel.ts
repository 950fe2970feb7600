/*
 * Shows the player's generals in a grid below a bar of camps, with their number and the room there
 * is. Opening the page or tapping another tab runs _showCamp, which stores the camp and hands
 * _show to follow. _show fills the ChangedCells that serves the grid as its data, and marksOf
 * gives it the values that a card depends on.
 */
import { GG } from '../../../core/registry/GG';
import type { DisplayObject } from '../../../engine/display/DisplayObject';
import { button } from '../../../engine/ui/Button';
import type { ListItemEvent } from '../../../engine/ui/events';
import { row } from '../../../engine/ui/Group';
import { gridList } from '../../../engine/ui/List';
import { label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skin, skinned } from '../../../engine/ui/skin';
import { tabBar } from '../../../engine/ui/TabBar';
import { TagType } from '../../../redpoint/constants/TagType';
import { GeneralTabItem } from '../../../shared/general/GeneralTabItem';
import { BaseView } from '../../../ui/framework/BaseView';
import { WindowBgType } from '../../../ui/framework/WindowBgType';
import { ChangedCells } from '../../../ui/widgets/lists/ChangedCells';
import type { NewGeneralInfo } from '../../NewGeneralInfo';
import { spareForStars } from '../../starMaterials';
import { upgradeBadge } from '../../upgradeBadge';
import { GeneralHeadItem } from '../heads/GeneralHeadItem';

const GeneralMainListSkin = skin(
  'GeneralMainListSkin',
  { width: 720, touchEnabled: false, touchThrough: true },
  tabBar('tabBar', { itemRenderer: GeneralTabItem, gap: 4, horizontalCenter: 0, top: 10 }),
  scroller(
    'scroller',
    { x: 22, width: 676, top: 82, bottom: 72 },
    gridList('list', { itemRenderer: GeneralHeadItem, columns: 5, horizontalGap: 11, verticalGap: 10, paddingTop: 4 }),
  ),
  row(
    { gap: 16, align: 'center', horizontalCenter: 0, bottom: 8 },
    label('labRoom', { look: 'outlined' }),
    button('btnMore', { label: '扩充', skinName: 'BlueButtonSkin', minWidth: 110, height: 56 }),
  ),
);

/** The player's generals, of all camps or of one. */
export class GeneralMainListPanel extends skinned(BaseView, GeneralMainListSkin) {
  static override ICON = 'wj_wj';
  static override NAME = '武将';
  static override TITLE = '武将';
  static override BG = WindowBgType.BG1;
  static override TAG = TagType.GeneralMainList;
  /** The camp that was chosen last, 0 for all. Whoever shows one of the generals goes on to the next of that camp. */
  static SELECT_IDX = 0;

  private _spare: readonly NewGeneralInfo[] = [];
  /**
   * Reads _spare when it is called, not when the field is made, so it works with the list that
   * _show stored last.
   */
  private readonly _generals = new ChangedCells((general: NewGeneralInfo) => marksOf(general, this._spare));
  private _camp = 0;

  override OnOpen(): void {
    this.AddClick(this.btnMore, () => GG.ViewManager.open('GeneralListAddItemPanel'));
    this.AddItemClick(this.tabBar, this._choose);
    this.tabBar.dataProvider = GG.GeneralModel.GetGeneralCampInfoArray();
    this.list.dataProvider = this._generals;
    // Opening starts with all camps, whatever was chosen before, and so sets SELECT_IDX back to 0
    // too.
    this._showCamp(0);
  }

  GetGuideTarget(): Record<number, DisplayObject | undefined> {
    // Brings the list up to date first, so that the card for index 0 can be there when it is asked
    // for.
    this.list.validateNow();
    return { 1: this.list.getElementAt(0) };
  }

  private _choose({ itemIndex }: ListItemEvent): void {
    // The position of a tab is the number of its camp. A tap on the tab that is already chosen
    // does nothing, so the list keeps its place.
    if (itemIndex !== this._camp) this._showCamp(itemIndex);
  }

  private _showCamp(camp: number): void {
    // Keeps three values in step: the camp that _show reads, the tab that is marked, and the
    // static one that outlives this panel.
    this._camp = this.tabBar.selectedIndex = GeneralMainListPanel.SELECT_IDX = camp;
    // A list still gliding from a swipe could otherwise move on after scrollV is set to 0 below.
    this.scroller.stopAnimation();
    this.follow(this._show);
    this.list.scrollV = 0;
  }

  private _show(): void {
    const { mActGeneralList, maxGeneralListNum } = GG.GeneralModel;
    // Must come before show: marksOf works out the badges from _spare, and in the other order they
    // would rest on the spare generals of the run before.
    this._spare = spareForStars();
    this._generals.show(GG.GeneralModel.GetGeneralListByCamp(this._camp));
    // Both numbers are for all camps, whichever is chosen: with 30 generals, 8 of them in this
    // camp, and room for 50, it reads 30/50.
    this.labRoom.text = `武将数量 ${mActGeneralList.size}/${maxGeneralListNum}`;
  }
}

/** All that a card shows. */
function marksOf(general: NewGeneralInfo, spare: readonly NewGeneralInfo[]): readonly unknown[] {
  const { mPetDbid, mLevel, mstar } = general;
  const rank = GG.GeneralModel.generalExtraInfo.GetGenrRank(mPetDbid);
  const badge = upgradeBadge(general, spare);
  // The general comes first, so another one in the same cell differs even if all else is equal.
  // The other values tell of changes within the same object, which the reference alone would not
  // show. A value that a card starts to depend on belongs in here too.
  return [general, mLevel, mstar, general.GetPosIcon(), badge, general.IsActMagicCrystal(), rank];
}
