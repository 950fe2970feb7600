import { BaseSystem } from '../core/registry/BaseSystem';

/** Gifts for the days since the server opened. */
export class OpenDayGifModel extends BaseSystem {}
