import { ResDataPath } from '../../../assets/ResDataPath';
import type { ItemConfig } from '../../../config/records';
import { GG } from '../../../core/registry/GG';
import { Component } from '../../../engine/ui/Component';
import { Image } from '../../../engine/ui/Image';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { GeneralConst } from '../../../general/constants/GeneralConst';
import type { GodSoldierHeadData } from '../../../general_growth/shared/GodSoldierHeadData';
import { EQUIP_AWAKE_ICON, ItemType } from '../../../items/constants/itemKinds';
import { whole } from '../../framework/skinParts';
import { Color } from '../Color';
import { EffectSlot } from './EffectSlot';

/** Side of an item's picture. */
export const ICON_SIZE = 90;

const badge = { visible: false, touchEnabled: false } as const;

export const ItemIconSkin = skin(
  'ItemIconSkin',
  { width: ICON_SIZE, height: ICON_SIZE },
  image('imgBg', { source: ResDataPath.DEFAULT_QUALITY, ...whole }),
  image('imgIcon', { left: 8, right: 8, top: 8, bottom: 8 }),
  image('imgLCorner', { ...badge, left: 2, top: 2 }),
  image('imgCorner', { ...badge, x: 3, y: 3 }),
  image('imgType', { ...badge, left: 0, top: 32 }),
  image('imgDebris', { ...badge, right: 3, top: 3 }),
  label('itemType', { look: 'number', right: 9, top: 7 }),
);

/** Animation around items of a quality, where the item has one. */
const qualityEffects: Readonly<Record<number, string>> = {
  3: 'eff_ui_pinzhi3',
  4: 'eff_ui_pinzhi4',
  5: 'eff_ui_pinzhi5',
};
const qualityEffect = (quality: number) => (quality >= 6 ? 'eff_ui_pinzhi8' : (qualityEffects[quality] ?? ''));

/** An item's picture in the frame of its quality, with its marks. */
export class ItemIcon extends skinned(Component, ItemIconSkin) {
  /** Ground behind the frame, by quality. */
  static readonly ITEM_QUAKUANG_TYPE: Readonly<Record<number, string>> = {
    0: 'tyzy_jbdk1',
    1: 'tyzy_jbdk2',
    2: 'tyzy_jbdk3',
    3: 'tyzy_jbdk4',
    4: 'tyzy_jbdk5',
    5: 'tyzy_jbdk7',
    6: 'tyzy_jbdk6',
    7: 'tyzy_jbdk8',
    8: 'tyzy_jbdk9',
  };
  /** Badges by kind of equipment, 1 to 8. */
  static readonly ITEM_EQUIP_TYPE: Readonly<Record<number, string>> = Object.fromEntries(
    Array.from({ length: 8 }, (_, index) => [index + 1, `tyzy_jb${index + 1}`]),
  );

  /** Where a skin has them: a ground of its own quality, and a level on it. */
  declare readonly quaGp?: Component;
  declare readonly quaBg?: Image;
  declare readonly lvText?: { text: string };
  /** Made when they are first asked for. */
  headIcon: Image | undefined;
  imgFrame: Image | undefined;

  private readonly _quality = new EffectSlot(this);
  private readonly _particles = new EffectSlot(this);

  constructor() {
    super();
    this.touchChildren = false;
  }

  /** Shows an item, or nothing. */
  setData(config: ItemConfig | GodSoldierHeadData | undefined, hasEffects = true, usesGeneralHead = false): void {
    for (const mark of [this.imgLCorner, this.imgCorner, this.imgType, this.imgDebris]) mark.source = '';
    if (!config) {
      this._empty();
      return;
    }
    this._showPicture(config, usesGeneralHead);
    this.SetQuality(config.quality);
    this._quality.show(hasEffects && config.itemeff ? qualityEffect(config.quality) : '');
    this._particles.show(hasEffects && !isHead(config) ? config.particleeff : '');
    if (config.type !== ItemType.EQUIP && !isHead(config)) this._showBadges(config);
  }

  SetItemId(id: number): void {
    this.setData(GG.GetItem(id));
  }

  setItemImg(picture: string, isGray = false): void {
    this.imgIcon.source = picture;
    this.imgIcon.filters = isGray ? Color.GetFilter() : null;
  }

  setItemBg(picture: string, isGray = false): void {
    this.imgBg.source = picture;
    this.imgBg.filters = isGray ? Color.GetFilter() : null;
  }

  SetQuality(quality: number): void {
    this.imgBg.source = ResDataPath.GetItemQualityName(quality);
  }

  /** A picture that has a filter already keeps it. */
  setGray(isGray: boolean): void {
    if (isGray && this.imgIcon.filters) return;
    this.imgIcon.filters = isGray ? Color.GetFilter() : null;
  }

  setCornerImg(picture: string, scale = 1, x = 3, y = 3): void {
    const { imgCorner } = this;
    imgCorner.visible = true;
    imgCorner.source = picture;
    imgCorner.scaleX = imgCorner.scaleY = scale;
    imgCorner.x = x;
    imgCorner.y = y;
  }

  setLCornerImg(picture: string): void {
    this.imgLCorner.visible = true;
    this.imgLCorner.source = picture;
  }

  setRightImg(picture: string, scale = 1): void {
    this.imgDebris.visible = picture !== '';
    this.imgDebris.source = picture;
    this.imgDebris.scaleX = this.imgDebris.scaleY = scale;
  }

  setLeftOffalImg(picture: string): void {
    this.imgType.visible = true;
    this.imgType.source = picture;
  }

  SetImgType(kind?: number): void {
    this.setLeftOffalImg((kind && ItemIcon.ITEM_EQUIP_TYPE[kind]) || '');
  }

  /** A character or two on the icon. */
  setItemType(text: string): void {
    this.itemType.text = text;
  }

  setEquipCampAndAwake(camp: number, awakening: number): void {
    if (camp) this._showCamp(camp);
    if (awakening) this.setLeftOffalImg(EQUIP_AWAKE_ICON[awakening] ?? '');
  }

  /** Marks of a general's treasure. */
  setTreasure(camp: number, attribute = 0): void {
    if (camp) this._showCamp(camp);
    this.setLeftOffalImg(GeneralConst.HEAD_ATTR_TAG[attribute] ?? '');
  }

  SetQuaImg(quality?: number): void {
    if (!this.quaGp) return;
    this.quaGp.visible = quality !== undefined;
    if (this.quaBg && quality !== undefined) this.quaBg.source = ItemIcon.ITEM_QUAKUANG_TYPE[quality];
  }

  SetLvText(text: string): void {
    if (this.lvText) this.lvText.text = text;
  }

  SetHeadIcon(picture: string): void {
    this._head().source = picture;
  }

  SetHeadIconSize(width: number, height: number): void {
    const head = this._head();
    head.width = width;
    head.height = height;
  }

  SetHeadIconVisible(isVisible: boolean): void {
    if (isVisible || this.headIcon) this._head().visible = isVisible;
  }

  setImgFrameVisible(isVisible: boolean): void {
    if (isVisible) this.imgFrame ??= this.addChild(centred('ui_tyzy_xuanzhong', ICON_SIZE + 10));
    if (this.imgFrame) this.imgFrame.visible = isVisible;
  }

  protected override onAddedToStage(): void {
    super.onAddedToStage();
    this._quality.cameBack();
    this._particles.cameBack();
  }

  protected override onRemovedFromStage(): void {
    super.onRemovedFromStage();
    this._quality.wentAway();
    this._particles.wentAway();
  }

  private _empty(): void {
    this.imgIcon.source = '';
    this.imgBg.source = ResDataPath.DEFAULT_QUALITY;
    this._quality.show('');
    this._particles.show('');
  }

  private _showPicture(config: ItemConfig | GodSoldierHeadData, usesGeneralHead: boolean): void {
    if (isHead(config) && config.isProp) {
      this.setItemImg(ResDataPath.GetGeneralPropHeadImgPath(config.icon), !config.isAct);
      return;
    }
    const general = usesGeneralHead ? GG.Config.petBiographyConfig?.[config.id] : undefined;
    this.setItemImg(
      general ? ResDataPath.GetPetHeadImgPath(general.icon ?? '') : ResDataPath.GetItemFullPath(config.icon ?? ''),
    );
  }

  private _showBadges({ id, type, subType, param }: ItemConfig): void {
    this.imgCorner.visible = false;
    if (type === ItemType.MATERIAL && subType === 101) {
      this.setLCornerImg('ui_bq_zi');
      if (param) this.setRightImg(GeneralConst.HEAD_CAMP_ICON[Number(param)] ?? '', 0.5);
    } else if (type === ItemType.MATERIAL && subType === 102) this.setLCornerImg('ui_bq_sui');
    else if (type === ItemType.MATERIAL || type === ItemType.HERO_ITEM || type === ItemType.HERO_TREASURE) {
      this.setEquipCampAndAwake(subType, 0);
    } else if (type === ItemType.GENERAL_DEBRIS) {
      this.setRightImg('ui_tyzy_suipiandi');
      if (subType) this._showCamp(subType);
    } else if (GG.Config.ChosendanConfig?.[id]) this.setCornerImg('zz_zhisheng');
  }

  private _showCamp(camp: number): void {
    this.setCornerImg(GeneralConst.HEAD_CAMP_ICON[camp] ?? '', 0.5, -2, -6);
  }

  private _head(): Image {
    this.headIcon ??= this.addChildAt(centred('', ICON_SIZE - 16), this.getChildIndex(this.imgIcon) + 1);
    return this.headIcon;
  }
}

const isHead = (config: object): config is GodSoldierHeadData => 'isProp' in config;

function centred(picture: string, size: number): Image {
  const image = new Image(picture);
  image.horizontalCenter = image.verticalCenter = 0;
  image.width = image.height = size;
  return image;
}

export const itemIcon = part(ItemIcon);
