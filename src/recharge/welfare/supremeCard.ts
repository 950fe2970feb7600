import { ask } from '../../core/registry/dialogs';
import { GG } from '../../core/registry/GG';
import { openWelfare } from '../../shared/trade/openWelfare';
import { FuLiType } from '../constants/FuLiType';

/** Whether the greater monthly card runs. Some things are only for those who have it. */
export const hasSupremeCard = (): boolean => (GG.FuliModel.FuliData?.superMonth ?? 0) > 0;

/** Offers the way to it. */
export const askForSupremeCard = (text = '请先激活至尊月卡'): void =>
  ask({ text, onConfirm: () => openWelfare(FuLiType.MonthlyCard), canRefuse: true });
