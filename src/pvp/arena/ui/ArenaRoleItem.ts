/*
 * Draws one opponent slot of the arena: a stand with a figure, a place badge and a block of name,
 * power and place. One update call sets the whole slot, either from an opponent or as an empty
 * stand. The place is kept aside so that the owner of the slot can ask for it later.
 */
import { RoleShowType } from '../../../battle/constants/things';
import { CommonUtils } from '../../../core/helpers/CommonUtils';
import { Component } from '../../../engine/ui/Component';
import { column, group } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import type { Sproto } from '../../../net/schema';
import { generalShowPanel } from '../../../shared/general/GeneralShowPanel';
import { Color } from '../../../ui/widgets/Color';

/** Older servers tell the looks one by one. */
type Opponent = Sproto['arena_target_data'] & { skin?: number; outride?: number; outtiannv?: number };

const line = { look: 'outlined', size: 20, wordWrap: false } as const;

const ArenaRoleItemSkin = skin(
  'ArenaRoleItemSkin',
  { width: 224, height: 244 },
  image({ source: 'ui_jjc_tai', horizontalCenter: 0, y: 126, width: 190, height: 50, touchEnabled: true }),
  image('imgEmpty', { source: 'ui_jjc_kongwei', horizontalCenter: 0, y: 44, width: 90, height: 110 }),
  generalShowPanel('figure', { x: 112, y: 152, scaleX: 0.48, scaleY: 0.48 }),
  image('imgPlace', { x: 4, y: 4, width: 58, height: 58 }),
  group(
    'gpInfo',
    { left: 0, right: 0, top: 0, bottom: 0 },
    image('imgKill', { source: 'ui_jjc_jibai', right: 8, y: 10, width: 70, height: 40 }),
    column(
      { left: 0, right: 0, top: 172, gap: 2, align: 'center' },
      label('lbName', { ...line, look: 'heading', maxWidth: 216 }),
      label('lbPower', line),
      label('lbPlace', line),
    ),
  ),
);

/** The first three places have a badge. */
const podium = 3;

/** Somebody who holds a place in the arena. */
export class ArenaRoleItem extends skinned(Component, ArenaRoleItemSkin) {
  private _rank = 0;

  /** His place, 0 while nobody stands there. */
  getRank(): number {
    return this._rank;
  }

  updateData(target: Opponent | undefined, index: number): void {
    const { rank = 0, name = '', power = 0, iskill = false } = target ?? {};
    // A missing target resets this to 0, so a reused slot doesn't keep the place of whoever stood
    // there before.
    this._rank = rank;
    this.imgEmpty.visible = !target;
    this.gpInfo.visible = Boolean(target);
    // Both the slot and the place must be among the first three: rank 2 at index 0 shows
    // ui_jjc_pmbq02, while rank 2 at index 4 shows no badge.
    this.imgPlace.source = index < podium && rank > 0 && rank <= podium ? `ui_jjc_pmbq0${rank}` : '';
    if (!target) {
      // The figure lies outside gpInfo, so hiding that group doesn't remove it. The labels and
      // imgKill are inside and can keep their old values.
      this.figure.CleanAvatar();
      return;
    }
    this.imgKill.visible = iskill;
    this.lbName.text = name;
    this.lbPower.text = `战力：${CommonUtils.overLengthTwo(power)}`;
    this.lbPlace.textFlow = [
      { text: '第' },
      { text: String(rank), style: { color: Color.GreenColor } },
      { text: '名' },
    ];
    // Without a sex the parity of the place decides, so the same place gives the same figure: 7
    // gives 1, 4 gives 0.
    const { shows = [], sex = rank % 2, skin, outride, outtiannv } = target;
    const ride = shows[RoleShowType.Ride] ?? outride;
    const weapon = shows[RoleShowType.God] ?? outtiannv;
    // Entries in shows win over the single fields, and the fashion falls back to 0 when neither is
    // there.
    this.figure.SetUpdateAvatarId2(sex, shows[RoleShowType.Fashion] ?? skin ?? 0, weapon, 0, ride);
  }
}

export const arenaRoleItem = part(ArenaRoleItem);
