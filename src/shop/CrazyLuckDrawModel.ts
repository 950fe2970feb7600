import { BaseSystem } from '../core/registry/BaseSystem';

/** The event of ten draws. */
export class CrazyLuckDrawModel extends BaseSystem {}
