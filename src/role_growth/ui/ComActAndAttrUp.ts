/*
 * Opens a popup that celebrates an activation or a rise. `OnOpen` chooses between the two layouts,
 * asks `describeGrowth` for the name, items and figure of the thing, and then starts the effects
 * and fills in attributes and power. The effects play around the items, so the content is shown
 * first. Looping clips are collected in `_clips` and destroyed in `OnClose`.
 */
import { ResDataPath } from '../../assets/ResDataPath';
import { ItemConfig } from '../../config/ItemConfig';
import type { Attribute } from '../../core/attr/AttributeData';
import { TextFlowMaker } from '../../core/text/TextFlowMaker';
import { DisplayEvent } from '../../engine/display/DisplayObject';
import type { Component } from '../../engine/ui/Component';
import { column, group, row } from '../../engine/ui/Group';
import { image, label } from '../../engine/ui/parts';
import { skin, skinned } from '../../engine/ui/skin';
import { generalShowPanel } from '../../shared/general/GeneralShowPanel';
import {
  AttrChangeType,
  describeGrowth,
  type GrowthContent,
  PanelType,
  TitleEffectType,
  titleEffect,
} from '../../shared/growth/growthContents';
import { BaseEuiView } from '../../ui/framework/BaseEuiView';
import { LayerManager } from '../../ui/framework/LayerManager';
import { away, night, whole } from '../../ui/framework/skinParts';
import { GeneralAttributeUp } from '../../ui/widgets/attr/GeneralAttributeUp';
import { powerLabel } from '../../ui/widgets/attr/PowerLabel';
import { reuseLines } from '../../ui/widgets/attr/reuseLines';
import { createClip, type UiClip } from '../../ui/widgets/clips';
import { UIHelper } from '../../ui/widgets/UIHelper';
import { godSoldierHeadItem } from './GodSoldierHeadItem';

/**
 * Groups without size, so their origin is the centre and clips added at 0, 0 are centred there.
 */
const layer = { horizontalCenter: 0, verticalCenter: 0, width: 0, height: 0 } as const;
const stage = { textColor: 0xfee056, wordWrap: false } as const;

const CommonAttrChangeSkin = skin(
  'CommonAttrChangeSkin1',
  {},
  night(),
  column(
    { horizontalCenter: 0, verticalCenter: 0, gap: 16, align: 'center' },
    group(
      { width: 360, height: 76 },
      image('imgTitle', whole),
      group('gpUpEffect', { ...layer, verticalCenter: -150 }),
    ),
    group(
      { width: 560, height: 400 },
      group('gpBeiEffect', layer),
      group('gpEffect', layer),
      generalShowPanel('showPanel', { horizontalCenter: 0, bottom: 40 }),
    ),
    label('lbName', { look: 'title' }),
    row(
      'steps',
      { gap: 24, align: 'center' },
      column({ gap: 6, align: 'center' }, godSoldierHeadItem('item0'), label('lastlevel', stage)),
      image({ source: 'ui_tyzy_jiantou', width: 44, height: 44 }),
      column({ gap: 6, align: 'center' }, godSoldierHeadItem('item1'), label('nowlevel', stage)),
    ),
    godSoldierHeadItem('actItem', away),
    column('gpAttrs', { gap: 4 }),
    label('labSpTip', { textAlign: 'center', maxWidth: 560 }),
    powerLabel('powerLabel'),
    label({ text: '点击任意处关闭', look: 'note' }),
  ),
);

/** Celebrates something that the player activated or raised, with the attributes that it gives. */
export class ComActAndAttrUp extends skinned(BaseEuiView, CommonAttrChangeSkin) {
  static override LAYER_LEVEL = LayerManager.UI_Popup;
  /**
   * Holds only the clips made by `_loop`; the short effects are not tracked here.
   */
  private _clips: UiClip[] = [];

  /**
   * Reachable as a static because the parameter `titleEffect` of `OnOpen` hides the imported
   * function of that name.
   */
  static readonly GetTitleEffectName = titleEffect;

  /**
   * The pairs go by position: the id and the one before it, then the old level and the new one.
   * `before` has to list its attributes in the same order as `attributes`.
   */
  override OnOpen(
    panel: PanelType = PanelType.RoleProp,
    change = AttrChangeType.UpLevel,
    [id = 0, previous = 0]: readonly number[] = [],
    attributes: readonly Attribute[] = [],
    before: readonly Attribute[] = [],
    [lastLevel = '', nowLevel = '']: readonly (string | number)[] = [],
    titleEffect = TitleEffectType.UpLevel,
  ): void {
    this.closeOnTap();
    const isActive = change === AttrChangeType.Active;
    UIHelper.SetVisible(this.steps, !isActive);
    UIHelper.SetVisible(this.actItem, isActive);
    this.imgTitle.source = isActive ? 'ui_jh_jhcg' : 'ui_jh_sjcg';
    this.lastlevel.text = lastLevel;
    this.nowlevel.text = nowLevel;
    const content = describeGrowth(panel, id, previous);
    // Without a description the name, items and figure are not filled in, but effects, attributes
    // and power still are.
    if (content) this._showContent(content, isActive);
    // An activation has its fixed title. Otherwise the title from the content wins, and the
    // argument counts only where the content names none.
    this._playEffects(isActive ? TitleEffectType.Active : (content?.titleEffect ?? titleEffect), isActive);
    this._showAttributes(attributes, before);
    // This is the worth of the new attributes as a whole, not the gain over `before`.
    this.powerLabel.text = ItemConfig.CalcAttrScoreValue(attributes);
  }

  override OnClose(): void {
    // These clips loop and would not end by themselves. The list is emptied afterwards so that a
    // second opening does not destroy them again.
    for (const clip of this._clips) clip.destory();
    this._clips = [];
  }

  private _showContent(
    { name, activated, before, after, bonus, figure, clips }: GrowthContent,
    isActive: boolean,
  ): void {
    this.lbName.text = name;
    this.labSpTip.textFlow = TextFlowMaker.generateTextFlow(bonus);
    // The content brings functions that fill the item widgets: one for the single item of an
    // activation, two for the items before and after a rise.
    if (isActive) activated(this.actItem);
    else {
      before(this.item0);
      after(this.item1);
    }
    figure?.(this.showPanel);
    // The upper clip has to come first. `_loop` inserts at index 0, so the lower one, added
    // second, slides beneath it.
    for (const path of [clips?.above, clips?.below]) {
      if (!path) continue;
      const clip = this._loop(this.gpEffect, clips?.scale);
      clip.y = clips?.y ?? 0;
      clip.loadFile(path);
    }
  }

  private _playEffects(title: TitleEffectType, isActive: boolean): void {
    this._loop(this.gpBeiEffect, 2).loadUIEftLoop('eff_ui_wujiangtupo');
    // Only the items of the visible layout get the effect. It is added to the icon and set near
    // its middle: for an icon 100 wide and high, at 46, 55.
    for (const { itemIcon } of isActive ? [this.actItem] : [this.item0, this.item1]) {
      const clip = itemIcon.addChild(createClip());
      clip.x = itemIcon.width / 2 - 4;
      clip.y = itemIcon.height / 2 + 5;
      clip.loadUIEft('eff_ui_huodetis10');
    }
    this.gpUpEffect.addChild(createClip()).loadUIEft('eff_ui_huodetis9');
    const name = ComActAndAttrUp.GetTitleEffectName(title);
    // Without a clip for the title the picture set in `OnOpen` simply stays.
    if (!name) return;
    const spelled = this.gpUpEffect.addChild(createClip());
    // The group sits 150 above the centre of the title, so 150 down brings the clip back onto the
    // picture.
    spelled.y = 150;
    // Title and effect share one place.
    const showTitle = (isShown: boolean) => {
      this.imgTitle.visible = isShown;
    };
    // Listens before loading starts, so the picture returns whenever the clip is removed. The
    // callback passed to `loadFile` hides it, which leaves the picture in view until then.
    spelled.addEventListener(DisplayEvent.REMOVED, () => showTitle(true));
    spelled.loadFile(ResDataPath.GetUIEffePath(name), true, 1, () => showTitle(false));
  }

  private _showAttributes(attributes: readonly Attribute[], before: readonly Attribute[]): void {
    reuseLines(this.gpAttrs, attributes.length, GeneralAttributeUp).forEach((line, index) => {
      // Matched by index, not by type. If `before` is shorter, the line gets no earlier value.
      GeneralAttributeUp.setData(line, attributes[index]!, before[index]);
      line.PlayEffect();
    });
  }

  /** A clip that plays until the window closes. */
  private _loop(parent: Component, scale = 1): UiClip {
    // Index 0 puts the clip beneath what the parent already holds.
    const clip = parent.addChildAt(createClip(false), 0);
    clip.scaleX = clip.scaleY = scale;
    this._clips.push(clip);
    return clip;
  }
}
