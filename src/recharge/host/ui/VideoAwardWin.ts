/*
 * Rewards watching an advertisement to its end, with the course of doing and claiming left to
 * PlatformAwardWin.
 */
import { hostPage } from '../../../core/host/page';
import { skinned } from '../../../engine/ui/skin';
import { PlatformAwardType } from '../PlatformAwardModel';
import { type PlatformAction, PlatformAwardWin, platformAwardSkin } from './PlatformAwardWin';

const VideoAwardSkin = platformAwardSkin('VideoAwardSkin', {
  title: '观看有礼',
  picture: 'ui_ptyl_guankan',
  text: '完整观看一段广告，即可领取奖励',
});

/** Rewards whoever watches a film of the platform to its end. */
export class VideoAwardWin extends skinned(PlatformAwardWin, VideoAwardSkin) {
  /**
   * Stays undefined, so TrackedPopup reports neither the time open nor the clicks.
   */
  protected readonly tracked: undefined;
  protected readonly action: PlatformAction = {
    type: PlatformAwardType.VideoAward,
    label: '观看广告',
    failure: '广告未看完，不能获得奖励',
    // The page answers through one callback with a flag, which is split here into the two that
    // PlatformAction expects.
    run: (success, failure) => hostPage().__videoRewardMethod__?.((isWatched) => (isWatched ? success() : failure())),
  };
}
