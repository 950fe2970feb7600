/*
 * Base for heads that stand for a place of the formation. A subclass calls showPlace with the
 * general and the lock, and it switches between portrait, empty background and locked background,
 * along with the lock text and the effects. The effects are also told when the head's events are
 * added and removed.
 */
import { Deblocking } from '../../core/deblocking/Deblocking';
import { group } from '../../engine/ui/Group';
import { image, label } from '../../engine/ui/parts';
import { skin, skinned } from '../../engine/ui/skin';
import type { NewGeneralInfo } from '../../general/NewGeneralInfo';
import { ItemRenderer } from '../../ui/framework/ItemRenderer';
import { redPoint, whole } from '../../ui/framework/skinParts';
import { comHeroHeadIconNotName } from '../../ui/widgets/heads/ComHeroHeadIcon';
import { HeadEffects } from '../general/HeadEffects';
import { showHead } from '../general/showHead';

const [locked, empty] = ['ui_wjlb_txksuozhu', 'ui_wjlb_txkjiahao'];

const PlaceHeadSkin = skin(
  'PlaceHeadSkin',
  { width: 112, height: 112, touchChildren: false },
  comHeroHeadIconNotName('head'),
  group('gpEffect', { width: 112, height: 112 }),
  group(
    'gpLock',
    { left: 8, right: 8, bottom: 8, height: 30 },
    image({ source: 'ui_tyzy_hd', alpha: 0.7, ...whole }),
    label('labLock', { look: 'number', horizontalCenter: 0, verticalCenter: 0, maxWidth: 94, wordWrap: false }),
  ),
  image('imgChoose', { source: 'ui_tyzy_xuanzhong', left: -5, right: -5, top: -5, bottom: -5, visible: false }),
  redPoint({ right: -6, top: -6 }),
);

/** A place of the formation: who stands there, or that it is empty or still locked. */
export abstract class PlaceHead extends skinned(ItemRenderer, PlaceHeadSkin) {
  /**
   * Built from gpEffect, so the skin's parts must already exist when the fields of this class are
   * initialised.
   */
  private readonly _effects = new HeadEffects(this.gpEffect);

  /** `lock` is the function that opens the place, 0 once it is open. It can say what it needs. */
  protected showPlace(general: NewGeneralInfo | undefined, lock: number, explainsLock = false): void {
    // A lock wins over a general: with lock above 0 the place is drawn as locked even if a general
    // was passed, and his effects are not shown either.
    const stands = lock ? undefined : general;
    if (stands) showHead(this.head, stands);
    else {
      this.head.IsShowHeroInfo(false);
      this.head.SetItemBg(lock ? locked : empty);
    }
    // The explanation needs both the caller's consent and a lock; GeneralZhenRongHeadItem, for
    // one, passes true.
    this.gpLock.visible = explainsLock && lock > 0;
    this.labLock.text = Deblocking.getItemData(lock)?.desc ?? '';
    this._effects.show(stands);
  }

  protected override addEvents(): void {
    this._effects.cameBack();
  }

  protected override delEvents(): void {
    this._effects.wentAway();
  }
}
