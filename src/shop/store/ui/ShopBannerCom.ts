import { LocationProperty } from '../../../core/host/LocationProperty';
import { GG } from '../../../core/registry/GG';
import { Touch } from '../../../engine/input/touch';
import { Component } from '../../../engine/ui/Component';
import { image } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { whole } from '../../../ui/framework/skinParts';
import { ShopType } from '../../constants/shopTypes';

const ShopBannerSkin = skin(
  'ShopBannerSkin',
  { width: 696, height: 180, touchEnabled: false },
  image('imgBanner', { ...whole }),
  image('btnBuy', { right: 20, bottom: 16, touchEnabled: true }),
);

/** The picture at a shop's head, with a way to where its money comes from. */
export class ShopBannerCom extends skinned(Component, ShopBannerSkin) {
  private _way = 0;
  private _isForEquipment = false;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.btnBuy.addEventListener(Touch.TAP, this._go, this);
  }

  set shopType(shopType: number) {
    const { banner = '', jump = 0, btnIcon = '' } = GG.Config.DuiYingStore?.[shopType] ?? {};
    const isPaid = shopType === ShopType.EN_SHOP_YUANBAO;
    this._way = jump;
    this.imgBanner.source = banner;
    this.btnBuy.source = btnIcon;
    this._isForEquipment = shopType === ShopType.EN_SHOP_EQUIP;
    if (this._isForEquipment) this.btnBuy.visible = true;
    else this.btnBuy.visible = jump > 0 && !(isPaid && LocationProperty.UnRecharge());
  }

  private _go(): void {
    // This shop's currency comes from melting equipment.
    if (this._isForEquipment) {
      GG.ViewManager.open('ShopResolveLayer');
      return;
    }
    GG.ViewManager.Guide(this._way);
    GG.ViewManager.close('ShopLayer');
  }
}

export const shopBannerCom = part(ShopBannerCom);
