import { GG } from '../../core/registry/GG';
import { FuLiType } from '../../recharge/constants/FuLiType';
import type { PageName } from '../../ui/framework/windows';

/** The pages by `FuLiType`, whose numbers do not follow the order of the tabs. */
const pages: Readonly<Partial<Record<FuLiType, PageName>>> = {
  [FuLiType.SignBoard]: 'MonthSignPanel',
  [FuLiType.MonthSign]: 'MonthSignPanel',
  [FuLiType.LifelongCard]: 'LifetimeCardPanel',
  [FuLiType.MonthlyCard]: 'FuliNewMonthlyCardPanel',
  [FuLiType.ActivationCode]: 'FuliActivationCodePanel',
};

/** Opens the welfare window on the page that is meant. */
export function openWelfare(type: FuLiType): void {
  GG.ViewManager.openUI('FuliWin', pages[type]);
}
