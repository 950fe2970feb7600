import { BaseSystem } from '../core/registry/BaseSystem';

/** Skins of the player's figure. */
export class roleSkinModel extends BaseSystem {}
