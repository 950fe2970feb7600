import type { RewardEntry } from '../../core/helpers/Util';
import { GG } from '../../core/registry/GG';
import { Tween } from '../../engine/time/tween';
import { group } from '../../engine/ui/Group';
import { skin, skinned } from '../../engine/ui/skin';
import { ItemRenderer } from '../../ui/framework/ItemRenderer';
import { whole } from '../../ui/framework/skinParts';
import { createClip, type UiClip } from '../../ui/widgets/clips';
import { itemBase } from '../../ui/widgets/item/ItemBase';
import { generalHandbookHeadItem } from './GeneralHandbookHeadItem';
import { GeneralKind } from './GeneralKind';

const middle = { x: 80, touchEnabled: false } as const;

const GeneralRecruitResItemSkin = skin(
  'GeneralRecruitResItemSkin',
  { width: 160, height: 232 },
  group('gpBorder', { ...middle, y: 116 }),
  generalHandbookHeadItem('card', { ...whole, visible: false }),
  itemBase('item', { horizontalCenter: 0, verticalCenter: 0, visible: false }),
  group('gpRare', { ...middle, y: 128 }),
  group('gpFall', middle),
);

/** By quality of a general: what bursts behind his card and then runs about it, and what shines over it. */
const effects: Readonly<Record<number, readonly [boom: string, border: string, rare: string, rareLoop: string]>> = {
  3: ['eff_ui_draw7', 'eff_ui_draw4', 'eff_ui_card17', 'eff_ui_card18'],
  4: ['eff_ui_draw8', 'eff_ui_draw5', 'eff_ui_card19', 'eff_ui_card20'],
  5: ['eff_ui_draw9', 'eff_ui_draw5', 'eff_ui_card21', 'eff_ui_card22'],
  6: ['eff_ui_draw9', 'eff_ui_draw5', 'eff_ui_card23', 'eff_ui_card24'],
};
/** The light that brings a card, and the back that turns. */
export const cardEffects = ['eff_ui_draw1', 'eff_ui_draw2'] as const;
const bestGlow = 'eff_ui_card8';
/** The way of the light that brings a card, from above the screen, and where the card turns. */
const [above, landing, turning] = [-900, 20, 120];
const adornedStar = 4;

/** The card of a general who was recruited: it falls, turns, and shines the more the better he is. */
export class GeneralRecruitResItem extends skinned(ItemRenderer<RewardEntry>, GeneralRecruitResItemSkin) {
  private _clips: UiClip[] = [];

  /** The general whom the card shows; 0 for none. */
  get generalId(): number {
    return GG.GetItem(this.data.id)?.relationid ?? 0;
  }

  OpenCard(delay: number): void {
    const { gpFall } = this;
    this.card.visible = this.item.visible = false;
    gpFall.y = above;
    const quality = GeneralKind.GetQuality(this.generalId);
    const isAdorned = (GG.GetItem(this.data.id)?.star ?? 0) >= adornedStar;
    const [boom, border, rare, rareLoop] = (isAdorned && effects[quality]) || [];
    Tween.get(gpFall)
      .wait(delay)
      .call(() => this._play(gpFall, cardEffects[0]))
      .to({ y: landing }, 300)
      .call(() => {
        gpFall.removeChildren();
        gpFall.y = turning;
        this._play(gpFall, cardEffects[1]);
      })
      .wait(1400)
      .call(() => {
        this._face.visible = true;
        this._play(this.gpBorder, boom);
        this._play(this.gpBorder, border, true);
      })
      .wait(400)
      .call(() => this._play(this.gpRare, rare))
      .wait(800)
      .call(() => {
        if (quality >= 4 && quality <= 6) this._play(this.gpRare, bestGlow, true);
        this._play(this.gpRare, rareLoop, true);
      });
  }

  /** Draws can also bring things. */
  private get _face(): typeof this.card | typeof this.item {
    return this.card.data ? this.card : this.item;
  }

  protected override dataChanged(): void {
    const { card, generalId } = this;
    const general = GG.GeneralModel.GetGeneralHandbookInfo(generalId);
    this.item.data = this.data;
    if (!general) return;
    card.data = { data: general, isAct: true, star: GG.GetItem(this.data.id)?.star };
    card.redPoint.visible = false;
  }

  protected override delEvents(): void {
    Tween.removeTweens(this.gpFall);
    for (const clip of this._clips) clip.destory();
    this._clips = [];
  }

  private _play(layer: typeof this.gpFall, effect: string | undefined, isLoop = false): void {
    if (!effect) return;
    const clip = layer.addChild(createClip(!isLoop));
    if (!isLoop) clip.loadUIEft(effect);
    else {
      clip.loadUIEftLoop(effect);
      this._clips.push(clip);
    }
  }
}
