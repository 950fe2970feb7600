import { GG } from '../core/registry/GG';

/** A general that the player owns. */
export class NewGeneralInfo {
  /** Its own id, by which formations name it. */
  mPetDbid = 0;
  /** Its kind: a row of `petBiographyConfig`. */
  mPetId = 0;
  mName = '';
  mLevel = 0;
  mstar = 0;
  /** Nothing is to use it up. */
  mLock = false;

  GetCampType(): number | undefined {
    return GG.Config.petBiographyConfig[this.mPetId]?.atttype;
  }

  GetQuality(): number {
    return GG.Config.petBiographyConfig[this.mPetId]?.quality ?? 1;
  }

  /** The mark of its place in the formation, if it has one. */
  GetPosIcon(): string {
    const { mBattleList, mSZAssistBattleList } = GG.GeneralModel;
    if (mSZAssistBattleList.includes(this.mPetDbid)) return 'ui_wjlb_txkyuan';
    return mBattleList.includes(this.mPetDbid) ? 'ui_wjlb_txkzhan' : '';
  }
}
