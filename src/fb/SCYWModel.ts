import { BaseSystem } from '../core/registry/BaseSystem';

/** The sand-table drill. */
export class SCYWModel extends BaseSystem {
  /** As the server last told it. */
  shaChangData: { data?: { fubenNo?: number }[] } | undefined;
}
