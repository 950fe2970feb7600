import { BaseSystem } from '../core/registry/BaseSystem';

/** The battle of the red cliff. */
export class RedCliffModel extends BaseSystem {}
