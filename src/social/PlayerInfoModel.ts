import { BaseSystem } from '../core/registry/BaseSystem';

/** Details of other players. */
export class PlayerInfoModel extends BaseSystem {}
