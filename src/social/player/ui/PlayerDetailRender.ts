import { GG } from '../../../core/registry/GG';
import type { Sproto } from '../../../net/schema';
import { ComHeroHeadIconNotName } from '../../../ui/widgets/heads/ComHeroHeadIcon';

const emptyPlace = 'ui_wjlb_txksuozhu';

/** A place of another player's formation, with his general or empty. */
export class PlayerDetailRender extends ComHeroHeadIconNotName {
  protected override dataChanged(): void {
    const { dbid, cfgid = 0, star = 0, level = 0 }: Sproto['outpet_simple_data'] = this.data ?? {};
    this.touchEnabled = this.touchChildren = Boolean(dbid);
    if (!dbid) {
      this.IsShowHeroInfo(false);
      this.SetItemBg(emptyPlace);
      return;
    }
    this.ShowKind(cfgid, star, level);
    const camp = GG.Config.petBiographyConfig?.[cfgid]?.atttype;
    this.imgCamp.source = GG.GeneralModel.GetGeneralCampSource(camp, cfgid);
  }
}
