import { BaseSystem } from '../core/registry/BaseSystem';

/** The course of a stage fight. */
export class RaidModel extends BaseSystem {}
