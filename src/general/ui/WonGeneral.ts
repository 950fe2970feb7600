/*
 * Stacks effects behind and above a general's figure, with his name, a title and optional
 * attributes around it. show may be called again for the next general: the two looping clips are
 * made on the first call, kept in _loops and only loaded anew after that. The window that holds
 * the component has to call clear when it closes, which destroys the clips and cleans the figure.
 * Parts marked with away are left for that window to fill and reveal.
 */
import type { Container } from '../../engine/display/Container';
import { Component } from '../../engine/ui/Component';
import { column, group, row } from '../../engine/ui/Group';
import { image, label } from '../../engine/ui/parts';
import { part, skin, skinned } from '../../engine/ui/skin';
import { GeneralKind } from '../../shared/general/GeneralKind';
import { generalShowPanel } from '../../shared/general/GeneralShowPanel';
import { getUiEffectName } from '../../shared/general/generalEffects';
import { away, night } from '../../ui/framework/skinParts';
import { createClip, type UiClip } from '../../ui/widgets/clips';
import { UIHelper } from '../../ui/widgets/UIHelper';

const middle = { horizontalCenter: 0, touchEnabled: false } as const;
/** He stands on the middle of the component. */
const standing = { width: 1, height: 1, scaleX: 1.5, scaleY: 1.5 } as const;
/** His feet and his chest. */
const [feet, chest] = [80, -80];

/**
 * The order of the parts is their depth: gpBehind comes before the figure and lies under him,
 * gpAbove comes after and lies over him.
 */
const WonGeneralSkin = skin(
  'WonGeneralSkin',
  {},
  night(),
  group('gpBehind', { ...middle, verticalCenter: chest }),
  generalShowPanel('figure', { ...middle, verticalCenter: feet, ...standing }),
  group('gpAbove', { ...middle, verticalCenter: chest }),
  image('imgTitle', { source: 'ui_gxhd_hdwj', horizontalCenter: 0, verticalCenter: -420 }),
  column(
    { gap: 12, align: 'center', horizontalCenter: 0, verticalCenter: 130, touchEnabled: false },
    row(
      { gap: 12, align: 'center' },
      image('imgTab', { width: 44, height: 44, ...away }),
      label('labName', { look: 'title', size: 36 }),
      image('imgQuality', away),
    ),
  ),
  column(
    'gpAttrs',
    { gap: 14, align: 'center', horizontalCenter: 0, verticalCenter: 260, touchEnabled: false, ...away },
    label('labAttrTitle', { look: 'heading' }),
    column('gpAttr', { gap: 4 }),
  ),
  label('labHint', { text: '点击任意处继续', look: 'note', horizontalCenter: 0, verticalCenter: 430 }),
);

/** Presents a kind of general whom the player has just won: he cheers once, then he stands. */
export class WonGeneral extends skinned(Component, WonGeneralSkin) {
  private _loops: readonly UiClip[] = [];

  /**
   * Without a weapon from the caller he carries the one of his first star-up row, or undefined if
   * there is no such row.
   */
  show(id: number, weapon = GeneralKind.GetGeneralFirstUpStarConfig(id)?.weapon): void {
    const quality = GeneralKind.GetQuality(id);
    this.figure.SetUpdateGeneralId(id, { weapon });
    this.labName.text = GeneralKind.GetName(id);
    // Both clips sit in gpBehind, which is centred at the chest, -80. The second is moved down by
    // feet - chest = 160 and so ends up at 80, where the figure is placed.
    if (!this._loops.length) this._loops = [addClip(this.gpBehind, 2), addClip(this.gpBehind, 1.5, feet - chest)];
    const [glow, ground] = this._loops;
    glow?.loadUIEftLoop('eff_ui_wujiangtupo');
    ground?.loadUIEftLoop(getUiEffectName(quality, 'dicheng'));
    UIHelper.PlayEff(this.gpAbove, getUiEffectName(quality, 'shangceng'));
  }

  clear(): void {
    for (const clip of this._loops) clip.destory();
    // The empty list makes the next show build new clips instead of loading into destroyed ones.
    this._loops = [];
    this.figure.CleanAvatar();
  }
}

function addClip(group: Container, scale: number, y = 0): UiClip {
  const clip = group.addChild(createClip(false));
  clip.scaleX = clip.scaleY = scale;
  clip.y = y;
  return clip;
}

export const wonGeneral = part(WonGeneral);
