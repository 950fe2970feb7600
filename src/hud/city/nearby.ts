import { ThingType } from '../../battle/constants/things';
import type { ThingViewBase } from '../../battle/things/ThingViewBase';
import { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import { GameScene } from '../../scene/map/GameScene';

/** Somebody or something near the player, in a list. */
export interface NearbyTarget {
  data: ThingViewBase;
  type: ThingType;
  name: string;
  sex?: number;
  /** Its number in the city. */
  handler: number;
}

/** The boxes and the other players among the things, at most so many. */
export function GetListData(things: readonly ThingViewBase[], limit = -1): NearbyTarget[] {
  const targets = things.flatMap((thing): NearbyTarget[] => {
    const { type, data } = thing;
    if (!data) return [];
    const target = { data: thing, type, handler: data.handler };
    if (type === ThingType.BoxCity) return [{ ...target, name: '宝箱' }];
    if (type !== ThingType.PlayerCity || data.isSelf) return [];
    const { name = '', sex = 0 } = data.source?.shows ?? {};
    return [{ ...target, name, sex }];
  });
  return limit > 0 ? targets.slice(0, limit) : targets;
}

/** Goes to a box, or asks to see somebody; both may have left meanwhile. */
export function OnClickItem({ type, data, handler }: NearbyTarget): void {
  const { cityView } = GameScene.GetMap();
  const known = GG.CityModel.findDataByID(handler);
  const isThere = known !== undefined && !known.isLeave;
  if (type === ThingType.Npc) cityView.moveRoadsOverToNPC(Number(data.data?.source?.npcid), true);
  else if (type === ThingType.BoxCity) {
    if (isThere) cityView.updateBoxAutoPick(data);
    else GG.UserTips.ErrorTip('无法采集');
  } else if (isThere) GG.MessageCenter.dispatch(MessageDef.MAIN_MAP_PLAYER_CLICK, { id: handler });
  else GG.UserTips.ErrorTip('此人已离开场景');
}

/** The player has tapped these things of the city. Where several stand together he chooses. */
export function tapNearby(things: readonly ThingViewBase[]): void {
  const targets = GetListData(things);
  const npc = things.find(({ type }) => type === ThingType.Npc);
  if (targets.length > 1) GG.ViewManager.open('SceneListPanel', things, targets);
  else if (targets[0]) OnClickItem(targets[0]);
  else if (npc) OnClickItem({ data: npc, type: npc.type, name: '', handler: npc.data?.handler ?? 0 });
}
