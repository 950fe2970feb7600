import { BaseSystem } from '../core/registry/BaseSystem';

/** The gold tree. */
export class goldSystemModel extends BaseSystem {}
