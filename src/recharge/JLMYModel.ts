import { BaseSystem } from '../core/registry/BaseSystem';

/** The daily reward plan. */
export class JLMYModel extends BaseSystem {}
