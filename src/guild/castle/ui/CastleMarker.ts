/*
 * Draws one castle of the battle map and keeps its state current. The constructor takes pictures
 * and place from the tables, which stay as they are; update reads the changing part from
 * GangModel, and lmzbMapPanel calls it for its castles.
 */
import { GG } from '../../../core/registry/GG';
import { Component } from '../../../engine/ui/Component';
import { image } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { percentOf } from '../challenges';
import { castleBar } from './CastleBar';

const CastleMarkerSkin = skin(
  'CastleMarkerSkin',
  { width: 130, height: 130, touchChildren: false },
  image('city', { width: 130, height: 107 }),
  image('imgName', { x: 120, width: 40, height: 96 }),
  castleBar('bar', { y: 100, width: 130, height: 26 }),
  image('imgWar', { source: 'ui_lmzb_zhanzheng', x: 40, y: -40, width: 50, height: 50 }),
);

/** A castle on the map of the castle battle. */
export class CastleMarker extends skinned(Component, CastleMarkerSkin) {
  constructor(readonly id: number) {
    super();
    const { city = '', cityname = '', bossX = 0, bossY = 0 } = GG.Config.LeagueCityConfig?.[id] ?? {};
    this.city.source = city;
    this.imgName.source = cityname;
    this.imgWar.visible = false;
    Object.assign(this, { x: bossX, y: bossY });
  }

  /** Where attacks lead to, on the map. */
  get target(): { x: number; y: number } {
    // The middle of the city picture, which is 130 by 107: a marker at 200, 300 gives 265, 355.
    return { x: this.x + 65, y: this.y + 55 };
  }

  update(): void {
    const castle = GG.GangModel.getCastleinfo(this.id);
    if (!castle) return;
    const life = percentOf(castle.hpperc);
    this.bar.value = life;
    UIHelper.SetGrayFilter(this.city, (castle.guildid ?? 0) > 0);
    // Swords show only for a damaged castle that still stands: 5000 becomes 50 and shows them,
    // while 0 and 10000 hide them.
    this.imgWar.visible = life > 0 && life < 100;
  }
}
