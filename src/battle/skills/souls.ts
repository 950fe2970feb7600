import { type ConfigTables, rowsOf } from '../../config/tables';
import { GG } from '../../core/registry/GG';

/** What someone turns into who uses the skill of a soul. */
export interface SoulAvatar {
  actionId: number;
  scaleRate: number;
}

let source: ConfigTables['jianghunStarConfig'] | undefined;
let avatars = new Map<number, SoulAvatar>();

function collectAvatars(): Map<number, SoulAvatar> {
  const found = new Map<number, SoulAvatar>();
  const { jianghunListConfig, jianghunStarConfig } = GG.Config;
  for (const { id, skill } of rowsOf(jianghunStarConfig).flatMap((stars) => rowsOf(stars))) {
    const soul = jianghunListConfig[id];
    if (skill && soul) found.set(skill, { actionId: soul.actionid, scaleRate: soul.scale });
  }
  return found;
}

/** Nothing for a skill that no soul gives. It is asked for every skill of every fighter, so it reads the table once. */
export function findSoul(skillId: number): SoulAvatar | undefined {
  const { jianghunStarConfig } = GG.Config;
  if (source !== jianghunStarConfig) {
    source = jianghunStarConfig;
    avatars = collectAvatars();
  }
  return avatars.get(skillId);
}
