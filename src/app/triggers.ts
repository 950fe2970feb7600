/*
 * Ties fight types to the trigger classes that hold their map rules. createModules calls this
 * before it initialises the registry.
 */
import { FightType } from '../battle/constants/FightType';
import { WorldBossTrigger } from '../boss/world/WorldBossTrigger';
import { GuildBossTrigger } from '../guild/GuildBossTrigger';
import { GangMapTrigger } from '../guild/map/GangMapTrigger';
import { NmrqMapTrigger } from '../pvp/invasion/map/NmrqMapTrigger';
import { BGMZTrigger } from '../scene/map/BGMZTrigger';
import { registerTrigger } from '../scene/map/MapActivityTriggerBase';

/** The rules of each kind of activity map. */
export function registerTriggers(): void {
  registerTrigger(FightType.Gang, GangMapTrigger);
  registerTrigger(FightType.GuildBoss, GuildBossTrigger);
  registerTrigger(FightType.WorldBoss, WorldBossTrigger);
  // The next two types share one class, so a change to BGMZTrigger affects both kinds of map.
  registerTrigger(FightType.BGMZ, BGMZTrigger);
  registerTrigger(FightType.BGMZBoss, BGMZTrigger);
  registerTrigger(FightType.Nmrq, NmrqMapTrigger);
}
