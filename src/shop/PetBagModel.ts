import { BaseSystem } from '../core/registry/BaseSystem';

/** Packs of gifts for generals. */
export class PetBagModel extends BaseSystem {}
