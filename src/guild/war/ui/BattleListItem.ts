/*
 * Draws one pairing of the war as a row, with offguild on the left, defguild on the right and
 * their ranks at the outer edges. A row without data keeps only its background.
 */
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { whole } from '../../../ui/framework/skinParts';
import type { WarGuild, WarPair } from '../GuildWarModel';
import { fromServer } from './warTexts';

export const width = 600;
const line = { verticalCenter: 0, wordWrap: false } as const;
/**
 * The left name ends at 60 + 196 = 256 at most, which leaves 44 up to the row's middle at 300 for
 * half of the VS and a gap.
 */
const name = { ...line, maxWidth: 196 };
const rank = { ...line, look: 'heading', size: 22 } as const;

const BattleListItemSkin = skin(
  'BattleListItemSkin',
  { width, height: 64 },
  image('background', { source: pictures.row, ...whole }),
  label('rank1', { ...rank, x: 16 }),
  label('guild1', { ...name, x: 60 }),
  label('versus', { text: 'VS', look: 'outlined', horizontalCenter: 0, ...line }),
  label('guild2', { ...name, right: 60 }),
  label('rank2', { ...rank, right: 16 }),
);

const nameOf = (guild: WarGuild | undefined): string => (guild ? fromServer(guild.serverid, guild.name) : '');

/** Two guilds that fight each other. */
export class BattleListItem extends skinned(ItemRenderer<WarPair | undefined>, BattleListItemSkin) {
  protected override dataChanged(): void {
    const { offguild, defguild } = this.data ?? {};
    // Depends on the pair and not on its guilds: a pair that lacks one guild still shows VS beside
    // an empty name.
    this.versus.visible = this.data !== undefined;
    this.guild1.text = nameOf(offguild);
    this.rank1.text = offguild?.rank;
    this.guild2.text = nameOf(defguild);
    this.rank2.text = defguild?.rank;
  }
}

export const battleListItem = part(BattleListItem);
