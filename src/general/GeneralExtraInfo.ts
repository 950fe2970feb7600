import { BaseSystem } from '../core/registry/BaseSystem';
import type { GeneralModel } from './GeneralModel';

/** What generals gain apart from their own levels. */
export class GeneralExtraInfo extends BaseSystem {
  constructor(protected readonly generals: GeneralModel) {
    super();
  }
}
