import { GG } from '../../../../core/registry/GG';
import type { NewGeneralInfo } from '../../../../general/NewGeneralInfo';
import { GeneralFormationPanel } from '../../../../general/ui/lineup/GeneralFormationPanel';
import { JianMenGuanFormationHeadItem } from './JianMenGuanFormationHeadItem';
import { JianMenGuanFormationListItem } from './JianMenGuanFormationListItem';

const half = 5;

/** The generals who take part in the expedition. They are sent with the next battle. */
export class JianMenGuanFormationPanel extends GeneralFormationPanel {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.generalList.itemRenderer = JianMenGuanFormationListItem;
    this.mainList.itemRenderer = this.subList.itemRenderer = JianMenGuanFormationHeadItem;
  }

  /** After the first battle only those who were in it can be chosen. */
  override SetGeneralList(): void {
    const { GeneralModel, JianMenGuanModel: model } = GG;
    const all = model.isSettingTeam()
      ? model.getBattleHandlers().flatMap((dbid) => GeneralModel.GetActPetInfo(dbid) ?? [])
      : undefined;
    const candidates = GeneralModel.GetGeneralListByCamp(this.camp, all);
    candidates.sort((one, other) => weightOf(one) - weightOf(other));
    this.generalList.dataProvider = candidates;
  }

  override GetMainBattleList(): readonly number[] {
    return GG.JianMenGuanModel.chooseList.slice(0, half);
  }

  override GetSubBattleList(): readonly number[] {
    return GG.JianMenGuanModel.chooseList.slice(half);
  }
}

const isChosen = ({ mPetDbid }: NewGeneralInfo): boolean => GG.JianMenGuanModel.chooseList.includes(mPetDbid);

/** The chosen come first, then the others by level, stars and camp. */
function weightOf(general: NewGeneralInfo): number {
  if (isChosen(general)) return GG.GeneralModel.GetBattleIndex(general.mPetDbid) - 1e10;
  const { mLevel, mstar } = general;
  return general.GetSortId() - 100_000 * mLevel - 1000 * mstar - 100 * (half - general.GetCamp());
}
