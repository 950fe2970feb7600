import { GG } from '../../../../core/registry/GG';
import type { CountedData } from '../CountedData';

interface Pack {
  Id: number;
  type: number;
  rechargeid: number;
}

/** Takes a pack that was paid, or pays it. */
export function takeOrBuy(data: CountedData<unknown>, { Id, type, rechargeid }: Pack): void {
  if (!data.CheckOpen()) return;
  if (data.IsCan(type)) GG.NewActivityModel.SendReward(Id, type);
  else GG.RechargeModel.sendRecharge(rechargeid);
}
