import { BaseSystem } from '../core/registry/BaseSystem';

/** Activities that the server sets up. */
export class NewActivityModel extends BaseSystem {}
