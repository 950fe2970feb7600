import { BaseSystem } from '../core/registry/BaseSystem';

/** Souls of the generals. */
export class GeneralSoulModel extends BaseSystem {}
