/*
 * Draws one stand, either with a player's figure, name and power or with a sign that the place is
 * free.
 */
import { Component } from '../../../engine/ui/Component';
import { group } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import type { Sproto } from '../../../net/schema';
import { generalShowPanel } from '../../../shared/general/GeneralShowPanel';
import { whole } from '../../../ui/framework/skinParts';

const line = { horizontalCenter: 0, wordWrap: false } as const;

const RankShowItemSkin = skin(
  'RankShowItemSkin',
  { width: 224, height: 330 },
  image({ source: 'ui_jjc_tai', horizontalCenter: 0, y: 200, width: 200, height: 52 }),
  group(
    'nullGp',
    whole,
    image({ source: 'ui_jjc_kongwei', horizontalCenter: 0, y: 96, width: 110, height: 134 }),
    label({ text: '虚位以待', look: 'outlined', ...line, y: 264 }),
  ),
  generalShowPanel('roleShowPanel', { x: 112, y: 228, scaleX: 0.7, scaleY: 0.7 }),
  group(
    'showGp',
    whole,
    label('playName', { look: 'heading', ...line, y: 260, maxWidth: 216 }),
    label('power', { look: 'outlined', ...line, y: 292 }),
  ),
);

/** One of the three best, on his mount. */
export class RankShowtem extends skinned(Component, RankShowItemSkin) {
  /**
   * Exactly one of the two groups is visible. The figure lies outside both, so a vacant place has
   * to clear it separately, or the former player would stay on the stand.
   */
  show(player: Sproto['warriors_peak'] | undefined): void {
    this.showGp.visible = Boolean(player);
    this.nullGp.visible = !player;
    if (!player) {
      this.roleShowPanel.CleanAvatar();
      return;
    }
    // Within this method skin is the player's field and hides the imported function of that name.
    // Only undefined brings in the defaults here, while the ?? below also turns a null skin into
    // 0.
    const { name = '', power = 0, sex = 0, skin, outtiannv, outride } = player;
    this.playName.text = name;
    this.power.text = String(power);
    this.roleShowPanel.SetUpdateAvatarId2(sex, skin ?? 0, outtiannv, 0, outride);
  }
}

export const rankShowItem = part(RankShowtem);
