/*
 * Describes one treasure in a popup and offers the actions that fit its state. What it is opened
 * with is first resolved by `describedTreasure`; the result has `info` for a treasure whose
 * attributes are known and `unknownHandle` for one that can be identified. The description is
 * filled from that, and the buttons are then chosen from it together with the slot. The actions
 * themselves happen in other views, which are opened with the handle or the slot.
 */
import { GG } from '../../../core/registry/GG';
import { StringUtils } from '../../../core/text/StringUtils';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { button } from '../../../engine/ui/Button';
import type { Component } from '../../../engine/ui/Component';
import { column, grid, row } from '../../../engine/ui/Group';
import { list } from '../../../engine/ui/List';
import { label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skinned } from '../../../engine/ui/skin';
import { generalEquipCampAttrItem } from '../../../shared/formation/GeneralEquipCampAttrItem';
import { namedHead, showQuality, tipWidth } from '../../../shared/items/itemParts';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { Color } from '../../../ui/widgets/Color';
import { ItemBase } from '../../../ui/widgets/item/ItemBase';
import type { KnownPiece } from '../../../ui/widgets/item/itemForms';
import { getwayLabel } from '../../../ui/widgets/price/GetwayLabel';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import type { HeroTreasureInfo } from '../HeroTreasureInfo';
import { type Described, describedTreasure } from './describedTreasure';
import { HeroBwIdentifySkillItem } from './HeroBwIdentifySkillItem';

const small = { minWidth: 150, width: 150 } as const;

/**
 * `btnFirst` has no label here because its meaning depends on whether the treasure is worn;
 * `_showActions` sets it.
 */
const HeroBwDetailSkin = popupSkin(
  'HeroBwDetailSkin',
  { title: '宝物', width: tipWidth + 64, gap: 16 },
  namedHead,
  scroller(
    { width: tipWidth, maxHeight: 640 },
    column(
      { gap: 12 },
      grid('attrs', { columns: 2, horizontalGap: 30 }),
      list('skills', { itemRenderer: HeroBwIdentifySkillItem, gap: 6, width: tipWidth }),
      generalEquipCampAttrItem('camp'),
      label('labHint', { width: tipWidth, lineSpacing: 8 }),
    ),
  ),
  row(
    { gap: 60 },
    getwayLabel('linkAttrs', { text: '属性预览', touchEnabled: true }),
    getwayLabel('linkSkills', { text: '技能预览', touchEnabled: true }),
  ),
  row(
    'actions',
    { gap: 16 },
    button('btnFirst', { skinName: 'BlueButtonSkin', ...small }),
    button('btnRecast', { label: '重铸', ...small }),
    button('btnIdentify', { label: '鉴定', ...small }),
  ),
);

/**
 * First argument for `HeroTreasureWin`, which tells it what to do with the handle that follows.
 */
const [identifying, raising, recasting] = [0, 1, 2];

/** What can come of identifying, by the quality of the treasure. */
function skillHint(): string {
  const counts = GG.Config.baowuBaseConfig?.skillNumber ?? [];
  // The counts start at quality 1, hence `index + 1`: with [0, 1] the line for quality 1 says that
  // there is no skill, and that for quality 2 promises one.
  const lines = counts.map((count, index) => {
    const quality = index + 1;
    const text = `${ItemBase.QUALITY_NAME[quality]}宝物${count ? `${count}个被动技能` : '无技能'}`;
    return StringUtils.addColor(text, ItemBase.GetColorByQuality(quality));
  });
  const [header, footer] = ['鉴定后随即生成技能:', '阵营宝物额外多一个阵营加成'];
  return [StringUtils.addColor(header, 0xcdc7b1), ...lines, StringUtils.addColor(footer, Color.Green)].join('\n');
}

/** All about a treasure, and what can be done with it. */
export class HeroBwDetail extends skinned(PopupView, HeroBwDetailSkin) {
  /** The slot is that of a treasure that is worn, which mostly knows it itself. */
  override OnOpen(data?: KnownPiece | number, slot?: number, _unused?: undefined, hidesButtons = false): void {
    super.OnOpen();
    const described = describedTreasure(data);
    this._describe(described);
    // `??` matters here, as slot 0 is a real slot. If neither the caller nor the treasure names
    // one, the treasure is taken as not worn.
    this._showActions(described, slot ?? described.info?.pos, hidesButtons);
  }

  private _describe({ itemId, info }: Described): void {
    // An item that the tables don't know is shown with an empty name and quality 0 instead of
    // failing.
    const { name = '', quality = 0 } = GG.GetItem(itemId) ?? {};
    showQuality(this.commonDialog, quality);
    this.lbName.text = name;
    this.lbName.textColor = ItemBase.QUALITY_TIP_COLOR[quality] ?? Color.White1Color;
    // The item's id alone is enough for the icon while the attributes are unknown.
    this.icon.data = info ?? itemId;
    this.lbCount.text = '类型：宝物';
    this.lbLevel.text = `战力：${info ? info.power : '未鉴定'}`;
    UIHelper.SetGroupAttrs(this.attrs, info?.attrs ?? []);
    this.skills.dataProvider = info?.skillIds ?? [];
    // Attributes and hint exclude each other: an identified treasure shows what it has, any other
    // what identifying may bring. Skills and camp have their own conditions, since an identified
    // treasure can lack either.
    UIHelper.SetVisible(this.attrs, info !== undefined);
    UIHelper.SetVisible(this.skills, Boolean(info?.skillIds.length));
    UIHelper.SetVisible(this.labHint, !info);
    if (!info) this.labHint.textFlow = TextFlowMaker.generateTextFlow(skillHint());
    UIHelper.SetVisible(this.camp, Boolean(info?.camp));
    if (info?.camp) {
      this.camp.SetTitle('阵营加成:');
      this.camp.SetData(info.camp, info.getBwCampDesc(), true);
    }
    // Bound here because the preview needs the quality that was just looked up.
    this._on(this.linkAttrs, () => GG.ViewManager.open('HeroBwAttrsPreviewPanel', quality));
    this._on(this.linkSkills, () => GG.ViewManager.open('HeroBwSkillPreviewPanel'));
  }

  private _showActions(
    { info, unknownHandle, isPreset }: Described,
    slot: number | undefined,
    isHidden: boolean,
  ): void {
    // Presets, and treasures opened with `hidesButtons`, can be looked at but not acted upon.
    const isOwn = Boolean(info) && !isPreset && !isHidden;
    const isWorn = slot !== undefined;
    // A worn treasure isn't raised from here; its first button exchanges it instead.
    const canRaise = isOwn && !isWorn && !info?.isLvFull();
    const canIdentify = Boolean(unknownHandle) && !isHidden;
    // For a treasure of the bag that is already at the top quality, only recasting remains.
    UIHelper.SetVisible(this.btnFirst, isOwn && (isWorn || canRaise));
    UIHelper.SetVisible(this.btnRecast, isOwn);
    UIHelper.SetVisible(this.btnIdentify, canIdentify);
    // Hides the whole row when it would have no button, for instance for a preset.
    UIHelper.SetVisible(this.actions, isOwn || canIdentify);
    this.btnFirst.label = isWorn ? '更换' : '升品';
    this._on(this.btnIdentify, () => GG.ViewManager.open('HeroTreasureWin', identifying, unknownHandle));
    // Without `info` both other buttons are hidden, so they need no action.
    if (info) this._bindActions(info, slot);
  }

  private _bindActions({ handle, place }: HeroTreasureInfo, slot: number | undefined): void {
    this._on(this.btnFirst, () => {
      // The slot decides in the same way as for the label, so that text and action agree. Compare
      // with undefined, not by truth, or slot 0 would lead to raising.
      if (slot === undefined) GG.ViewManager.open('HeroTreasureWin', raising, handle);
      else GG.ViewManager.open('HeroBwChoose', slot, place);
    });
    // The handle goes third here, with 0 in the second argument, unlike identifying and raising,
    // which pass theirs second.
    this._on(this.btnRecast, () => GG.ViewManager.open('HeroTreasureWin', recasting, 0, handle));
  }

  /** Each action closes the description. */
  private _on(control: Component, action: () => void): void {
    // The action runs before the popup closes. The two preview links go through here as well, so
    // they also replace this popup.
    this.AddClick(control, () => {
      action();
      this.CloseSelf();
    });
  }
}
