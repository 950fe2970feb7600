import { GuildCommonSkillConfig } from '../../../sample/tables/guild';
import type { Attribute } from '../../../src/core/attr/AttributeData';
import { slice } from '../../game/Player';
import type { Actor } from '../../game/World';

/** Levels by position. They stay with the player, whichever guild he belongs to. */
export const guildSkills = slice('guildSkills', () => [0, 0, 0, 0, 0]);

export const attributesOfGuildSkills = (actor: Actor): Attribute[] =>
  guildSkills({ actor }).flatMap((level, posId) => GuildCommonSkillConfig[level]?.[posId]?.attrpower ?? []);
