import { BaseSystem } from '../../core/registry/BaseSystem';

/** The auction house. */
export class AuctionModel extends BaseSystem {}
