import type { MessageDef } from '../core/events/MessageDef';
import type { Sproto } from '../net/schema';
import type { ItemData } from '../shared/items/ItemData';

declare module '../core/events/EventArgs' {
  interface EventArgs {
    [MessageDef.HERO_EQUIP_PLAUEFF]: [slot: number];
    [MessageDef.HERO_EQUIP_UPDATE]: [update: Sproto['sc_station_equip_update_request']];
    [MessageDef.HERO_BEREBORN_CHOOSE]: [piece: ItemData];
  }
}
