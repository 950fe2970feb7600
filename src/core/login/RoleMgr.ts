import { BaseSystem } from '../registry/BaseSystem';

/** Signs the account in and enters the game with its role. */
export class RoleMgr extends BaseSystem {}
