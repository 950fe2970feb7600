/*
 * Draws the plate of one guild with its name, its stars and a badge for the winner. LMWarOpen
 * places two of them and calls show on both whenever it redraws the war.
 */
import { Component } from '../../../engine/ui/Component';
import { row } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { panel } from '../../../ui/widgets/small/panel';
import type { WarGuild } from '../GuildWarModel';

const line = { wordWrap: false } as const;

const LMInfoItemSkin = skin(
  'LMInfoItemSkin',
  { width: 264, height: 96, touchEnabled: false },
  panel(
    { width: 264, height: 96 },
    label('guildName', { look: 'heading', size: 22, horizontalCenter: 0, y: 14, maxWidth: 244, ...line }),
    row(
      { horizontalCenter: 0, y: 48, gap: 6, align: 'center' },
      image({ source: 'ui_lmz_xing', width: 32, height: 32 }),
      label('starCount', { look: 'outlined', ...line }),
    ),
    image('winImg', { source: 'ui_lmz_sheng', width: 64, height: 64, right: -6, top: -10, visible: false }),
  ),
);

/** One of the two guilds: its name, the stars it has won, and in the end whether it has won the war. */
export class LMWarInofItem extends skinned(Component, LMInfoItemSkin) {
  /**
   * A guild that isn't known yet may be passed as undefined; it then counts as an empty object
   * with 0 stars and no victory.
   */
  show({ name, winstar = 0, iswin = false }: WarGuild = {}, isOver: boolean): void {
    this.guildName.text = name;
    this.starCount.text = winstar;
    // Both are needed: a guild marked as winner gets no badge while isOver is still false.
    this.winImg.visible = isOver && iswin;
  }
}

export const lmWarInofItem = part(LMWarInofItem);
