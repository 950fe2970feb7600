import { BaseSystem } from '../core/registry/BaseSystem';

/** Gems of the generals. */
export class GeneralGemModel extends BaseSystem {}
