import { GG } from '../../core/registry/GG';
import type { NewGeneralInfo } from '../../general/NewGeneralInfo';
import type { HeroHead } from '../../ui/widgets/heads/HeroHead';

/** Shows a general as he is; the mark of his camp tells of a magic crystal, too. */
export function showHead(head: HeroHead, general: NewGeneralInfo): void {
  const { mPetId, mstar, mLevel } = general;
  head.ShowKind(mPetId, mstar, mLevel, general);
  head.imgCamp.source = GG.GeneralModel.GetGeneralCampSource(general.GetCampType(), mPetId);
}
