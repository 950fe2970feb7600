import { GG } from '../../../core/registry/GG';
import { part } from '../../../engine/ui/skin';
import { NewDeitySoulItem } from '../../../items/deity/ui/NewDeitySoulItem';

const water = 'eff_ui_shuiwen01';

/** With one digit after the point. Whatever a pool holds is enough if it can hold nothing. */
export const percentOfPool = (exp: number, most: number): number =>
  most ? Math.floor((1000 * exp) / most) / 10 : exp && 100;

/** The pool of experience as a ball that fills. One that can hold nothing is full. */
export class ZhuanZhiExpBallItem extends NewDeitySoulItem {
  showPool(): void {
    const { curExpBallValue } = GG.ZhuanZhiModel;
    const most = GG.ZhuanZhiModel.GetJobMaxExp();
    this.fill(water, most ? Math.min(100, percentOfPool(curExpBallValue, most)) : 100);
  }
}

export const zhuanZhiExpBallItem = part(ZhuanZhiExpBallItem);
