/*
 * Rewards subscribing to the game's messages; PlatformAwardWin runs the course, and this class
 * supplies texts, analytics names and the call to the page.
 */
import { hostPage } from '../../../core/host/page';
import { skinned } from '../../../engine/ui/skin';
import { PlatformAwardType } from '../PlatformAwardModel';
import { type PlatformAction, PlatformAwardWin, platformAwardSkin } from './PlatformAwardWin';

const SubscribeSkin = platformAwardSkin('SubscribeSkin', {
  title: '订阅有礼',
  picture: 'ui_ptyl_dingyue',
  text: '订阅游戏消息，第一时间了解活动与福利',
});

/** Rewards whoever wants to hear of the game's news. */
export class SubscribeWin extends skinned(PlatformAwardWin, SubscribeSkin) {
  protected readonly tracked = [10002, 'subscribe'] as const;
  protected readonly action: PlatformAction = {
    type: PlatformAwardType.Subscribe,
    label: '前往订阅',
    failure: '订阅失败',
    // On a page without this function the tap does nothing: neither callback runs and the reward
    // stays unclaimed.
    run: (success, failure) => hostPage().__subscribeFunc__?.(success, failure),
  };
}
