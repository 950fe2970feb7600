import { skin, skinned } from '../../../engine/ui/skin';
import { commonWindowBg } from '../../../ui/framework/CommonWindowBg';
import { FullView } from '../../../ui/framework/FullView';
import { tabsOf } from '../../../ui/framework/TabViewData';
import { GeneralEquipResolvePanel, GodEquipResolvePanel, RoleChengResolvePanel } from './resolvePages';

const jiangStarSkin = skin('jiangStarSkin', {}, commonWindowBg('commonWindowBg'));

/** Decomposes equipment piece by piece. */
export class ResolveMain extends skinned(FullView, jiangStarSkin) {
  static GET_TAB_DATAS = () => tabsOf(RoleChengResolvePanel, GeneralEquipResolvePanel, GodEquipResolvePanel);
}
