import { BaseSystem } from '../core/registry/BaseSystem';

/** The pass of Jianmen. */
export class JianMenGuanModel extends BaseSystem {}
