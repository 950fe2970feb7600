import { BaseSystem } from '../registry/BaseSystem';

/** Functions that open on coming days, and the rewards for it. */
export class FuncOpenModel extends BaseSystem {}
