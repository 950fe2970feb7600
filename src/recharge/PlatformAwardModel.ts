import { BaseSystem } from '../core/registry/BaseSystem';

/** Rewards for what the player does on the platform. */
export class PlatformAwardModel extends BaseSystem {}
