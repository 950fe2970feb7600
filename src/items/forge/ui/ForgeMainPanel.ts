/*
 * Shows the equipment slots, the details of the chosen one, and the buttons that strengthen,
 * refine or fill with gems. The static `forgeType` and `currentIndex` steer everything: a tap on a
 * work or a slot changes one of them and hands `UpdateContent` to `follow`. That method fills the
 * common parts, and `_showSlot` then goes on to either the gems or the level with its price. The
 * large button does not act on the chosen slot: it raises the lowest one, or fills all slots with
 * gems. The messages `GEM_EFF` and `FORGE_EFF` make a slot flash.
 */
import { Checker, type Cost } from '../../../core/checks/Checker';
import { Deblocking } from '../../../core/deblocking/Deblocking';
import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import type { Container } from '../../../engine/display/Container';
import type { DisplayObject } from '../../../engine/display/DisplayObject';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection';
import { button } from '../../../engine/ui/Button';
import type { ListItemEvent } from '../../../engine/ui/events';
import { column, group, row } from '../../../engine/ui/Group';
import { gridList } from '../../../engine/ui/List';
import { label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { TagType } from '../../../redpoint/constants/TagType';
import { showSteps } from '../../../shared/items/attributeSteps';
import { BaseView } from '../../../ui/framework/BaseView';
import { inMiddle } from '../../../ui/framework/growing';
import { pageSkin } from '../../../ui/framework/pageSkin';
import { WindowBgType } from '../../../ui/framework/WindowBgType';
import { UserWarn } from '../../../ui/tips/UserWarn';
import { powerLabel } from '../../../ui/widgets/attr/PowerLabel';
import { ItemBase } from '../../../ui/widgets/item/ItemBase';
import { itemIcon } from '../../../ui/widgets/item/ItemIcon';
import { consumeItem } from '../../../ui/widgets/price/ConsumeItem';
import { getwayLabel } from '../../../ui/widgets/price/GetwayLabel';
import { dottedButton } from '../../../ui/widgets/small/dottedButtons';
import { panel } from '../../../ui/widgets/small/panel';
import { sideButton } from '../../../ui/widgets/small/sideButton';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { ForgeConst } from '../../constants/ForgeConst';
import { ForgeType } from '../../constants/ForgeType';
import { forgeCost } from '../forgeRows';
import { TYPE_TO_NAME } from '../masters';
import { everythingOf, gemRecipes } from '../recipes';
import { type ForgedSlot, ForgeHeadItem, showWorn } from './ForgeHeadItem';
import { forgeStageItem } from './ForgeStageItem';
import { gemSocket } from './GemSocket';

const ForgeMainSkin = pageSkin(
  'ForgeMainSkin',
  ...inMiddle(
    440,
    860,
    row(
      { x: 24, y: 16, gap: 8 },
      sideButton('btnBoost', { label: '强化' }),
      sideButton('btnRefine', { label: '精炼' }),
      sideButton('btnGem', { label: '宝石' }),
    ),
    powerLabel('powerLabel', { right: 20, y: 18 }),
    panel({ x: 12, y: 88, width: 696, height: 336 }),
    gridList('list', { itemRenderer: ForgeHeadItem, columns: 5, gap: 6, x: 28, y: 102 }),
    itemIcon('worn', { x: 44, y: 452, scaleX: 1.2, scaleY: 1.2 }),
    column(
      { x: 172, y: 452, height: 108, gap: 12, justify: 'center' },
      label('lbName', { look: 'heading', wordWrap: false }),
      label('lbLevel', { look: 'heading', wordWrap: false }),
    ),
    forgeStageItem('master', { right: 44, y: 454 }),
    panel({ x: 12, y: 586, width: 696, height: 262 }, label('lbTitle', { look: 'heading', x: 28, y: 20 })),
    column('attributes', { horizontalCenter: 0, y: 656, gap: 12 }),
    row('sockets', { horizontalCenter: 0, y: 652, gap: 14 }, gemSocket('gem1'), gemSocket('gem2'), gemSocket('gem3')),
    group(
      'price',
      { x: 44, y: 870, width: 632, height: 92 },
      consumeItem('cost'),
      getwayLabel('way', { text: '获取途径', right: 0, verticalCenter: 0, touchEnabled: true }),
    ),
    row(
      { horizontalCenter: 0, y: 980, gap: 40 },
      button('btnCompose', { label: '一键合成', skinName: 'BlueButtonSkin', width: 240, height: 72 }),
      dottedButton('onKeyBtn', { width: 240, height: 72 }),
    ),
  ),
);

/** Gems of every kind come out of these. */
const gemBox = 4102;
const forged = 'eff_ui_duanzao';

/** The forge of the role's equipment slots: strengthening, refining, and gems. */
export class ForgeMainPanel extends skinned(BaseView, ForgeMainSkin) {
  static override NAME = '锻造';
  static override TITLE = '锻造';
  static override ICON = 'ui_tyzy_bq_duanzao';
  static override BG = WindowBgType.BG2;
  static override OPENID = DeblockingType.TYPE_4;
  static override TAG = TagType.Forging;

  /** The work that is selected. Set it before opening the page to begin with another. */
  static forgeType = ForgeType.BOOST;

  /**
   * Serves both as the place in the list and as the number of the slot, which holds as long as
   * `CAN_FORGE_EQUIP` has slot n at place n.
   */
  currentIndex = 0;

  override OnOpen(): void {
    this.observe(MessageDef.GEM_EFF, this._flash);
    this.observe(MessageDef.FORGE_EFF, this._flash);
    this.registerTag(TagType.Strengthen, this.btnBoost.redPoint);
    this.registerTag(TagType.Refine, this.btnRefine.redPoint);
    this.registerTag(TagType.Gem, this.btnGem.redPoint);
    this.AddClick(this.btnBoost, () => this._switch(ForgeType.BOOST));
    // A work that is still locked leaves the page as it is, since `_switch` runs only if the check
    // passes.
    this.AddClick(this.btnRefine, () => Deblocking.Check(DeblockingType.TYPE_5) && this._switch(ForgeType.REFINE));
    this.AddClick(this.btnGem, () => Deblocking.Check(DeblockingType.TYPE_7) && this._switch(ForgeType.GEM));
    this.AddItemClick(this.list, ({ itemIndex }: ListItemEvent) => this._choose(itemIndex));
    this._gems.forEach((socket, index) => {
      // The slot is read at the tap, so the popup opens for the one chosen then. Sockets count
      // from 1 there, hence index 0 becomes 1.
      this.AddClick(socket, () => GG.ViewManager.open('ForgeGemChoosePanel', this.currentIndex, index + 1));
    });
    this.AddClick(this.onKeyBtn, this._forgeAll);
    this.AddClick(this.btnCompose, this._composeAll);
    this.AddClick(this.way, () => UserWarn.handleItemGetWay(this._cost?.id ?? 0));
    this.follow(this.UpdateContent);
  }

  override OnClose(): void {
    // The field is static and outlives the panel; without this the next opening would begin with
    // the work used last.
    ForgeMainPanel.forgeType = ForgeType.BOOST;
  }

  GetGuideTarget(): Record<number, DisplayObject> {
    return { 1: this.onKeyBtn };
  }

  UpdateContent(): void {
    const type = ForgeMainPanel.forgeType;
    const isGem = type === ForgeType.GEM;
    this.list.dataProvider = new ArrayCollection<ForgedSlot>(
      ForgeConst.CAN_FORGE_EQUIP.map((slot) => ({ slot, type })),
    );
    this.list.selectedIndex = this.currentIndex;
    // The button of the current work is disabled, which also marks it as the selected one.
    this.btnBoost.enabled = type !== ForgeType.BOOST;
    this.btnRefine.enabled = type !== ForgeType.REFINE;
    this.btnGem.enabled = !isGem;
    this.master.show(type);
    this.powerLabel.text = GG.SubRoles.GetRoleData()?.getForgeTotalPower(type) ?? 0;
    this.onKeyBtn.label = `一键${TYPE_TO_NAME[type]}`;
    this.lbTitle.text = isGem ? '宝石属性' : `${TYPE_TO_NAME[type]}属性`;
    // Gems trade the attributes, the price and the level for the sockets and the composing button.
    // This has to come before `_showSlot`: at the top level `_showLevel` hides the price again,
    // and the other order would bring it back.
    for (const part of [this.attributes, this.price, this.lbLevel]) UIHelper.SetVisible(part, !isGem);
    for (const part of [this.sockets, this.btnCompose]) UIHelper.SetVisible(part, isGem);
    this._showSlot();
  }

  private get _gems() {
    return [this.gem1, this.gem2, this.gem3] as const;
  }

  /** Of the next level of the chosen slot; none at the top, and none for gems. */
  private get _cost(): Cost | undefined {
    return this._costAfter(this._level);
  }

  /**
   * The price of the step up from `level`: for 4 it reads the row of level 5. Where there is no
   * such row the answer is undefined, which callers take for the top level.
   */
  private _costAfter(level: number): Cost | undefined {
    const row = GG.ForgeModel.GetConfigCostData(ForgeMainPanel.forgeType, level + 1);
    return row && forgeCost(row);
  }

  /**
   * Only of use for strengthening and refining, as the value for gems may be a list of gems
   * instead of a level. Without role data it is 0.
   */
  private get _level(): number {
    return Number(GG.SubRoles.GetRoleData()?.GetChoosedLv(this.currentIndex, ForgeMainPanel.forgeType) ?? 0);
  }

  /**
   * The chosen slot stays the same when the work changes.
   */
  private _switch(type: ForgeType): void {
    ForgeMainPanel.forgeType = type;
    this.follow(this.UpdateContent);
  }

  private _choose(slot: number): void {
    this.currentIndex = slot;
    this.follow(this.UpdateContent);
  }

  private _showSlot(): void {
    const item = GG.SubRoles.GetRoleData()?.getEquipByIndex(this.currentIndex)?.item;
    showWorn(this.worn, this.currentIndex);
    // An empty slot has its name hidden, cleared and set to quality 0, without touching
    // `itemConfig`.
    UIHelper.SetVisible(this.lbName, Boolean(item?.configID));
    this.lbName.text = item?.configID ? item.itemConfig.name : '';
    ItemBase.SetColor(this.lbName, item?.configID ? item.itemConfig.quality : 0);
    if (ForgeMainPanel.forgeType === ForgeType.GEM) this._showGems();
    else this._showLevel();
  }

  private _showGems(): void {
    const worn = GG.SubRoles.GetRoleData()?.getEquipByIndex(this.currentIndex)?.gem ?? [];
    const better = GG.ForgeModel.BestGem(this.currentIndex);
    this._gems.forEach((socket, index) => {
      // Sockets without an entry are shown with gem 0, and a 0 in `better` turns into false.
      socket.show(worn[index] ?? 0, Boolean(better[index]));
    });
    // The button fills every slot, so its dot comes from the check that takes no slot rather than
    // from `better`.
    this.onKeyBtn.redPoint.visible = GG.ForgeModel.getGemRed();
  }

  private _showLevel(): void {
    const type = ForgeMainPanel.forgeType;
    const { _level: level, _cost: cost } = this;
    const attributesAt = (at: number) => GG.ForgeModel.GetForgeConfigByPos(this.currentIndex, at, type)?.attr;
    this.lbLevel.text = `${TYPE_TO_NAME[type]}+${level}`;
    showSteps(this.attributes, attributesAt(level), attributesAt(level + 1));
    UIHelper.SetVisible(this.price, cost !== undefined);
    this.cost.SetCost(cost);
    const [, lowest] = this._lowest;
    // The dot speaks for the lowest slot, since that is the one the button raises. With slots at
    // 5, 5 and 4 it looks at the price of level 5, even while a chosen slot at 5 shows the price
    // of level 6.
    this.onKeyBtn.redPoint.visible = lowest < GG.actorModel.level && Checker.Data(this._costAfter(lowest), false);
  }

  /** The slot that one tap on "all" raises first, and its level. */
  private get _lowest(): [slot: number, level: number] {
    // Without role data the level is Infinity, which no player's level exceeds, so the dot stays
    // off and `_forgeAll` stops at the level limit.
    return GG.SubRoles.GetRoleData()?.GetMinEquipIndexAndLevel(ForgeMainPanel.forgeType) ?? [0, Infinity];
  }

  private _forgeAll(): void {
    const type = ForgeMainPanel.forgeType;
    const [slot, level] = this._lowest;
    // Gems leave first, as none of the level checks below are meant for them. For the rest the
    // order decides which tip appears: the player's level, then the end of the table, then the
    // material. At player level 30 a lowest slot at 30 is refused for its level, whatever the bag
    // holds; one at 29 goes on to the price of level 30.
    if (type === ForgeType.GEM) this._insertAll();
    // No slot may be forged further than the player's own level.
    else if (level >= GG.actorModel.level) GG.UserTips.InfoTip('锻造不能超过角色等级');
    else if (!this._costAfter(level)) GG.UserTips.InfoTip('已达到最高等级');
    else if (Checker.Data(this._costAfter(level), true, true)) GG.ForgeModel.SendUpGrade(type, slot, 1);
  }

  private _insertAll(): void {
    // Read before the requests go out, so that nothing they set off can change the answer.
    const hasBetter = GG.ForgeModel.getGemRed();
    for (const slot of ForgeConst.CAN_FORGE_EQUIP) GG.ForgeModel.SendOneKeyGem(slot);
    // With nothing better in the bag the player is shown where gems come from.
    if (!hasBetter) UserWarn.handleItemGetWay(gemBox);
  }

  /**
   * A single round: gems made here that are material for further gems wait for another tap.
   */
  private _composeAll(): void {
    const all = everythingOf(gemRecipes());
    for (const { recipe, times } of all) GG.ForgeModel.SendCompose(recipe.type2, times);
    if (!all.length) GG.UserTips.InfoTip('暂无宝石可合成');
  }

  private _flash(slot: number): void {
    // A slot that has no cell in the list is passed over.
    const cell = this.list.getElementAt(slot);
    if (cell) UIHelper.PlayEff(cell as Container, forged, 1.2);
  }
}
