import type { MessageDef } from '../core/events/MessageDef';
import type { Sproto } from '../net/schema';
import type { ThingViewBase } from './things/ThingViewBase';

declare module '../core/events/EventArgs' {
  interface EventArgs {
    [MessageDef.PLAY_OVER]: [resource: string];
    [MessageDef.PLAY_EVENT]: [number: number];
    [MessageDef.CITY_BOX_CLICK]: [box: number];
    [MessageDef.CITY_BOX_BAR_START]: [box: number];
    [MessageDef.CITY_BOX_SUCCECE]: [rewards: Sproto['reward_data'][]];
    [MessageDef.MAIN_MAP_NPC_CLICK]: [id: number];
    [MessageDef.CITY_CLICK_ITEMS]: [things: readonly ThingViewBase[]];
    [MessageDef.MAIN_CITY_INFO]: [line: number];
    [MessageDef.ACTIVITY_MAP_CLICK_DECISIVE_PLAYER]: [target: number];
  }
}
