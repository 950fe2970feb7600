import { GG } from '../../core/registry/GG';

/** What something sold costs, as a button says it. */
export const priceText = (payId: number): string => `${GG.Config.PayItemsConfig?.[payId]?.cash ?? 0}元`;
