import { showHead } from '../../../shared/general/showHead';
import { ComHeroHeadIconNotName } from '../../../ui/widgets/heads/ComHeroHeadIcon';
import type { NewGeneralInfo } from '../../NewGeneralInfo';

/** The head of a general in a list, without his name. */
export class GeneralHeadNotNameItem extends ComHeroHeadIconNotName {
  protected override dataChanged(): void {
    const general = this.data as NewGeneralInfo | undefined;
    if (general) showHead(this, general);
  }
}
