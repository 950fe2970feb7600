import { BaseSystem } from '../core/registry/BaseSystem';

/** Errands for generals. */
export class DispatchModel extends BaseSystem {}
