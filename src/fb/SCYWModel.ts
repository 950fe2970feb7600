import { BaseSystem } from '../core/registry/BaseSystem';

/** The sand-table drill. */
export class SCYWModel extends BaseSystem {}
