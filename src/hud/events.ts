import type { MessageDef } from '../core/events/MessageDef';

declare module '../core/events/EventArgs' {
  interface EventArgs {
    [MessageDef.SPECIAL_AD_SHOW]: [id: number, seconds: number];
    [MessageDef.MAIN_MAP_PLAYER_CLICK]: [player: { id: number }];
    [MessageDef.NEW_MAIN_CITY_SCROLLER]: [hasLeft: boolean, hasRight: boolean];
  }
}
