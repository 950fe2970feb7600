/*
 * Shows a general with the name, power, stage and stars of his weapon, and offers a spot for
 * effects above him. A page builds it into its skin through weaponDisplay, calls show whenever the
 * weapon changes, and play for a single effect. Apart from the power, everything is derived from
 * the weapon that is passed in.
 */
import { GG } from '../../../core/registry/GG';
import { Component } from '../../../engine/ui/Component';
import { group, row } from '../../../engine/ui/Group';
import { label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { GeneralKind } from '../../../shared/general/GeneralKind';
import { generalShowPanel } from '../../../shared/general/GeneralShowPanel';
import { powerLabel } from '../../../ui/widgets/attr/PowerLabel';
import { commonStarLevelItem } from '../../../ui/widgets/small/pictureRows';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import type { GeneralMagicWeaponInfo } from '../GeneralMagicWeaponInfo';

/**
 * The figure and the effect group are mere anchor points at x 360, half of the width of 720. The
 * group has no size, so what is played in it is placed from that point.
 */
const WeaponDisplaySkin = skin(
  'WeaponDisplaySkin',
  { width: 720, height: 600, touchEnabled: false, touchThrough: true },
  label('labName', { look: 'title', horizontalCenter: 0, y: 14, wordWrap: false }),
  powerLabel('power', { horizontalCenter: 0, y: 56 }),
  row(
    { gap: 16, align: 'center', horizontalCenter: 0, y: 114 },
    label('labStage', { look: 'heading', wordWrap: false }),
    commonStarLevelItem('stars'),
  ),
  generalShowPanel('figure', { x: 360, y: 540, width: 1, height: 1, scaleX: 1.3, scaleY: 1.3 }),
  group('middle', { x: 360, y: 400, width: 0, height: 0 }),
);

/** A general with his divine weapon, which glows in the colour of its strongest element. */
export class WeaponDisplay extends skinned(Component, WeaponDisplaySkin) {
  /**
   * The caller decides what the power covers; the star page, for example, passes the score of the
   * star attributes only.
   */
  show(weapon: GeneralMagicWeaponInfo, power: number): void {
    // Two separate tracks: XL.level becomes the stage and SX.level the number of stars.
    const { mId, XL, SX } = weapon;
    this.labName.text = `${GeneralKind.GetName(mId)}神兵`;
    this.power.text = power;
    this.labStage.text = `${XL.level}阶`;
    this.stars.level = SX.level;
    // Missing entries count as 0, but the model has to return something that can be destructured.
    const [element = 0, level = 0] = GG.MagicWeaponModel.getGeneralIdLv(mId);
    this.figure.SetUpdateGeneralId2(mId, 0, element, level);
  }

  /** Plays an effect once over the figure. */
  play(effect: string, scale = 1): void {
    UIHelper.PlayEff(this.middle, effect, scale);
  }
}

export const weaponDisplay = part(WeaponDisplay);
