import { ResDataPath } from '../../assets/ResDataPath';
import type { Attribute } from '../../core/attr/AttributeData';
import { GG } from '../../core/registry/GG';
import { StringUtils } from '../../core/text/StringUtils';
import type { EventDispatcher } from '../../engine/base/events';
import { Container } from '../../engine/display/Container';
import type { DisplayObject } from '../../engine/display/DisplayObject';
import { Tween } from '../../engine/time/tween';
import { ArrayCollection } from '../../engine/ui/ArrayCollection';
import type { Component } from '../../engine/ui/Component';
import type { DataGroup } from '../../engine/ui/DataGroup';
import { UIEvent } from '../../engine/ui/events';
import type { Group } from '../../engine/ui/Group';
import type { Image } from '../../engine/ui/Image';
import type { ItemRendererClass } from '../../engine/ui/ItemRenderer';
import type { Label } from '../../engine/ui/Label';
import { LineLayout } from '../../engine/ui/lines';
import { Scroller } from '../../engine/ui/Scroller';
import { GeneralAttribute } from './attr/GeneralAttribute';
import { reuseLines } from './attr/reuseLines';
import { Color } from './Color';
import { createClip, type UiClip } from './clips';

type Maybe<T> = T | null | undefined;

interface WithFace {
  readonly face?: Image;
  readonly imgBg?: Image;
}

interface TypedText extends EventDispatcher {
  text: string;
}

const noRoom = { gap: 0, paddingLeft: 0, paddingRight: 0 };

/** Small operations on controls that every window uses. */
export class UIHelper {
  /** The head shown for a boss on the field that nobody owns yet. */
  static readonly DEFUALT_HEAD_ID = 10;
  static readonly STAE_IMG_NAME = 'xing';
  static readonly STAE_NONE_IMG_NAME = 'xing';
  static readonly PANEL = 'FubenSkin';
  static readonly PANEL_NO_TAB = 'Panel2';
  static readonly Green = 0x32ff00;
  static readonly Red = 0xff1919;

  // Showing and hiding

  /** Also takes the control out of its container's layout. */
  static SetVisible(control: Maybe<Component>, isVisible: boolean): void {
    if (control) control.visible = control.includeInLayout = isVisible;
  }

  /** The red dot is the control's part of that name, or its child. */
  static ShowRedPoint(control: Maybe<DisplayObject>, isShown: boolean): void {
    if (!control) return;
    const dot = redPointOf(control) ?? UIHelper.GetChildByName(control, 'redPoint');
    if (dot) dot.visible = isShown;
    else console.log('没有设置提示图标', control.name);
  }

  static GetRedPointState(control: Maybe<DisplayObject>): boolean {
    return control ? (redPointOf(control)?.visible ?? false) : false;
  }

  static GetChildByName(container: Maybe<DisplayObject>, name: string): DisplayObject | null {
    return container instanceof Container ? (container.getChildByName(name) ?? null) : null;
  }

  /** Greys a control unless it has filters of its own; back in colour it has none. */
  static SetGrayFilter(control: DisplayObject, isGray: boolean): void {
    if (!isGray) control.filters = null;
    else if (!control.filters?.length) control.filters = Color.GetFilter();
  }

  /** A control that is not enabled is grey and takes no touches. */
  static setGray(control: DisplayObject, isEnabled: boolean): void {
    control.touchEnabled = isEnabled;
    control.filters = isEnabled ? null : Color.grayFilters;
  }

  // Texts

  /** Shows plain text as a link to tap. */
  static SetLinkStyleLabel(label: Maybe<Label>, text?: string, color: number = Color.Green): void {
    if (label) label.textFlow = [{ text: text ?? label.text, style: { href: 'event:', underline: true, color } }];
  }

  static SetLabelText(label: Label, prefix: string, value: string | number): void {
    label.textFlow = [{ text: prefix }, { text: String(value), style: { color: UIHelper.Green } }];
  }

  /** Undoes what is typed beyond a width, in which Chinese characters count twice. */
  static SetInputMaxChar(input: TypedText, most: number): void {
    let accepted = input.text;
    // The window may have put something else there meanwhile.
    input.addEventListener(UIEvent.FOCUS_IN, () => {
      accepted = input.text;
    });
    input.addEventListener(UIEvent.CHANGE, () => {
      if (StringUtils.strByteLen(input.text) > most) input.text = accepted;
      else accepted = input.text;
    });
  }

  // Pictures

  /** Fits a picture into a frame, in its own proportions. */
  static SetRatio(image: Image, maxWidth: number, maxHeight: number): void {
    if (!image.texture) return;
    const { width, height } = image.texture;
    const scale = height > maxHeight ? maxHeight / height : maxWidth / width;
    image.width = width * scale;
    image.height = height * scale;
  }

  static SetIcon({ face }: WithFace, source: Image['source']): void {
    if (face) face.source = source;
  }

  static SetHead(control: WithFace, job?: Maybe<number>, sex?: Maybe<number>): void {
    const isKnown = job !== undefined && job !== null && sex !== undefined && sex !== null;
    if (control.face) control.face.source = isKnown ? ResDataPath.GetHeadImgName(job, sex) : '';
    else console.log('UIHelper.SetHead face == null');
  }

  static SetHeadName(control: WithFace, job?: Maybe<number>, sex?: Maybe<number>): void {
    UIHelper.SetHead(control, job, sex);
  }

  /** With the frame that the player has chosen. */
  static SetHeadAddBg(control: WithFace, job: Maybe<number>, sex: Maybe<number>, _flag: unknown, frame: number): void {
    UIHelper.SetHead(control, job, sex);
    if (control.imgBg) control.imgBg.source = GG.Config.OverlordAvatarconfig?.[frame]?.avatar ?? '';
  }

  /** Tens and units of a head id are job and sex. */
  static SetHeadByHeadId({ face }: WithFace, headId: Maybe<number>, isRound = true): void {
    const name = isRound ? ResDataPath.GetHeadCircleImgNameById : ResDataPath.GetHeadMiniImgNameById;
    if (face) face.source = headId ? name(headId) : '';
    else console.log('UIHelper.SetHeadByHeadId face == null');
  }

  // Lists

  /** Every row shows its entry again. */
  static ListRefresh({ dataProvider }: DataGroup): void {
    if (dataProvider instanceof ArrayCollection) dataProvider.replaceAll(dataProvider.source);
  }

  RefreshList(list: DataGroup): void {
    UIHelper.ListRefresh(list);
  }

  static setListCollection<T>(row: ItemRendererClass, list: DataGroup, data = new ArrayCollection<T>()) {
    list.itemRenderer = row;
    list.dataProvider = data;
    return data;
  }

  /** Brings an entry of a row list to the left edge. */
  static SetScrollHIndex(list: DataGroup, index: number): void {
    if (!(list.parent instanceof Scroller)) {
      console.warn('not scroll view');
      return;
    }
    const { gap, paddingLeft, paddingRight } =
      list.layout instanceof LineLayout && !list.layout.isVertical ? list.layout : noRoom;
    const step = (list.rows[0]?.width ?? 0) + gap;
    const end = paddingLeft + step * list.numElements + paddingRight - gap - list.parent.width;
    list.scrollH = Math.max(0, Math.min(end, step * index - paddingLeft));
  }

  static ScrollHIndex(list: DataGroup, index: number, itemWidth: number, viewWidth?: number): void {
    list.validateNow();
    list.scrollH = Math.min(index * itemWidth, list.numElements * itemWidth - (viewWidth ?? list.width));
  }

  /** One view on, or one back. */
  static ScrollHRight(list: DataGroup, itemWidth: number, viewWidth = list.width): void {
    list.scrollH = Math.min(list.numElements * itemWidth - viewWidth, list.scrollH + viewWidth);
  }

  static ScrollHLeft(list: DataGroup, viewWidth = list.width): void {
    list.scrollH = Math.max(0, list.scrollH - viewWidth);
  }

  /** Fills a group with one line for each attribute. */
  static SetGroupAttrs(group: Group, attributes: Maybe<readonly Attribute[]>, isEmptied = false): void {
    const shown = attributes ?? [];
    reuseLines(group, shown.length, GeneralAttribute, isEmptied).forEach((line, index) => {
      line.data = shown[index]!;
    });
  }

  // Effects

  /** Keeps a looping effect on a control, or takes it off. */
  static SetBtnEffe(
    control: Container,
    effect: string,
    isOn: boolean,
    scaleX?: number,
    scaleY?: number,
    x?: number,
    y?: number,
  ): void {
    const clip = keepEffect(control, effect, isOn);
    if (!clip) return;
    if (scaleX || scaleY) {
      clip.scaleX = (scaleX || scaleY)!;
      clip.scaleY = (scaleY || scaleX)!;
    }
    clip.x = x || 30;
    clip.y = y || 0;
  }

  /** Makes a button stand out. */
  static SetBtnNormalEffe(button: Container, isOn: boolean, width?: number, height?: number): void {
    const clip = keepEffect(button, 'normalbtn', isOn);
    if (!clip) return;
    clip.x = Math.floor(button.width / 2);
    clip.y = Math.floor(button.height / 2);
    clip.scaleX = width ? width / 148 : 1;
    clip.scaleY = height ? height / 53 : 1;
  }

  static SetBtnEffeType8(button: Container, isOn: boolean): void {
    UIHelper.SetBtnEffe(button, 'chargeff1', isOn, 1.1, 1.3);
  }

  static SetCircleEffe(button: Container, isOn: boolean, x = 33, y = 30): void {
    UIHelper.SetBtnEffe(button, 'actIconCircle', isOn, undefined, undefined, x, y);
  }

  /** Plays an effect once in the middle of a control. */
  static PlayEff(control: Container, effect: string, scale = 1): void {
    const clip = control.addChild(createClip());
    clip.scaleX = clip.scaleY = scale;
    clip.x = Math.floor(control.width / 2);
    clip.y = Math.floor(control.height / 2);
    clip.loadUIEft(effect);
  }

  /** The flash of something that went up. */
  static PlayUpEff(control: Container, scale = 1): void {
    UIHelper.PlayEff(control, 'eff_ui_shengjijineng', scale);
  }

  /** Shows a monster, looking to the left. */
  static SetMonsterMc(clip: UiClip, monsterId: number): void {
    clip.scaleX = -1;
    const monster = GG.Config.MonstersConfig.Get(monsterId);
    if (monster) clip.loadFile(ResDataPath.GetMonsterBodyPath(`${monster.actionid}_3s`));
  }

  static RemoveIconMovie(control: object): void {
    Tween.removeTweens(control);
  }
}

function redPointOf(control: DisplayObject): DisplayObject | undefined {
  return (control as { redPoint?: DisplayObject }).redPoint;
}

/** The effect that runs on the control under its own name; nothing when it is to be off. */
function keepEffect(control: Container, effect: string, isOn: boolean): UiClip | undefined {
  const known = control.getChildByName(effect) as UiClip | undefined;
  if (!isOn) {
    known?.destory();
    return undefined;
  }
  const clip = known ?? control.addChild(createClip());
  clip.name = effect;
  clip.loadUIEftLoop(effect);
  return clip;
}
