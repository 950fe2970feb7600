import { GeneralConst } from './constants/GeneralConst';

/** Pictures by camp; that of all camps is the picture of the tab itself. */
const pictures = ['', 'shuguo', 'wuguo', 'weiguo', 'qunxiong', 'shenguo'];

/** A tab that lists the generals of a camp, 0 being all. */
export class GeneralCampInfo {
  constructor(readonly mCamp: number) {}

  GetBtnIcon(isGrey: boolean): string {
    const picture = pictures[this.mCamp];
    return picture ? `ui_wj_gja_${picture}${isGrey ? '02' : ''}` : '';
  }

  GetName(): string {
    return GeneralConst.COUNTRY_NAME[this.mCamp] ?? '';
  }
}
