import { rowsOf } from '../../../config/tables';
import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection';
import { button } from '../../../engine/ui/Button';
import type { ListItemEvent } from '../../../engine/ui/events';
import { skinned } from '../../../engine/ui/skin';
import { TagType } from '../../../redpoint/constants/TagType';
import { BaseListView } from '../../../ui/framework/BaseListView';
import { tabsOf } from '../../../ui/framework/TabViewData';
import { headCell, headPageSkin, markArrows } from '../../../ui/widgets/lists/headPageSkin';
import { ListLRBtnCtrl } from '../../../ui/widgets/lists/ListLRBtnCtrl';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { sortCards } from '../sortCards';
import type { BaguaTypeRow } from '../tables';
import { BaGuaFuYinPanel } from './BaGuaFuYinPanel';
import { BaGuaPAwakePanel } from './BaGuaPAwakePanel';
import { BaGuaPage } from './BaGuaPage';
import { BaGuaPHeadItem, isWaiting } from './BaGuaPHeadItem';
import { BaGuaPStrengthPanel } from './BaGuaPStrengthPanel';
import { BaGuaSpecicalPanel } from './BaGuaSpecicalPanel';

/** Beside the ring. */
const turn = { width: 44, height: 80, y: 431 } as const;

const BaGuaPMainSkin = headPageSkin(
  'BaGuaPMainSkin',
  BaGuaPHeadItem,
  button('btnBefore', { skinName: 'LeftButtonSkin', x: 14, ...turn }),
  button('btnNext', { skinName: 'RightButtonSkin', x: 412, ...turn }),
);

/** The cards in a strip, and the four ways in which the chosen one grows. */
export class BaGuaPMainPanel extends skinned(BaseListView, BaGuaPMainSkin) {
  static override TITLE = '八卦牌';
  static override NAME = '八卦牌';
  static override ICON = 'ui_fy1_bgp';
  static override TAG = TagType.BaGuaP;
  static GET_TAB_DATAS = () => tabsOf(BaGuaPAwakePanel, BaGuaPStrengthPanel, BaGuaFuYinPanel, BaGuaSpecicalPanel);

  private readonly _cards = new ArrayCollection<BaguaTypeRow>();
  private _arrows: ListLRBtnCtrl | undefined;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.iconList.dataProvider = this._cards;
    this._arrows = new ListLRBtnCtrl(this.iconList, this.gpLeft, this.gpRight, headCell.width);
    this.SetTabView(BaGuaPMainPanel.GET_TAB_DATAS());
  }

  override OnOpen(): void {
    BaGuaPage.mIconList = rowsOf(GG.Config.baguapaiTypeConfig);
    BaGuaPage.selectIndex = 0;
    this._sort();
    super.OnOpen();
    this._mark();
    this.observe(MessageDef.BAGUAP_INFO, this._refresh);
    this.observe(MessageDef.BAGUAP_ITEM, this._refresh);
    this.AddItemClick(this.iconList, ({ itemIndex }: ListItemEvent) => this._choose(itemIndex));
    this.AddClick(this.btnBefore, () => this._choose(BaGuaPage.selectIndex - 1));
    this.AddClick(this.btnNext, () => this._choose(BaGuaPage.selectIndex + 1));
  }

  override SetTabIndex(index: number): void {
    super.SetTabIndex(index);
    this._markArrows();
  }

  private get _page(): BaGuaPage | undefined {
    const page = this.GetCurViewStackElement();
    return page instanceof BaGuaPage ? page : undefined;
  }

  /** The place stays chosen, whichever card stands there now. */
  private _refresh(): void {
    this._sort();
    this._page?.UpdateContent();
    this._mark();
  }

  private _sort(): void {
    this._cards.replaceAll(sortCards(BaGuaPage.mIconList));
  }

  /** Most pages have nothing to show of a card that is not activated. */
  private _choose(index: number): void {
    const card = BaGuaPage.mIconList[index];
    const page = this._page;
    if (card && page?.canShow(card.type) === false) GG.UserTips.InfoTip('八卦牌未觉醒');
    else if (card && index !== BaGuaPage.selectIndex) {
      BaGuaPage.selectIndex = index;
      page?.otherChosen();
      UIHelper.ScrollHIndex(this.iconList, Math.max(0, index - 2), headCell.width + headCell.gap);
    }
    this._mark();
  }

  private _mark(): void {
    const { selectIndex: index, mIconList: cards } = BaGuaPage;
    this.iconList.selectedIndex = index;
    UIHelper.setGray(this.btnBefore, index > 0);
    UIHelper.setGray(this.btnNext, index < cards.length - 1);
    this._markArrows();
  }

  /** Only where cards are awakened the arrows tell of those that wait. */
  private _markArrows(): void {
    this._arrows?.OnRefresh();
    const waiting = this._page instanceof BaGuaPAwakePanel ? BaGuaPage.mIconList.map(isWaiting) : [];
    markArrows(this, waiting);
  }
}
