/*
 * Turns a tap on the map into a challenge event for the first player or activity entity under it
 * that is not the player's own. Nothing is sent unless the centred figure has data and its status
 * is Free.
 */
import { SCActivityMapPlayerStatus, ThingType } from '../../battle/constants/things';
import type { ThingViewBase } from '../../battle/things/ThingViewBase';
import { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import { MapActivityTriggerBase } from './MapActivityTriggerBase';

/** Players challenge each other, and monsters, by a tap. */
export class BGMZTrigger extends MapActivityTriggerBase {
  createMap(): void {}
  addEvents(): void {}
  exit(): void {}
  delEvents(): void {}

  clickItems(things: ThingViewBase[]): void {
    const own = this.map.ctlInfo.atr.centerAvatar?.data;
    if (!own) return;
    const tapped = things.find(({ type, data }) => {
      return (type === ThingType.PlayerActivity || type === ThingType.ActivityEntity) && !data?.isSelf;
    });
    if (!tapped?.data || own.source?.status !== SCActivityMapPlayerStatus.Free) return;
    const { handler, playerID } = tapped.data;
    // The event carries one number of two kinds: the handler for an activity entity, the player's
    // id for a player.
    const target = tapped.type === ThingType.ActivityEntity ? handler : playerID;
    GG.MessageCenter.dispatch(MessageDef.ACTIVITY_MAP_CLICK_DECISIVE_PLAYER, target);
  }
}
