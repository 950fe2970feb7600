import { DeblockingType } from '../../../../core/deblocking/DeblockingType';
import { MessageDef } from '../../../../core/events/MessageDef';
import { GG } from '../../../../core/registry/GG';
import type { DisplayObject } from '../../../../engine/display/DisplayObject';
import { Touch } from '../../../../engine/input/touch';
import { button } from '../../../../engine/ui/Button';
import { group } from '../../../../engine/ui/Group';
import { scroller } from '../../../../engine/ui/Scroller';
import { skin, skinned } from '../../../../engine/ui/skin';
import { TagType } from '../../../../redpoint/constants/TagType';
import { commonWindowBg } from '../../../../ui/framework/CommonWindowBg';
import { UIHelper } from '../../../../ui/widgets/UIHelper';
import { FbKind } from '../../MaterialFbModel';
import { AdvancedFBItem } from './AdvancedFBItem';
import { KindWindow, kindControls, page } from './KindWindow';

/** Distance between the middles of two cards, and from the edge of the carousel to the first one. */
const [step, first] = [252, 360];
const smaller = 0.72;

const arrow = { verticalCenter: 30, width: 60, height: 90 } as const;

const AdvancedFBSkin = skin(
  'AdvancedFBSkin',
  {},
  commonWindowBg('commonWindowBg', { title: '进阶副本', bgImgName: 'ui_fuben_bg' }),
  group(
    page,
    kindControls,
    scroller(
      'scroller',
      { horizontalCenter: 0, width: 2 * first, top: 150, bottom: 56 },
      group('carousel', { touchThrough: true }),
    ),
    button('btnLeft', { skinName: 'LeftButtonSkin', left: 4, ...arrow }),
    button('btnRight', { skinName: 'RightButtonSkin', right: 4, ...arrow }),
  ),
);

/** Dungeons for whatever advances the player. Their difficulties pass by on a carousel; the one in the middle is large. */
export class AdvancedFbPanel extends skinned(KindWindow, AdvancedFBSkin) {
  static override ICON = 'ui_fuben_jjfb';
  static override TAG = TagType.FBJinjie;
  static override OPENID = DeblockingType.TYPE_35;

  protected readonly kind = FbKind.Advanced;
  private readonly _cards: AdvancedFBItem[] = [];
  /** The difficulty in the middle. */
  private _chosen = 0;

  override OnOpen(): void {
    super.OnOpen();
    this.AddClick(this.btnLeft, () => this._scrollTo(this._chosen - 1));
    this.AddClick(this.btnRight, () => this._scrollTo(this._chosen + 1));
    this.AddChange(this.scroller, this._scrolled);
    // The next difficulty may be in reach.
    this.observe(MessageDef.FB_INFO_UPDATE, this.showDifficulties);
  }

  GetGuideTarget(step = 1): Record<number, DisplayObject | undefined> {
    return this.guideTo(step, 3);
  }

  protected showDifficulties(): void {
    // An empty card at the end, so that the last one can be moved to the middle.
    const rows = [...GG.MaterialFbModel.difficultiesOf(this.fbid), undefined];
    while (this._cards.length > rows.length) this._cards.pop()!.removeFromParent();
    rows.forEach((row, index) => {
      this._cards[index] ??= this._addCard(index);
      this._cards[index].data = row;
    });
    this._chosen = GG.MaterialFbModel.GetMaxChallengeLevel(this.fbid);
    this.carousel.scrollH = step * this._chosen;
    this._scrolled();
  }

  protected firstButton(): DisplayObject | undefined {
    return this._cards[0]?.useButton;
  }

  private _addCard(index: number): AdvancedFBItem {
    const card = this.carousel.addChild(new AdvancedFBItem());
    card.name = String(index);
    card.x = first + step * index;
    card.verticalCenter = 0;
    card.addEventListener(Touch.TAP, () => this._scrollTo(index), this);
    return card;
  }

  private _scrollTo(index: number): void {
    this.scroller.touchScrollH.throwTo(step * index);
  }

  private _scrolled(): void {
    const middle = this.carousel.scrollH + first;
    this._cards.forEach((card, index) => {
      const isChosen = Math.abs(card.x - middle) < step / 2;
      card.scaleX = card.scaleY = isChosen ? 1 : smaller;
      if (isChosen) this._chosen = index;
    });
    UIHelper.setGray(this.btnLeft, this._chosen > 0);
    UIHelper.setGray(this.btnRight, this._chosen < this._cards.length - 2);
  }
}
