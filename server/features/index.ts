import type { Feature } from '../game/feature';
import { actor } from './actor';
import { clock } from './clock';
import { login } from './login';
import { stage } from './stage';

/** In the order in which a role's state is sent when it enters: the clock first, the stage that opens the scene last. */
export const features: readonly Feature[] = [login, clock, actor, stage];
