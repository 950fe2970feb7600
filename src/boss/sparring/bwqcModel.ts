import { BaseSystem } from '../../core/registry/BaseSystem';

/** Sparring against other players. */
export class bwqcModel extends BaseSystem {}
