import { GG } from '../core/registry/GG';
import { placeLocks } from '../shared/formation/openPlaces';
import type { NewGeneralInfo } from './NewGeneralInfo';

const half = 5;

/** Whether his kind has no place in the formation yet; each kind can have only one. */
export function isLeftOut({ mPetId }: NewGeneralInfo): boolean {
  const { GeneralModel: model } = GG;
  return !model.HasSamePetIdBattle(mPetId) && !model.HasSamePetIdSubBattle(mPetId);
}

/** The player taps a general who is to take the first place that is free, in the battle line if possible. */
export function placeGeneral(general: NewGeneralInfo): void {
  const { mPetDbid } = general;
  const { GeneralModel: model, UserTips } = GG;
  if (model.GetBattlePos(mPetDbid) >= 0) return;
  const [main, assistant] = [model.GetCanBattlePos(), model.GetCanSubBattlePos()];
  if (main < 0 && assistant < 0) UserTips.InfoTip('上阵人数已满');
  else if (!isLeftOut(general)) UserTips.InfoTip('不能上阵相同武将！');
  else if (main >= 0) model.SendBattle(mPetDbid, main);
  else model.SendUpAssistBattle(mPetDbid, assistant);
}

/** The player taps a place from 0 to 9: whoever stands there leaves it. */
export function clearPlace(position: number): void {
  const { GeneralModel: model, UserTips } = GG;
  const isAssistant = position >= half;
  const index = position % half;
  const dbid = model.GetDbidByPos(position);
  if (placeLocks(isAssistant)[index]) UserTips.InfoTip('未开启');
  else if (!dbid) UserTips.InfoTip('点击下方武将上阵');
  else if (isAssistant) model.SendUpAssistBattle(0, index);
  else model.SendBattle(dbid, -1);
}
