import type { Attribute } from '../core/attr/AttributeData';
import { GG } from '../core/registry/GG';
import type { WeaponLook } from './GeneralModel';
import type { NewGeneralInfo } from './NewGeneralInfo';

/** What is known of a general whom somebody shares in the chat. */
export interface SharedGeneral {
  info: NewGeneralInfo;
  attrs: readonly Attribute[];
  godInfo: WeaponLook;
  power: number;
}

/** Row of the chat text that shares a general, and the number of its link. */
const [generalLine, generalLink] = [1, 1];

/** Shows one of the player's generals to everybody. */
export function shareGeneral(info: NewGeneralInfo): void {
  const shared: SharedGeneral = {
    info,
    attrs: info.GetBasicsAttrs(),
    godInfo: GG.GeneralModel.GetGSInfoData(info.mPetDbid),
    power: info.GetMainInfoPower(),
  };
  GG.Chat.chatShareInfo(generalLine, [{ type: generalLink, value: info.mPetId, strvalue: JSON.stringify(shared) }]);
}
