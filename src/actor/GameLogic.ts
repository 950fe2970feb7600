import { BaseSystem } from '../core/registry/BaseSystem';
import { ActorModel } from './ActorModel';

/** Keeps the player's own state in step with the server. */
export class GameLogic extends BaseSystem {
  readonly actorModel = new ActorModel();
}
