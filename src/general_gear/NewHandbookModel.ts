import { BaseSystem } from '../core/registry/BaseSystem';

/** The handbook of cards. */
export class NewHandbookModel extends BaseSystem {}
