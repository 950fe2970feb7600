import { rowsOf } from '../../../config/tables';
import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { MessageDef } from '../../../core/events/MessageDef';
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

  private readonly _souls = new ArrayCollection<GeneralSoulRow>();

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.iconList.dataProvider = this._souls;
    this.SetTabView(GeneralSoulMainInfoPanel.GET_TAB_DATAS());
  }

  override OnOpen(): void {
    const [first] = sortSouls(rowsOf(GG.Config.jianghunListConfig));
    SoulPage.soul = first?.id ?? 0;
    this._sort();
    super.OnOpen();
    this.observe(MessageDef.GENERALSOUL_UPDATE_INFO, this._sort);
    this.observe(MessageDef.GENERALSOUL_ITEM, this._sort);
    this.AddItemClick(this.iconList, ({ item }: ListItemEvent<GeneralSoulRow>) => this._choose(item));
    this.AddClick(this.gpLeft, () => this._choose(this._souls.source[this._index - 1]));
    this.AddClick(this.gpRight, () => this._choose(this._souls.source[this._index + 1]));
  }

  /** Most pages are hidden for a soul that is not activated. */
  private _choose({ id: soul = 0 }: Partial<GeneralSoulRow> = {}): void {
    const page = this.GetCurViewStackElement();
    if (page instanceof SoulPage && !page.canShow(soul)) GG.UserTips.InfoTip('将魂未激活');
    else if (soul !== SoulPage.soul) {
      SoulPage.soul = soul;
      if (page instanceof SoulPage) page.UpdateContent();
    }
    this._markChosen();
  }

  private _markChosen(): void {
    const index = this._index;
    this.iconList.selectedIndex = index;
    UIHelper.ScrollHIndex(this.iconList, Math.max(0, index - 2), headCell.width + headCell.gap);
    UIHelper.setGray(this.gpLeft, index > 0);
    UIHelper.setGray(this.gpRight, index < this._souls.length - 1);
  }

  private get _index(): number {
    return this._souls.source.findIndex(({ id }) => id === SoulPage.soul);
  }

  /** The chosen soul stays chosen, wherever it stands now. */
  private _sort(): void {
    this._souls.replaceAll(sortSouls(rowsOf(GG.Config.jianghunListConfig)));
    this._markChosen();
  }
}
