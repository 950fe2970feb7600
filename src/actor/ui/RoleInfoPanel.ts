import { AttributeData } from '../../core/attr/AttributeData';
import { Deblocking } from '../../core/deblocking/Deblocking';
import { DeblockingType } from '../../core/deblocking/DeblockingType';
import { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import type { DisplayObject } from '../../engine/display/DisplayObject';
import type { ListItemEvent } from '../../engine/ui/events';
import { group, row } from '../../engine/ui/Group';
import { list } from '../../engine/ui/List';
import { progressBar } from '../../engine/ui/ProgressBar';
import { image, label } from '../../engine/ui/parts';
import { skinned } from '../../engine/ui/skin';
import { TagType } from '../../redpoint/constants/TagType';
import { type NewDeityEquipItem, newDeityEquipItem } from '../../shared/items/NewDeityEquipItem';
import { BaseView } from '../../ui/framework/BaseView';
import { inMiddle } from '../../ui/framework/growing';
import { pageSkin } from '../../ui/framework/pageSkin';
import { whole } from '../../ui/framework/skinParts';
import { WindowBgType } from '../../ui/framework/WindowBgType';
import type { WindowName } from '../../ui/framework/windows';
import { dottedButton, entryButton } from '../../ui/widgets/small/dottedButtons';
import { panel } from '../../ui/widgets/small/panel';
import { UIHelper } from '../../ui/widgets/UIHelper';
import { hasBetterForSale } from '../equipmentExchange';
import { UserRole } from '../UserRole';
import { roleFigure } from './RoleFigure';
import { cardEntries, type RoleInfoEntry, RoleInfoItem } from './RoleInfoItem';
import { itemsWornIn, wornItems } from './RoleItem';

/** Five slots on each side of the figure. */
const at = (slot: number) => ({ x: slot < 5 ? 20 : 610, y: 14 + 112 * (slot % 5) });
const beneath = { y: 586 } as const;

const RoleInfoSkin = pageSkin(
  'RoleInfoSkin',
  ...inMiddle(
    0,
    560,
    image({ source: 'ui_js_zhandi', x: 130, y: 60, width: 460, height: 500 }),
    roleFigure('gpRole', { x: 360, y: 516 }),
    group(
      'gpPower',
      { x: 200, y: 8, width: 320, height: 56, touchEnabled: true },
      image({ source: 'ui_zdl_tishibg', ...whole }),
      row(
        { gap: 10, align: 'center', horizontalCenter: 0, verticalCenter: 0 },
        label({ text: '战力', look: 'heading' }),
        label('totalPower', { look: 'title', textColor: 0xffd84a, wordWrap: false }),
      ),
    ),
    group('gpEquip', { width: 720, height: 570 }, ...wornItems(at)),
    group(
      'gpDeityEquip',
      { width: 720, height: 570, visible: false },
      ...Array.from({ length: 10 }, (_, slot) => newDeityEquipItem(at(slot))),
    ),
    entryButton('btnChengHao', { label: '称号', icon: 'ui_js_icon_ch', x: 130, y: 84 }),
    list('list', { itemRenderer: RoleInfoItem, gap: 8, x: 130, y: 360 }),
    entryButton('btnShiZhuan', { label: '时装', icon: 'ui_js_icon_sz', x: 502, y: 84 }),
    entryButton('btnExchange', { label: '切换', icon: 'ui_zjpy_icon_sz', x: 502, y: 462 }),
    row(
      { gap: 16, horizontalCenter: 0, ...beneath },
      entryButton('btnDeityEquip', { label: '神装', icon: 'ui_js_icon_sq' }),
      entryButton('btnDunshu', { label: '神剑', icon: 'ui_js_icon_ds' }),
      entryButton('btnJiangHun', { label: '将魂', icon: 'ui_js_icon_jh' }),
      entryButton('btnExcalibur', { label: '遁书', icon: 'ui_js_icon_qm' }),
      entryButton('btnBaGua', { label: '八卦', icon: 'ui_js_icon_bg' }),
      entryButton('btnZhuanZhi', { label: '转职' }),
    ),
    panel(
      { x: 20, y: 704, width: 680, height: 222 },
      label('lanLevel', { look: 'heading', x: 28, y: 24 }),
      progressBar('progressBar', { x: 28, y: 66, width: 600, height: 34 }),
      dottedButton('upbtn', { label: '升级', right: 14, y: 52, minWidth: 0, width: 126 }),
      image({ source: 'ui_xian_huang', left: 28, right: 28, y: 122, height: 2, alpha: 0.5 }),
      row('groupAttrs', { gap: 14, horizontalCenter: 0, y: 148 }),
    ),
    dottedButton('oneKeyChange', { label: '一键换装', width: 240, height: 72, horizontalCenter: 0, y: 958 }),
  ),
);

/** Windows that the page leads to, each from its button. */
const ways = {
  btnChengHao: ['TitleMainPanel', TagType.RoleTitle],
  btnShiZhuan: ['ShiZhuanMainPanel', TagType.RoleSkin],
  btnDeityEquip: ['NewDeityEquipWin', TagType.NewDeityEquip],
  btnDunshu: ['DunshuWin', TagType.Dunshu],
  btnJiangHun: ['GeneralSoulMainWin', TagType.GeneralSoulMain],
  btnExcalibur: ['NewDunShuWin', TagType.NewDunShu],
  btnBaGua: ['BaGuaPWin', TagType.BaGuaP],
} as const satisfies Record<string, readonly [WindowName, TagType]>;

/** The character with its equipment, attributes and level, and the ways to whatever makes it grow. */
export class RoleInfoPanel extends skinned(BaseView, RoleInfoSkin) {
  static override NAME = '角色';
  static override TITLE = '角色';
  static override ICON = 'js_js';
  static override BG = WindowBgType.BG2;
  static override TAG = TagType.RoleEquip;

  readonly equips = itemsWornIn(this);

  override OnOpen(): void {
    for (const [name, [window, tag]] of Object.entries(ways)) {
      const button = this[name as keyof typeof ways];
      this.AddClick(button, () => GG.ViewManager.open(window));
      this.registerTag(tag, button.redPoint);
    }
    this.AddClick(this.btnZhuanZhi, this._openProfession);
    this.registerTag(TagType.ZhuanZhi, this.btnZhuanZhi.redPoint);
    this.AddClick(this.gpPower, () => GG.ViewManager.open('RoleAttrsShowWin'));
    this.AddClick(this.upbtn, () => GG.actorModel.SendUpLevel());
    this.AddClick(this.btnExchange, this._exchange);
    this.AddClick(this.oneKeyChange, this._wearBest);
    this.AddItemClick(this.list, ({ item }: ListItemEvent) => this.OnItemClick(item as RoleInfoEntry));
    this.observe(MessageDef.BAG_USER_EQUIP_COUNT_UPDATE, this._meltReplaced);
    this._showDeity(false);
    this.follow(() => this.gpRole.show());
    for (const show of [this.UpdateContent, this._showSlots, this._showDeitySlots, this._showHints, this._showWays]) {
      this.follow(show);
    }
  }

  override OnClose(): void {
    this.gpRole.clean();
  }

  OnItemClick({ win }: RoleInfoEntry): void {
    GG.ViewManager.open(win);
  }

  GetGuideTarget(): Record<number, DisplayObject> {
    return { 1: this.oneKeyChange, 2: this.btnZhuanZhi };
  }

  UpdateContent(): void {
    const { level, exp, power } = GG.actorModel;
    const { ExpConfig, RoleBaseConfig } = GG.Config;
    const needed = ExpConfig[level]?.exp;
    const isByHand = level >= RoleBaseConfig.automaxlevel;
    this.lanLevel.text = `Lv${level}`;
    this.progressBar.width = isByHand ? 500 : 600;
    this.progressBar.maximum = needed ?? exp;
    this.progressBar.value = exp;
    this.upbtn.visible = isByHand;
    UIHelper.ShowRedPoint(this.upbtn, Boolean(ExpConfig[level + 1] && needed && exp >= needed));
    this.totalPower.text = power;
    const role = GG.SubRoles.GetRoleData();
    const shown = AttributeData.RoleShowAtts.map((type) => ({ type, value: role?.getAtt(type) ?? 0 }));
    UIHelper.SetGroupAttrs(this.groupAttrs, shown);
  }

  private _showWays(): void {
    this.list.dataProvider = cardEntries();
    this.btnZhuanZhi.icon = GG.ZhuanZhiModel.GetZhuanZhiIcon();
    this.btnZhuanZhi.visible = Deblocking.Check(DeblockingType.TYPE_2137, true);
    this.btnExchange.visible = Deblocking.Check(DeblockingType.TYPE_32, true);
  }

  private _showSlots(): void {
    const role = GG.SubRoles.GetRoleData();
    role?.equipsData.forEach(({ item }, slot) => {
      const view = this.equips[slot];
      if (!view) return;
      view.model = role;
      view.showSlot(slot, item);
      view.IsUp(hasBetterForSale(item.configID));
    });
  }

  private get _deitySlots(): readonly NewDeityEquipItem[] {
    return this.gpDeityEquip.children as readonly NewDeityEquipItem[];
  }

  private _showDeitySlots(): void {
    GG.DeityEquipModel.mDeityEquipList.forEach((data, slot) => {
      this._deitySlots[slot]?.SetItemInfo(data, slot);
    });
  }

  /** Shows hints for better equipment; the button to the other set has one for the hidden set. */
  private _showHints(): void {
    const isDeity = this.gpDeityEquip.visible;
    const hasBetter = GG.UserRole.canChangeEquips.length > 0;
    const hasBetterDeity = GG.DeityEquipModel.CheckAnyDeityEquipRp();
    this.btnExchange.icon = isDeity ? 'ui_zjpy_icon_zb' : 'ui_zjpy_icon_sz';
    UIHelper.ShowRedPoint(this.btnExchange, isDeity ? hasBetter : hasBetterDeity);
    UIHelper.ShowRedPoint(this.oneKeyChange, isDeity ? hasBetterDeity : hasBetter);
  }

  private _showDeity(isDeity: boolean): void {
    this.gpEquip.visible = !isDeity;
    this.gpDeityEquip.visible = isDeity;
  }

  private _exchange(): void {
    if (!Deblocking.Check(DeblockingType.TYPE_32)) return;
    this._showDeity(!this.gpDeityEquip.visible);
    this.follow(this._showHints);
  }

  private _wearBest(): void {
    if (this.gpDeityEquip.visible) this._wearBestDeity();
    else if (!GG.UserRole.canChangeEquips.length) GG.UserTips.showTips('暂无可装备物品');
    else {
      GG.UserRole.canChangeEquips.forEach((id, slot) => {
        if (id) UIHelper.PlayEff(this.equips[slot]!, 'eff_ui_chuandai');
      });
      GG.UserRole.SendEquip();
    }
  }

  private _wearBestDeity(): void {
    if (!GG.DeityEquipModel.CheckAnyDeityEquipRp()) GG.UserTips.showTips('暂无神装可装备');
    this._deitySlots.forEach((view, slot) => {
      const handle = GG.DeityEquipModel.GetDeityEquipHandleId(slot);
      if (!handle) return;
      GG.UserEquip.sendWearEquipment(handle, slot, true);
      UIHelper.PlayUpEff(view);
    });
  }

  /** Melts the good piece that was replaced by the last change. */
  private _meltReplaced(): void {
    const replaced = UserRole.Ana ? GG.UserBag.getItem(UserRole.Ana) : undefined;
    if (!replaced?.handle) return;
    GG.UserEquip.sendSmeltEquip([replaced]);
    UserRole.Ana = undefined;
  }

  private _openProfession(): void {
    GG.ViewManager.openUI('ZhuanZhiMainWin', 'ZhuanZhiMainPanel', GG.ZhuanZhiModel.curProfesionType || 1);
  }
}
