import { BaseSystem } from '../core/registry/BaseSystem';

/** Invited friends. */
export class InviteFriendModel extends BaseSystem {}
