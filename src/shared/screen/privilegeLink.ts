import { LocationProperty } from '../../core/host/LocationProperty';
import { GG } from '../../core/registry/GG';
import type { Label } from '../../engine/ui/Label';
import { label } from '../../engine/ui/parts';
import { UIHelper } from '../../ui/widgets/UIHelper';

/** Where privileges are sold. */
export const openPrivileges = (): unknown => GG.ViewManager.openUI('ZhuzaiMainWin', 'VipSpecGiftPanel');

/** High enough for a thumb. */
export const privilegeLink = <const Id extends string>(id: Id) => label(id, { height: 48, verticalAlign: 'middle' });

/** Offers the privilege to those who lack it, where something may be sold. */
export function showPrivilegeLink(link: Label, isPrivileged: boolean): void {
  const isOffered = !isPrivileged && !LocationProperty.UnRecharge();
  UIHelper.SetVisible(link, isOffered);
  if (isOffered) UIHelper.SetLinkStyleLabel(link, '前往激活');
}
