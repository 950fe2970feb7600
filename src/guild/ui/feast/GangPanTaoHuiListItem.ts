/*
 * Renders one row of the feast's record: a picture, then a coloured line with the time, the player
 * and the offering. The record's peachId is the key into offerings, which supplies the picture,
 * the name and the colour.
 */
import { GameServer } from '../../../core/time/GameServer';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import type { Sproto } from '../../../net/schema';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { offerings } from './offerings';

const GangPanTaoHuiListItemSkin = skin(
  'GangPanTaoHuiListItemSkin',
  { width: 672, height: 48 },
  image('type', { x: 6, verticalCenter: 0, width: 40, height: 40 }),
  label('info', { size: 20, x: 54, verticalCenter: 0, wordWrap: false }),
);

const inColor = (text: string, color: number) => ({ text, style: { color } });

/** Who made which offering. */
export class GangPanTaoHuiListItem extends skinned(
  ItemRenderer<Sproto['guild_peach_record']>,
  GangPanTaoHuiListItemSkin,
) {
  protected override dataChanged(): void {
    // An absent name becomes empty and an absent id becomes 0. The offerings have no entry 0, so
    // such a row shows neither picture nor offering name.
    const { time, playerName = '', peachId = 0 } = this.data;
    const offering = offerings[peachId];
    this.type.source = offering?.icon ?? '';
    this.info.textFlow = [
      inColor(GameServer.PanTaoHui(time), 0x66d226),
      { text: '[' },
      inColor(`${playerName}]使用了`, 0xebc892),
      inColor(offering?.name ?? '', offering?.color ?? 0),
    ];
  }
}
