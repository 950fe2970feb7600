import { BaseSystem } from '../core/registry/BaseSystem';

/** The record of famous generals. */
export class MingjiangluModel extends BaseSystem {}
