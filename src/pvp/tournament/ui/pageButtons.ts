/*
 * Builds the bottom row of buttons for the tournament's pages and binds their clicks, so that a
 * page needs only to place a row and call bindPageButtons when it opens.
 */
import { GG } from '../../../core/registry/GG';
import { row } from '../../../engine/ui/Group';
import { ShopType } from '../../../shop/constants/shopTypes';
import type { BaseView } from '../../../ui/framework/BaseView';
import { classNamed } from '../../../ui/framework/windowClasses';
import type { WindowName } from '../../../ui/framework/windows';
import { type EntryButton, entryButton } from '../../../ui/widgets/small/dottedButtons';

const place = { horizontalCenter: 0, y: 858, gap: 48 } as const;
/**
 * Part of both rows, with or without the button for records before them.
 */
const ways = [
  entryButton('shopBut', { icon: 'ui_jjc_shangdian', label: '巅峰商店' }),
  entryButton('rankBut', { icon: 'ui_jjc_paihang', label: '奖励预览' }),
] as const;

/** The last row of the tournament's pages. */
export const pageButtons = (label: string) =>
  row(place, entryButton('MyGuess', { icon: 'ui_jjc_jilu', label }), ...ways);
export const shopAndRewards = row(place, ...ways);

interface Buttons {
  MyGuess?: EntryButton;
  shopBut: EntryButton;
  rankBut: EntryButton;
}

/**
 * The button for records is bound only if the page has it and names a window; a page that uses
 * shopAndRewards can leave out both.
 */
export function bindPageButtons(page: BaseView & Buttons, records?: WindowName): void {
  if (page.MyGuess && records) page.AddClick(page.MyGuess, () => GG.ViewManager.open(records));
  page.AddClick(page.shopBut, () => classNamed('ShopLayer').open([ShopType.EN_SHOP_DFRANK]));
  page.AddClick(page.rankBut, () => GG.ViewManager.open('vlwsRewardPreView'));
}
