import { BaseSystem } from '../core/registry/BaseSystem';

/** Posters that advertise offers. */
export class adModel extends BaseSystem {}
