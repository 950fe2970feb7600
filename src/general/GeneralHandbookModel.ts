import { BaseSystem } from '../core/registry/BaseSystem';
import type { GeneralModel } from './GeneralModel';

/** The handbook of generals. */
export class GeneralHandbookModel extends BaseSystem {
  constructor(protected readonly generals: GeneralModel) {
    super();
  }
}
