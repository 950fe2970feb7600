/*
 * Adds to the plain fighter what bosses, players and generals carry: life bars, names, adornments
 * and formation effects. `show` prepares these parts for the new thing and then hands over to the
 * base class, `onFrame` lets the bar follow the life, and `clean` takes off what belonged to one
 * thing. Displays are pooled, so a part that stays with the display has to be reset for its next
 * thing.
 */
import { ResDataPath } from '../../assets/ResDataPath';
import { ThingCamp } from '../../battle/constants/things';
import type { BossView, GeneralView, PlayerView } from '../../battle/things/fighters';
import { StringUtils } from '../../core/text/StringUtils';
import { Image } from '../../engine/ui/Image';
import type { Label } from '../../engine/ui/Label';
import { formationClips } from '../animation/adornments';
import { MovieClip } from '../animation/MovieClip';
import { LayerClip } from '../animation/wornClips';
import { Adornments } from './Adornments';
import { FighterDisplay } from './FighterDisplay';
import { Layer } from './Layer';
import { LifeBar } from './LifeBar';
import { createTxt, placeTxt } from './labels';

/** Names of the leader, and of the others. */
const LEADER = 0xedd35b;
const FOLLOWER = 0x5e7fd3;
/**
 * In the order of the layers in `_formation`: the clip below the figure is at -50, the one above
 * it at -20.
 */
const FORMATION_HEIGHTS = [-50, -20] as const;

export class BossDisplay extends FighterDisplay<BossView> {
  private readonly _bar = this.put(new LifeBar(), Layer.Bar);

  override show(thing: BossView): this {
    // The bar is made once and serves one boss after another, so it is reset before the next one
    // is shown.
    this._bar.reset(false);
    return super.show(thing);
  }

  protected override onFrame(): void {
    super.onFrame();
    this._bar.follow(this.thing.hp, this.thing.maxHp, false);
  }
}

/** A player in a battle. */
export class PlayerDisplay extends FighterDisplay<PlayerView> {
  private readonly _bar = this.put(new LifeBar(), Layer.Bar);
  private readonly _adornments = new Adornments((child, layer) => this.put(child, layer));
  private readonly _formation = [Layer.FormationBelow, Layer.FormationAbove].map(
    (layer) => new LayerClip((clip) => this.put(clip, layer)),
  );

  override show(thing: PlayerView): this {
    // Compared with the blue camp itself, while a general's camp is compared with that of the data
    // cache. Without data the answer is false.
    this._bar.reset(thing.data?.realCamp === ThingCamp.Blue);
    return super.show(thing);
  }

  protected override refresh(): void {
    super.refresh();
    const { data } = this.thing;
    if (!data) return;
    this._adornments.show(data.avatar);
    const formation = data.avatar.getFormation();
    // Without a formation the list is empty, both places get undefined and lose their clips. With
    // a single name just the lower place is filled.
    const names = formation ? formationClips(formation) : [];
    this._formation.forEach((place, index) => {
      place.show(names[index] && ResDataPath.GetFormationEft(names[index]));
      // Set after each `show`, because the place may hold another clip by then, or none.
      if (place.clip) place.clip.y = FORMATION_HEIGHTS[index];
    });
  }

  protected override onFrame(): void {
    super.onFrame();
    this._bar.follow(this.thing.hp, this.thing.maxHp);
  }

  protected override placeTexts(x: number, y: number): void {
    this._adornments.place(x, y - 8, y, this.thing.isRight);
  }

  protected override clean(): void {
    this._adornments.clean();
    for (const place of this._formation) place.show(undefined);
    super.clean();
  }
}

/** A general shows his life and his name in some battles only. */
export class GeneralDisplay extends FighterDisplay<GeneralView> {
  private _bar: LifeBar | undefined;
  private _name: Label | undefined;
  private _leader: Image | undefined;

  override show(thing: GeneralView): this {
    const { data, ctl } = thing;
    const { source } = data ?? {};
    // Made for the first general who shows his life, then kept for those after him. One who shows
    // none has it taken off below, and the object waits for the next.
    if (data?.showHP) this._bar ??= this.put(new LifeBar(), Layer.Bar);
    if (this._bar) {
      this._bar.reset(data?.realCamp === ctl.dataCache.getCamp());
      if (!data?.showHP) this._bar.removeFromParent();
      else if (!this._bar.parent) this.put(this._bar, Layer.Bar);
    }
    if (data?.showName) this._showName(source?.name ?? '', Boolean(source?.isleader));
    if (source?.assist) this.put(MovieClip.create(), Layer.Mark).loadUIEft('eff_scene_transfer');
    return super.show(thing);
  }

  protected override onFrame(): void {
    super.onFrame();
    // The parent tells whether the bar is in use; the field alone does not, since it outlives the
    // general.
    if (this._bar?.parent) this._bar.follow(this.thing.hp, this.thing.maxHp);
  }

  protected override placeTexts(x: number, y: number): void {
    if (!this._name) return;
    const top = placeTxt(this._name, x, y);
    if (!this._leader) return;
    // The icon stands over the name. With a text 20 high and y at 0, `placeTxt` answers -28, so
    // the icon's y is -76.
    this._leader.x = x - 20;
    this._leader.y = top - 48;
  }

  protected override clean(): void {
    this._name?.removeFromParent();
    this._leader?.removeFromParent();
    // `placeTexts` goes by these fields. If they were kept, it would go on placing the name of the
    // general before.
    this._name = this._leader = undefined;
    super.clean();
  }

  private _showName(name: string, isLeader: boolean): void {
    this._name = this.put(createTxt(2, 0, 20, isLeader ? LEADER : FOLLOWER), Layer.Name);
    this._name.text = StringUtils.shorten(name);
    if (isLeader) this._leader = this.put(new Image('ui_zd_dzicon'), Layer.Mark);
  }
}
