/*
 * Gives the people, statues and monsters of city and activity maps their names, adornments,
 * markers and life bars, on top of the common fighter drawing. Texts and colours are filled in
 * when the look changes; placing them comes later in the same update, once the height of the body
 * is known. Subclasses build on each other: the name is placed first, and adornments and the fight
 * marker take their position from it. What was put on for one thing is taken off before the
 * display returns to its pool.
 */
import { ResDataPath } from '../../assets/ResDataPath';
import { SCActivityMapPlayerStatus, ThingCamp, ThingType } from '../../battle/constants/things';
import type {
  ActivitySpecialView,
  NpcView,
  PlayerActivityView,
  PlayerCityMaxView,
  PlayerCityView,
} from '../../battle/things/cityThings';
import { GameUtil } from '../../core/display/GameUtil';
import { StringUtils } from '../../core/text/StringUtils';
import type { Filter } from '../../engine/display/filters';
import { Image } from '../../engine/ui/Image';
import { Color } from '../../ui/widgets/Color';
import { layerOf } from '../animation/layers';
import { LayerClip } from '../animation/wornClips';
import { Adornments } from './Adornments';
import { FighterDisplay } from './FighterDisplay';
import { Layer } from './Layer';
import { LifeBar } from './LifeBar';
import { createTxt, placeTxt } from './labels';

/** Names of monsters on activity maps: of the player's side and of others. */
const FRIEND = 0x66d266;
const FOE = 0xd22626;

/** How far the upper face of the plinth reaches behind the feet. */
const PLINTH_TOP = 24;

/** Someone of the city who has something to offer. */
export class NpcDisplay<Thing extends NpcView = NpcView> extends FighterDisplay<Thing> {
  /**
   * The getter is asked while the object is still being built, and a subclass's override answers
   * already. Such an override must therefore not use fields of its own class.
   */
  protected readonly txtName = this.put(createTxt(), this.nameLayer);
  private readonly _txtTop = createTxt(2, 0x1c311e, 22, 0x26f72b);

  protected get nameLayer(): Layer {
    return Layer.CityName;
  }

  protected override refresh(): void {
    super.refresh();
    this.setNickName();
    const { type, data } = this.thing;
    // Other types keep the name only; the second line is neither added nor filled for them.
    if (type !== ThingType.Npc) return;
    this.put(this._txtTop, this.nameLayer);
    this._txtTop.text = data?.source?.functionname ?? '';
  }

  protected setNickName(): void {
    this.txtName.text = StringUtils.shorten(this.thing.getNickName());
  }

  protected override placeTexts(x: number, y: number): void {
    // The value returned for the name is the height for the second line, so the two stack upwards.
    const top = placeTxt(this.txtName, x, y, this.thing.scaleY);
    placeTxt(this._txtTop, x, top);
  }
}

/** A player in the main city. */
export class PlayerCityDisplay<Thing extends PlayerCityView = PlayerCityView> extends NpcDisplay<Thing> {
  private readonly _adornments = new Adornments((child, layer) => this.put(child, layer));

  protected override refresh(): void {
    super.refresh();
    if (this.thing.data) this._adornments.show(this.thing.data.avatar);
  }

  protected override placeTexts(x: number, y: number): void {
    super.placeTexts(x, y);
    // Needs txtName.y, which the call above has just set.
    this._adornments.place(x, this.txtName.y, y, this.thing.isRight);
  }

  protected override clean(): void {
    this._adornments.clean();
    super.clean();
  }
}

/** Of grey stone, on a plinth. */
export class StatueDisplay extends NpcDisplay<PlayerCityMaxView> {
  private readonly _plinth = this.put(new Image('ui_zc_diaoxiang'), Layer.Circle);

  protected override refresh(): void {
    super.refresh();
    // Comes after the base refresh, which may have made a new body or mount that has no filter
    // yet.
    this._setFilters(Color.GetFilter());
  }

  protected override onFrame(): void {
    super.onFrame();
    // Centres the picture under the feet: a width of 90 gives -45. Done in each frame, so a width
    // that changes later is taken up too.
    this._plinth.x = -this._plinth.width / 2;
    this._plinth.y = -PLINTH_TOP;
  }

  /** The pooled figure must lose its stone look before it is reused. */
  protected override clean(): void {
    // Has to precede the base clean, which removes the mount: the filter is taken off by walking
    // through the children, and a removed one would be missed.
    this._setFilters(null);
    super.clean();
  }

  private _setFilters(filters: readonly Filter[] | null): void {
    for (const child of this.children) {
      // Only body and mount turn to stone; the plinth lies on the Circle layer and the name on its
      // own, so both keep their colours.
      if (layerOf(child) === Layer.Body || layerOf(child) === Layer.Ride) child.filters = filters;
    }
  }
}

/** A player on an activity map. Swords beside his name tell that he fights. */
export class PlayerActivityDisplay extends PlayerCityDisplay<PlayerActivityView> {
  private readonly _marker = new LayerClip((clip) => this.put(clip, Layer.Mark));

  protected override get nameLayer(): Layer {
    return Layer.Name;
  }

  protected override refresh(): void {
    super.refresh();
    const { data, ctl } = this.thing;
    // Without source data the player counts as neutral and has no status, so no swords appear.
    const { camp = ThingCamp.Neutral, status } = data?.source ?? {};
    const isFighting = status === SCActivityMapPlayerStatus.Fightting;
    this._marker.show(isFighting ? ResDataPath.GetUIEffePath('eff_ui_zhandouzhong') : undefined);
    // Blue and red mean own side and other side here, not the real camp: whoever shares the
    // viewer's camp is passed on as blue.
    const side = camp === ctl.dataCache.getCamp() ? ThingCamp.Blue : ThingCamp.Red;
    GameUtil.updatePlayerTxt(side, this.txtName, data?.isSelf, status === SCActivityMapPlayerStatus.Dea);
  }

  protected override setNickName(): void {
    this.txtName.textFlow = GameUtil.updatePlayerName(
      this.thing.data?.source?.camp ?? 0,
      StringUtils.shorten(this.thing.getNickName()),
    );
  }

  protected override placeTexts(x: number, y: number): void {
    super.placeTexts(x, y);
    // Undefined unless a marker is shown, and then there is nothing to place.
    const { clip } = this._marker;
    if (!clip) return;
    // Puts the swords 20 beyond the end of the name. A name at -40 with a text width of 100 and a
    // scale of 0.8 ends at 40, so the clip stands at 60.
    clip.x = this.txtName.x + this.txtName.textWidth * this.txtName.scaleX + 20;
    clip.y = this.txtName.y + 8;
  }

  protected override clean(): void {
    this._marker.show(undefined);
    super.clean();
  }
}

/** A monster or boss of an activity map. Some have life that the players take from them. */
export class ActivitySpecialDisplay extends FighterDisplay<ActivitySpecialView> {
  private readonly _txtName = this.put(createTxt(), Layer.Name);
  private readonly _bar = this.put(new LifeBar(), Layer.Bar);

  override show(thing: ActivitySpecialView): this {
    // The bar comes from the last user of this pooled display. After the reset it jumps to the new
    // life instead of gliding there.
    this._bar.reset(false);
    return super.show(thing);
  }

  protected override onFrame(): void {
    super.onFrame();
    // The bar hides itself while its value is 0, so a thing without life shows none.
    this._bar.follow(this.thing.hp, this.thing.maxHp);
  }

  protected override refresh(): void {
    super.refresh();
    const { data, ctl } = this.thing;
    const { camp, status, name = '' } = data?.source ?? {};
    const isDead = status === SCActivityMapPlayerStatus.Dea;
    const side = camp === ctl.dataCache.getCamp() ? ThingCamp.Blue : ThingCamp.Red;
    GameUtil.updatePlayerTxt(side, this._txtName, data?.isSelf, isDead);
    // Replaces the colour set just before, but only for the living; the dead keep theirs. It goes
    // by realCamp, and anything but blue, even a missing value, gets the foe's colour.
    if (!isDead) this._txtName.textColor = data?.realCamp === ThingCamp.Blue ? FRIEND : FOE;
    this._txtName.text = StringUtils.shorten(name);
  }

  protected override placeTexts(x: number, y: number): void {
    placeTxt(this._txtName, x, y, this.thing.scaleY);
  }
}
