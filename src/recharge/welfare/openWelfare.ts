import { GG } from '../../core/registry/GG';
import type { PageName } from '../../ui/framework/windows';
import { FuLiType } from '../constants/FuLiType';

/** The numbers are older than the order of the window's pages. */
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
