import type { Feature } from '../../game/feature';
import { guildActivity } from './activity';
import { bonfire } from './bonfire';
import { guildChiefs } from './chiefs';
import { donating } from './donations';
import { feast } from './feast';
import { joining } from './joining';
import { leading } from './leading';
import { guildLife } from './life';
import { guildMap } from './map';
import { readyGuild } from './ready';
import { grainRobbing } from './robbing';
import { learning } from './skills';
import { talk } from './talk';

/** Guilds: each of their features has a file here. What they share lies in `state.ts`, `members.ts` and `funds.ts`. */
export const guilds: readonly Feature[] = [
  joining,
  leading,
  talk,
  donating,
  learning,
  guildActivity,
  feast,
  bonfire,
  guildMap,
  guildChiefs,
  grainRobbing,
  guildLife,
  readyGuild,
];
