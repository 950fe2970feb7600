import { BaseSystem } from '../core/registry/BaseSystem';

/** The money exchange. */
export class ExchangeModel extends BaseSystem {}
