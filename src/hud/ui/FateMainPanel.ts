import { ResDataPath } from '../../assets/ResDataPath';
import { GG } from '../../core/registry/GG';
import { Ease, Tween } from '../../engine/time/tween';
import { group } from '../../engine/ui/Group';
import { image, label } from '../../engine/ui/parts';
import { skin, skinned } from '../../engine/ui/skin';
import { BaseEuiView } from '../../ui/framework/BaseEuiView';
import { LayerManager } from '../../ui/framework/LayerManager';
import { newsHint, newsPlace, shade } from '../../ui/framework/skinParts';
import { createClip } from '../../ui/widgets/clips';

const centre = { horizontalCenter: 0, verticalCenter: 0 } as const;
const [bannerWidth, bannerHeight] = [720, 300];

const FateMainSkin = skin(
  'FateMainSkin',
  {},
  shade(0.7),
  image('imgBg', {
    source: 'ui_gnkq_di',
    ...newsPlace,
    width: bannerWidth,
    height: bannerHeight,
    anchorOffsetX: bannerWidth / 2,
    anchorOffsetY: bannerHeight / 2,
  }),
  group(
    { width: 720, height: 420, ...newsPlace },
    image('imgCloud1', { source: 'ui_gnkq_yun1', y: 226, width: 50, height: 25 }),
    image('imgCloud2', { source: 'ui_gnkq_yun2', y: 226, width: 50, height: 25, scaleX: -1, anchorOffsetX: 50 }),
    group(
      'gpOpen',
      { ...centre, width: 140, height: 140, anchorOffsetX: 70, anchorOffsetY: 70 },
      image('imgIcon', { ...centre, width: 120, height: 120 }),
    ),
    label('labTitle', { text: '新功能开启', look: 'title', size: 36, horizontalCenter: 0, top: 78 }),
    label('labText', { look: 'heading', size: 30, horizontalCenter: 0, top: 296 }),
    group('gpEffect', { ...centre, width: 140, height: 140, touchEnabled: false }),
  ),
  newsHint(),
);

/** Celebrates functions that have just opened, one after the other. */
export class FateMainPanel extends skinned(BaseEuiView, FateMainSkin) {
  static override LAYER_LEVEL = LayerManager.UI_Popup;

  override readonly resumes = true;
  private readonly _indexes: number[] = [];

  override OnOpen(): void {
    this.AddClick(this, this._showNext);
    this._enter();
  }

  /** What opens while the panel is open joins the others. */
  override OnResume(indexes: readonly number[] = []): void {
    super.OnResume();
    this._indexes.push(...indexes);
    this._show();
  }

  override OnClose(): void {
    const { imgBg, gpOpen, labTitle, labText, imgCloud1, imgCloud2 } = this;
    for (const moving of [this, imgBg, gpOpen, labTitle, labText, imgCloud1, imgCloud2]) Tween.removeTweens(moving);
  }

  private _showNext(): void {
    this._indexes.shift();
    if (this._indexes.length) this._show();
    else this.CloseSelf();
  }

  private _show(): void {
    const row = GG.Config.FuncNoticeConfig[this._indexes[0] ?? 0];
    this.labText.text = row?.des1 ?? '';
    this.imgIcon.source = row ? ResDataPath.GetBeginsFunstionPath(row.pid) : '';
  }

  private _enter(): void {
    const { imgBg, gpOpen, labTitle, labText, imgCloud1, imgCloud2 } = this;
    for (const small of [imgBg, gpOpen]) small.scaleX = small.scaleY = 0;
    for (const hidden of [labTitle, labText, imgCloud1, imgCloud2]) hidden.alpha = 0;
    imgCloud1.x = 270;
    imgCloud2.x = 410;
    Tween.get(imgBg).to({ scaleX: 1, scaleY: 1 }, 300, Ease.backOut);
    Tween.get(gpOpen).wait(500).to({ scaleX: 1, scaleY: 1 }, 100, Ease.backOut);
    for (const text of [labTitle, labText]) Tween.get(text).wait(500).to({ alpha: 1 }, 300);
    Tween.get(imgCloud1).wait(700).to({ x: 241, alpha: 1 }, 500);
    Tween.get(imgCloud2).wait(700).to({ x: 430, alpha: 1 }, 500);
    Tween.get<FateMainPanel>(this).wait(700).call(this._shine, this);
  }

  private _shine(): void {
    const clip = this.gpEffect.addChild(createClip());
    clip.x = this.gpEffect.width / 2;
    clip.y = this.gpEffect.height / 2;
    clip.loadUIEft('eff_ui_tishi_gn');
  }
}
