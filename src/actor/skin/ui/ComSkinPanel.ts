/*
 * Drives a skin page for whichever appearance system the subclass names by `skinType`. Opening it
 * sorts the skins, selects one and hands the refresh methods to `follow`; a click on the strip
 * changes the selection and shows the details anew. `curSkinId` is what the details, the costs and
 * the requests go by, while `selectIndex` is its place in a strip that may be sorted again. The
 * buttons send requests through the system and do not change the page themselves.
 */
import { Checker, type Cost } from '../../../core/checks/Checker';
import { StringUtils } from '../../../core/text/StringUtils';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection';
import { type ListItemEvent, UIEvent } from '../../../engine/ui/events';
import { skinned } from '../../../engine/ui/skin';
import type { GrowthSkins } from '../../../shared/growth/GrowthSkins';
import { SkinType } from '../../../shared/growth/SkinType';
import { type SkinSystem, skinSystems } from '../../../shared/growth/skinSystems';
import { BaseView } from '../../../ui/framework/BaseView';
import { WindowBgType } from '../../../ui/framework/WindowBgType';
import { GeneralAttributeUp2 } from '../../../ui/widgets/attr/GeneralAttributeUp';
import { reuseLines } from '../../../ui/widgets/attr/reuseLines';
import { ListLRBtnCtrl } from '../../../ui/widgets/lists/ListLRBtnCtrl';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { openActivationPopup } from '../activationPopup';
import { sortSkins } from '../skinOrder';
import { ComSkinIconItem, ICON_WIDTH, type SkinIcon } from './ComSkinIconItem';
import { ComSkinPanelSkin, VIEW_ITEM_COUNT } from './ComSkinPanelSkin';
import type { ComStarItem } from './ComStarItem';
import { starSlots } from './ComStarItem';
import { showSkinCost } from './skinCost';

const green = '0x38ba4d';

/** The skins of one appearance system: the player looks at them, activates them, wears them and adds stars. */
export abstract class ComSkinPanel extends skinned(BaseView, ComSkinPanelSkin) {
  static override TITLE = '皮肤';
  static override BG = WindowBgType.BG2;

  /**
   * If a subclass sets this as a field, that happens after this class's constructor has run.
   * Nothing may therefore use `_system` or `_skins` during construction.
   */
  abstract readonly skinType: keyof typeof skinSystems;
  skinList: readonly number[] = [];
  selectIndex = 0;
  /**
   * 0 when the strip has no skin at the selected place.
   */
  curSkinId = 0;
  /** What the next step of the selected skin costs. */
  costData: readonly Cost[] | undefined;
  /**
   * Built while the object is constructed, so the skin parts that it takes must already exist when
   * the base constructor returns.
   */
  private readonly _arrows = new ListLRBtnCtrl(this.iconList, this.leftBtn, this.rightBtn, ICON_WIDTH);

  override OnOpen(index = 0): void {
    this.observe(this._system.activated, () => openActivationPopup(this._system, this.curSkinId));
    this.AddEvent(UIEvent.CHANGE_END, this.UpdateThrowRp, this, this.bar);
    this.AddClick(this.btnActive, this.ClickAcitve);
    this.AddClick(this.btnUpStar, this.ClickUpStar);
    this.AddClick(this.btnWear, this.ClickWear);
    this.AddItemClick(this.iconList, this.OnRideItemClick);
    // A place in the sorted strip and not a skin id: 0 opens the page at the first skin of the
    // order, such as the strongest owned one.
    this.selectIndex = index;
    this.InitView();
  }

  override OnClose(): void {
    this.preview.clean();
  }

  InitView(): void {
    const isRide = this.skinType === SkinType.Ride;
    this.labTitle.text = this._system.title;
    this.btnWear.icon = isRide ? 'ui_zuoqi_an_hc' : 'ui_zuoqi_an_pd';
    this.usingImg.source = isRide ? 'ui_zuoqi_qichengzhong' : 'ui_zuoqi_peidaizhong';
    this.iconList.itemRenderer = ComSkinIconItem;
    // The list and the selected skin must be set before the three methods below are followed,
    // because they read them.
    this.skinList = sortSkins(this._skins.listed, this._skins);
    this.curSkinId = this.skinList[this.selectIndex] ?? 0;
    for (const show of [this.RefreshRedPoint, this.RefreshActiveInfo, this.RefreshViewInfo]) this.follow(show);
    this._arrows.SetPage(0);
  }

  /** Shows anew what depends on the selected skin. */
  RefreshViewInfo(): void {
    this.RefreshState();
    this.RefreshData();
    this.preview.show(this._system, this.curSkinId);
  }

  /** Updates the button: activate, add a star, or none. */
  RefreshActState(): void {
    const isActivated = this._skins.isOwned(this.curSkinId);
    const isAtTop = this._skins.isAtTop(this.curSkinId);
    // Needs `costData` of the selected skin, which is why `RefreshData` sets that before calling
    // this method. Without a cost the whole group is hidden, whichever of its two buttons would
    // apply.
    this.activeGp.visible = !isAtTop && Boolean(this.costData?.[0]);
    UIHelper.SetVisible(this.btnActive, !isActivated);
    UIHelper.SetVisible(this.btnUpStar, isActivated);
    this.groupStar.visible = isActivated;
    this.fullImg.visible = isActivated && isAtTop;
  }

  RefreshState(): void {
    const isActivated = this._skins.isOwned(this.curSkinId);
    // Worn alone is not enough: with an empty strip, 0 for "nothing worn" would equal the 0 of
    // "nothing selected".
    const isWorn = this._system.worn() === this.curSkinId;
    UIHelper.SetVisible(this.btnWear, isActivated && !isWorn);
    this.usingImg.visible = isActivated && isWorn;
  }

  RefreshData(): void {
    const { curSkinId: skin, _skins: skins } = this;
    this.fashionName.text = skins.rowOf(skin)?.name ?? '';
    this.powerLabel.text = skins.powerOf(skin);
    this.costData = skins.costOf(skin);
    // Only the first cost is shown, and `ClickAcitve` checks that same one. Without a cost the old
    // text stays, but `RefreshActState` hides its group.
    if (this.costData?.[0]) showSkinCost(this, this.costData[0]);
    this.SetStarLv(skins.starOf(skin));
    this.RefreshActState();
    this._UpdateAttrs();
  }

  /** What all skins of the system come to. */
  RefreshActiveInfo(): void {
    const count = `${this._skins.ownedCount}/${this.skinList.length}`;
    this.sumPower.textFlow = TextFlowMaker.generateTextFlow(
      `皮肤总战：${StringUtils.addColor(this._skins.totalPower(), green)}`,
    );
    this.actCount.textFlow = TextFlowMaker.generateTextFlow(`已激活：${StringUtils.addColor(count, green)}`);
  }

  SetStarLv(level: number): void {
    // Slots and children of `groupStar` go together by index. At level 7 the slots hold 6, 7, 3,
    // 4, 5, so the first two get the second picture and the rest keep the first. A slot with 0
    // goes dark.
    starSlots(level).forEach((star, index) => {
      const item = this.groupStar.getChildAt(index) as ComStarItem;
      item.ShowStarImg(star > 0);
      item.SetStarImg(star > 5 ? 'ui_wj_xingxinghong' : 'ui_wj_xx');
    });
  }

  /** Sorts the strip again. The selection stays with its skin. */
  RefreshRedPoint(): void {
    // Activating a skin changes its rank and thus its place, so the old index may now point to
    // another skin.
    this.skinList = sortSkins(this.skinList, this._skins);
    // Looked up by id for that reason: a skin that moves from place 4 to place 1 stays selected.
    // One that is no longer listed gives -1, which becomes 0.
    this.selectIndex = Math.max(0, this.skinList.indexOf(this.curSkinId));
    this.iconList.dataProvider = new ArrayCollection<SkinIcon>(
      this.skinList.map((skin) => ({ system: this._system, skin })),
    );
    // Set after the new collection, as the index counts in the new order.
    this.iconList.selectedIndex = this.selectIndex;
    this.UpdateThrowRp();
  }

  /** Shows a red dot on the arrow for skins beyond the visible ones. */
  UpdateThrowRp(): void {
    // Counts the icons that are scrolled out completely: 250 / 104 gives 2, with the third partly
    // visible.
    const first = Math.floor(this.iconList.scrollH / ICON_WIDTH);
    const last = Math.min(first + VIEW_ITEM_COUNT, this.skinList.length) - 1;
    this.rightDot.visible = this.skinList.slice(last).some((skin) => this._skins.isWaiting(skin));
  }

  OnRideItemClick({ itemIndex, item }: ListItemEvent<SkinIcon>): void {
    if (itemIndex === this.selectIndex) return;
    // Both change together. `RefreshRedPoint` finds the index from the id, so with the index alone
    // the next sorting would jump back to the old skin.
    this.selectIndex = itemIndex;
    this.curSkinId = item.skin;
    this.follow(this.RefreshViewInfo);
  }

  ClickAcitve(): void {
    if (Checker.Data(this.costData?.[0])) this._system.activate(this.curSkinId);
  }

  ClickUpStar(): void {
    // Unlike activation, this leaves the check to `GrowthSkins`, which gets the skin and not
    // `costData`.
    if (this._skins.checkStar(this.curSkinId)) this._system.addStar(this.curSkinId);
  }

  ClickWear(): void {
    this._system.wear(this.curSkinId);
  }

  private get _system(): SkinSystem {
    return skinSystems[this.skinType];
  }

  private get _skins(): GrowthSkins {
    // Asked for afresh at each use and not kept in a field, so the page holds no state of the
    // system besides its list, selection and costs.
    return this._system.skins();
  }

  private _UpdateAttrs(): void {
    const { curSkinId: skin, _skins: skins } = this;
    const current = skins.attributesOf(skin);
    const canRise = skins.isOwned(skin) && !skins.isAtTop(skin);
    // At star 2 this asks for the attributes at star 3. A skin that is not owned, or is at its top
    // star, has no next step, and its lines then show the present values alone.
    const next = canRise ? skins.attributesOf(skin, skins.starOf(skin) + 1) : [];
    reuseLines(this.gpCurrent, current.length, GeneralAttributeUp2).forEach((line, index) => {
      const now = current[index]!;
      // Paired by type and not by place, since the two stars may list their attributes in a
      // different order. The lines follow the present attributes.
      const later = next.find(({ type }) => type === now.type);
      GeneralAttributeUp2.setData2(line, later, now);
    });
    this.labSoulAttr.textFlow = TextFlowMaker.generateTextFlow(skins.bonusText(skin));
  }
}
