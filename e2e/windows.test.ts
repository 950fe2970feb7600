/*
 * Opens windows over the running game and follows what they do to the screen and the bag. One test
 * goes into the role's window and out again, recognising each page by a control that it waits for.
 * The other buys goods through a window, then sends a request that the server turns down and reads
 * the message shown to the player.
 */
import { expect, it } from 'vitest';
import type { ShopGoodsWarn } from '../src/ui/tips/ShopGoodsWarn';
import type { TipsItem } from '../src/ui/tips/TipsItem';
import type { TipsView } from '../src/ui/tips/TipsView';
import { openGame } from './game';

/** The models of the running client, for functions that run in the page. */
declare const GG: typeof import('../src/core/registry/GG').GG;

it('the role’s window covers the map, changes its pages, and gives the screen back', async () => {
  const game = await openGame();
  await game.tap('roleBtn');
  await game.waitForControl('oneKeyChange');
  await game.screenshot('window-role');
  await game.tap('技能');
  await game.waitForControl('btnUp');
  await game.tap('returnBtn');
  await game.waitForControl('btnChallenge');
});

it('what is missing is bought for ingots, and the server’s refusals are told', async () => {
  const game = await openGame({ account: 'buyer' });
  const { page } = game;
  await page.evaluate(() => {
    (GG.ViewManager.open('ShopGoodsWarn') as ShopGoodsWarn).setData(200001, 3);
  });
  await game.tap('buyBtn');
  await page.waitForFunction(() => GG.UserBag.GetCount(200001) === 3);
  await game.screenshot('window-buy');
  // The void keeps the call's result out of what evaluate hands back.
  await page.evaluate(() => void GG.ShopManage.sendBuy(1, 99_999, 1));
  // The search gives undefined until a fitting message is up, which keeps the wait going. The text
  // found then comes back as a handle, hence jsonValue.
  const toast = await page.waitForFunction(() => {
    const { lines } = GG.ViewManager.getView('TipsView') as TipsView;
    return (lines.children as readonly TipsItem[]).map(({ lab }) => lab.text).find((text) => text.includes('不存在'));
  });
  expect(await toast.jsonValue()).toBe('商品不存在');
});
