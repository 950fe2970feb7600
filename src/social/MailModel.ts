import { BaseSystem } from '../core/registry/BaseSystem';

/** The mailbox. */
export class MailModel extends BaseSystem {}
