import type { Feature } from '../game/feature';
import { actor } from './actor';
import { arena } from './arena';
import { items } from './bag';
import { clock } from './clock';
import { generals } from './generals';
import { login } from './login';
import { notices } from './notices';
import { raid } from './raid';
import { shop } from './shop';
import { stage } from './stage';
import { team } from './team';

/** In the order in which a role's state is sent when it enters: the clock first, the stage that opens the scene last. */
export const features: readonly Feature[] = [
  login,
  clock,
  actor,
  items,
  generals,
  shop,
  notices,
  raid,
  team,
  arena,
  stage,
];
