/*
 * Runs the page on which a player picks one of ten slots and one of five ways to grow it. Two
 * fields hold the choice, `mCurChooseIdx` and `mPageIndex`; taps change them and redraw through
 * `UpdateContent`, which fills the slots, then the chosen page, then the red dots. The main button
 * checks the price on the client and sends a request through `GG.DeityEquipModel`. The handlers
 * never alter the equipment data themselves, so what is drawn comes from the model each time.
 */
import { Checker } from '../../../core/checks/Checker';
import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import { group, row } from '../../../engine/ui/Group';
import { label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { TagType } from '../../../redpoint/constants/TagType';
import { type NewDeityEquipItem, newDeityEquipItem } from '../../../shared/items/NewDeityEquipItem';
import { BaseView } from '../../../ui/framework/BaseView';
import { pageSkin } from '../../../ui/framework/pageSkin';
import { redPoint } from '../../../ui/framework/skinParts';
import { WindowBgType } from '../../../ui/framework/WindowBgType';
import { powerLabel } from '../../../ui/widgets/attr/PowerLabel';
import { Color } from '../../../ui/widgets/Color';
import { consumeItem } from '../../../ui/widgets/price/ConsumeItem';
import { getwayLabel } from '../../../ui/widgets/price/GetwayLabel';
import { type SideButton, sideButton } from '../../../ui/widgets/small/sideButton';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { DeityEquipConst } from '../DeityEquipConst';
import { NewDeityEquipType as Page } from '../NewDeityEquipType';
import { deityContent } from './DeityContent';
import { deityStand } from './DeityStand';

/** Five slots on each side, as on the role's own page. */
const at = (slot: number) => ({ x: slot < 5 ? 20 : 610, y: 14 + 112 * (slot % 5) });
/**
 * The position of a name is its `Page` value, since the tabs pass their index to `_turnTo`.
 * Reordering the names without the enum would open the wrong pages.
 */
const names = ['觉 醒', '淬 炼', '注 灵', '兵 魂', '套 装'];

const NewDeityEquipMainSkin = pageSkin(
  'NewDeityEquipMainSkin',
  deityStand('stand', { x: 130, y: 76 }),
  group(
    'slots',
    { width: 720, height: 570, touchThrough: true },
    ...Array.from({ length: 10 }, (_, slot) => newDeityEquipItem(at(slot))),
  ),
  powerLabel('powerLabel', { horizontalCenter: 0, y: 10 }),
  group(
    { horizontalCenter: 0, y: 512, width: 140, height: 48 },
    getwayLabel('way', { text: '神装分解', textColor: Color.Green, touchEnabled: true, horizontalCenter: 0 }),
    redPoint({ right: 4, top: 0 }),
  ),
  row('pages', { x: 10, y: 590 }, ...names.map((text) => sideButton({ label: text }))),
  deityContent('content', { x: 12, y: 648 }),
  consumeItem('cost', { x: 40, y: 934 }),
  label('lbMost', { text: '已达到最高等级', look: 'heading', x: 60, y: 966, wordWrap: false }),
  row(
    { right: 30, y: 944, gap: 16 },
    button('btnKeep', { label: '保留', skinName: 'BlueButtonSkin', width: 170, height: 72 }),
    button('btnMake', { width: 190, height: 72 }),
  ),
);

const forged = 'eff_ui_duanzao';

/** The ten slots of the deity equipment, and the five ways in which each of them grows. */
export class NewDeityEquipMainPanel extends skinned(BaseView, NewDeityEquipMainSkin) {
  static override NAME = '神装';
  static override TITLE = '神装';
  static override ICON = 'ui_tyzy_shenzhuang';
  static override BG = WindowBgType.GENERAL_ZHENRONG;
  static override TAG = TagType.NewDeityEquip;

  mCurChooseIdx = 0;
  /**
   * This is the tab the player chose, which an empty slot overrides without changing it. Choosing
   * a filled slot afterwards brings the same tab back.
   */
  mPageIndex = Page.Awake;
  /** Whether an infusion was just requested, whose effect is to be shown. */
  mIsPlay = false;

  override OnOpen(): void {
    this._slots.forEach((view, slot) => {
      view.UnshowDetail();
      this.AddClick(view, () => this._choose(slot));
    });
    this._tabs.forEach((tab, page) => {
      this.AddClick(tab, () => this._turnTo(page));
    });
    // Switching between the two boxes changes the price, so the page is drawn again, but neither
    // the slots nor the dots.
    for (const box of [this.content.boxOnce, this.content.boxTen]) this.AddClick(box, this._showPage);
    this.AddClick(this.btnMake, this._make);
    this.AddClick(this.btnKeep, this._keep);
    this.AddClick(this.way, () => GG.ViewManager.open('NewDeityEquipResolvePanel'));
    this.follow(this.UpdateContent);
  }

  override OnClose(): void {
    // Drops the lights and the water clips of the stand; a later `show` builds them again.
    this.stand.clear();
    this.mIsPlay = false;
  }

  UpdateContent(): void {
    this._slots.forEach((view, slot) => {
      view.SetItemInfo(GG.DeityEquipModel.GetDeityEquipData(slot), slot);
    });
    this._showPage();
    this._showDots();
  }

  private get _slots() {
    return this.slots.children as readonly NewDeityEquipItem[];
  }

  private get _tabs() {
    return this.pages.children as readonly SideButton[];
  }

  /**
   * The item id of the piece in the chosen slot, or 0 if the slot has no record.
   */
  private get _piece(): number {
    return GG.DeityEquipModel.GetDeityEquipData(this.mCurChooseIdx)?.item.configID ?? 0;
  }

  /** An empty slot shows the page that awakens it, whichever is chosen. */
  private get _page(): Page {
    return this._piece ? this.mPageIndex : Page.Awake;
  }

  private _choose(slot: number): void {
    this.mCurChooseIdx = slot;
    // Without this reset, the lights of another slot with a higher stage would play the effect of
    // an infusion that never took place there.
    this.mIsPlay = false;
    this.follow(this.UpdateContent);
  }

  private _turnTo(page: Page): void {
    this.mPageIndex = page;
    this.mIsPlay = false;
    this.follow(this.UpdateContent);
  }

  private _showPage(): void {
    const { _page: page, mCurChooseIdx: slot } = this;
    this._slots.forEach((view, index) => {
      view.ChooseItem(index === slot);
    });
    this._tabs.forEach((tab, index) => {
      // Compared with the chosen tab, not with `_page`: an empty slot shows the awakening page
      // while the tab picked earlier stays the disabled one.
      tab.enabled = index !== this.mPageIndex;
    });
    this.stand.show(page, slot, this.mIsPlay);
    // A missing `cost` means there is nothing further to buy. The price and the main button then
    // give way to the label for the highest level.
    const { action, power, cost } = this.content.show(page, slot);
    UIHelper.SetVisible(this.powerLabel, page !== Page.Suit);
    this.powerLabel.text = power;
    this.cost.SetCost(cost);
    this.cost.visible = Boolean(cost);
    this.lbMost.visible = !cost;
    this.btnMake.label = action;
    UIHelper.SetVisible(this.btnMake, Boolean(cost));
    // Only refining leaves a result that the player may keep or ignore, so the second button
    // belongs to that page.
    UIHelper.SetVisible(this.btnKeep, page === Page.Quenching);
  }

  private _showDots(): void {
    const model = GG.DeityEquipModel;
    // Quenching has no entry, so on that tab the lookup yields `undefined` and the dots of all
    // slots are turned off. The awakening tab also covers empty slots that can be composed.
    const calls: Partial<Record<Page, (slot: number) => boolean>> = {
      [Page.Awake]: (slot) => model.CanDeityEquipCompose(slot) || model.CanTheDeityEquipAwake(slot),
      [Page.NoteSpirit]: (slot) => model.CanTheDeityEquipInject(slot),
      [Page.SoldiersSoul]: (slot) => model.CanDeityEquipSoul(slot),
      [Page.Suit]: (slot) => model.CanTheDeityEquipSuitUpgrade(slot),
    };
    this._slots.forEach((view, slot) => {
      view.IsItemRedPoint(calls[this.mPageIndex]?.(slot) ?? false);
    });
    this._tabs.forEach((tab, page) => {
      tab.redPoint.visible = model.GetPageRedPoint(page);
    });
    this.redPoint.visible = model.HasDeityEquipResolve();
  }

  private _make(): void {
    // `_page` decides, not the chosen tab: with an empty slot and the infusion tab picked, the tap
    // composes a piece, matching what is on screen.
    const { _page: page, mCurChooseIdx: slot } = this;
    const data = GG.DeityEquipModel.GetDeityEquipData(slot);
    if (page === Page.Awake) this._awake(slot);
    else if (page === Page.Quenching) this._refine(slot);
    else if (page === Page.NoteSpirit) this._infuse(slot, data?.injectLevel ?? 0);
    else if (page === Page.SoldiersSoul) {
      // The row of the present level holds the price of the next step; a slot without a record
      // counts as level 0.
      const row = DeityEquipConst.GetSoulCfg(slot, data?.soulLv ?? 0);
      if (row && Checker.Datas(row.cost, true, true)) GG.DeityEquipModel.SendSoul(slot);
    } else if (Checker.Datas(DeityEquipConst.GetSuitCost(data?.suitLevel ?? 0), true, true)) {
      GG.DeityEquipModel.SendDeityEquipUpgradeSuit(slot);
      // The effect plays on the small slot view because the large item of the stand is hidden on
      // the suit page.
      UIHelper.PlayEff(this._slots[slot]!, forged, 1.2);
    }
  }

  private _awake(slot: number): void {
    const piece = this._piece;
    const next = GG.GetItem(DeityEquipConst.GetNextDeityEquipId(piece, slot));
    // The level of the player matters only when a piece is to be raised. Composing into an empty
    // slot skips this test and goes straight to the price.
    if (piece && next && next.level > GG.actorModel.level) {
      GG.UserTips.InfoTip('主角等级不足!');
      return;
    }
    if (!Checker.Data(DeityEquipConst.GetAwakeCost(piece, slot), true, true)) return;
    // An empty slot and a filled one need different requests, though both start from the same
    // button.
    if (piece) GG.DeityEquipModel.SendDeityEquipAwake(slot);
    else GG.DeityEquipModel.SendComposeDeityEquip(slot);
    this.stand.flash();
  }

  private _infuse(slot: number, stage: number): void {
    if (!Checker.Data(DeityEquipConst.GetInjectCost(slot, stage), true, true)) return;
    // Set before the request so that the redraw bringing the new stage plays the lights. It stays
    // set until another slot or tab is chosen or the panel closes; the ring itself prevents
    // repeats.
    this.mIsPlay = true;
    GG.DeityEquipModel.SendDeityEquipInjectSoul(slot, 0);
    this.stand.flash();
  }

  private _refine(slot: number): void {
    const { pcost } = GG.Config.DeityBaseConfig;
    const { refinings } = this.content;
    // The price in the table is for a single refining. With a count of 2 and `refinings` at 10,
    // the player must hold 20.
    if (!Checker.Data({ ...pcost, count: pcost.count * refinings }, true, true)) return;
    // The request carries a kind, not a number of times: 1 for a single refining, 2 for anything
    // else.
    GG.DeityEquipModel.SendDeityEquipRefine(slot, refinings === 1 ? 1 : 2);
    this.stand.flash();
  }

  private _keep(): void {
    // Attributes from the last refining wait in the record until they are exchanged for the
    // present ones. With none waiting, a tip asks the player to refine first and nothing is sent.
    const pending = GG.DeityEquipModel.GetDeityEquipData(this.mCurChooseIdx)?.refineTempAttrs ?? [];
    if (pending.length) GG.DeityEquipModel.SendDeityEquipRefineExchange(this.mCurChooseIdx);
    else GG.UserTips.InfoTip('请先进行淬炼');
  }
}
