/*
 * Holds the strip of souls and the tabs in which the chosen soul is grown. The choice is not a
 * field here but the static SoulPage.soul, which the tab pages read too; positions in the strip
 * are worked out from it whenever they are needed. Taps on the strip and on both arrows end in
 * _choose, which asks the open page for permission, changes the shared id, tells the page and then
 * marks the strip again.
 */
import { rowsOf } from '../../../config/tables';
import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { GG } from '../../../core/registry/GG';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection';
import type { ListItemEvent } from '../../../engine/ui/events';
import { skinned } from '../../../engine/ui/skin';
import { TagType } from '../../../redpoint/constants/TagType';
import { BaseListView } from '../../../ui/framework/BaseListView';
import { tabsOf } from '../../../ui/framework/TabViewData';
import { headCell, headPageSkin } from '../../../ui/widgets/lists/headPageSkin';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { sortSouls } from '../sortSouls';
import type { GeneralSoulRow } from '../tables';
import { ComListIconItem } from './ComListIconItem';
import { GeneralSoulCastSoulPanel } from './GeneralSoulCastSoulPanel';
import { GeneralSoulStoneMainPanel } from './GeneralSoulStoneMainPanel';
import { GeneralSoulTalentPanel } from './GeneralSoulTalentPanel';
import { GeneralSoulUpLevelPanel } from './GeneralSoulUpLevelPanel';
import { GeneralSoulUpStarPanel } from './GeneralSoulUpStarPanel';
import { SoulPage } from './SoulPage';

const GeneralSoulMainInfoSkin = headPageSkin('GeneralSoulMainInfoSkin', ComListIconItem);

/** The souls in a strip, and the five ways in which the chosen one grows. */
export class GeneralSoulMainInfoPanel extends skinned(BaseListView, GeneralSoulMainInfoSkin) {
  static override TITLE = '将魂';
  static override NAME = '将魂';
  static override ICON = 'ui_tyzy_jianghun';
  static override TAG = TagType.GeneralSoulMain;
  static override OPENID = DeblockingType.TYPE_2101;
  static GET_TAB_DATAS = () =>
    tabsOf(
      GeneralSoulUpLevelPanel,
      GeneralSoulTalentPanel,
      GeneralSoulCastSoulPanel,
      GeneralSoulUpStarPanel,
      GeneralSoulStoneMainPanel,
    );

  /**
   * One collection serves as the list's data for good; sorting replaces its contents and not the
   * collection.
   */
  private readonly _souls = new ArrayCollection<GeneralSoulRow>();

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.iconList.dataProvider = this._souls;
    this.SetTabView(GeneralSoulMainInfoPanel.GET_TAB_DATAS());
  }

  override OnOpen(): void {
    const [first] = sortSouls(rowsOf(GG.Config.jianghunListConfig));
    // Each opening starts with the first soul in sorted order. This has to come before _sort is
    // followed and the base class opens, since both the mark and the pages depend on the id.
    SoulPage.soul = first?.id ?? 0;
    this.follow(this._sort);
    super.OnOpen();
    this.AddItemClick(this.iconList, ({ item }: ListItemEvent<GeneralSoulRow>) => this._choose(item));
    // At the first soul this reads index -1 and gets undefined, as the right arrow does past the
    // end; _choose then changes nothing.
    this.AddClick(this.gpLeft, () => this._choose(this._souls.source[this._index - 1]));
    this.AddClick(this.gpRight, () => this._choose(this._souls.source[this._index + 1]));
  }

  private _choose(row: GeneralSoulRow | undefined): void {
    const page = this.GetCurViewStackElement() as SoulPage | undefined;
    // A page can hold on to its soul by giving a reason, which is shown as a tip. With no page
    // open the choice goes through.
    const refusal = row && page?.refusalOf(row);
    if (refusal) GG.UserTips.InfoTip(refusal);
    else if (row?.id && row.id !== SoulPage.soul) {
      // The id changes before the page is told, so whatever the page reads in otherChosen is
      // already the new soul.
      SoulPage.soul = row.id;
      page?.otherChosen();
      // Aims two places before the chosen soul, so its neighbours on the left stay in sight: index
      // 7 gives 5, while index 1 is held at 0. The step is the width of a cell plus its gap.
      UIHelper.ScrollHIndex(this.iconList, Math.max(0, this._index - 2), headCell.width + headCell.gap);
    }
    // Runs after a refusal as well, so the list's own selection goes back to the soul that is
    // really chosen.
    this._markChosen();
  }

  private _markChosen(): void {
    const index = this._index;
    this.iconList.selectedIndex = index;
    // Each flag says whether there is a soul on that side to go to.
    UIHelper.setGray(this.gpLeft, index > 0);
    UIHelper.setGray(this.gpRight, index < this._souls.length - 1);
  }

  private get _index(): number {
    // Searched anew each time, because sorting can move the soul; a stored index would then point
    // at another one.
    return this._souls.source.findIndex(({ id }) => id === SoulPage.soul);
  }

  /** The chosen soul stays chosen, wherever it stands now. */
  private _sort(): void {
    this._souls.replaceAll(sortSouls(rowsOf(GG.Config.jianghunListConfig)));
    this._markChosen();
  }
}
