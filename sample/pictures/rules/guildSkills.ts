/*
 * Gives the skills of a guild their signs, each in a colour that no other row here uses; the
 * asterisk in the keys is why they are quoted.
 */
import { colors, type Pictures, skill } from '../kinds';

const { amber, jade, river, stone, vermilion } = colors;

/** What members learn in their guild. */
export const pictures: Pictures = {
  'image/skill/guild_life*': skill('hearts', jade),
  'image/skill/guild_attack*': skill('sword-clash', vermilion),
  'image/skill/guild_defence*': skill('shield', stone),
  'image/skill/guild_breath*': skill('meditation', river),
  'image/skill/guild_power*': skill('biceps', amber),
};
