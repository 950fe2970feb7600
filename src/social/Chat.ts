import { BaseSystem } from '../core/registry/BaseSystem';

/** The chat channels. */
export class Chat extends BaseSystem {}
