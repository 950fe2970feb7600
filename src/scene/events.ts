import type { ThingViewBase } from '../battle/things/ThingViewBase';
import type { MessageDef } from '../core/events/MessageDef';

declare module '../core/events/EventArgs' {
  interface EventArgs {
    [MessageDef.PLAY_OVER]: [resource: string];
    [MessageDef.PLAY_EVENT]: [number: number];
    [MessageDef.CITY_BOX_CLICK]: [box: number];
    [MessageDef.MAIN_MAP_NPC_CLICK]: [id: number];
    [MessageDef.CITY_CLICK_ITEMS]: [things: readonly ThingViewBase[]];
    [MessageDef.ACTIVITY_MAP_CLICK_DECISIVE_PLAYER]: [target: number];
  }
}
