/*
 * Announces a joint skill with a name plate, two portraits and two clips, then closes itself.
 * OnOpen looks up the combination by skill id, fills the pictures, starts the clips and tweens the
 * three parts at once. The panel ends with the clip in heJiEffect2 or with the time limit,
 * whichever comes first. OnClose stops clips and tweens before the base class runs the waiting
 * callback.
 */
import { ResDataPath } from '../../../assets/ResDataPath';
import { GG } from '../../../core/registry/GG';
import type { DisplayObject } from '../../../engine/display/DisplayObject';
import { getStage } from '../../../engine/display/Stage';
import { Ease, Tween } from '../../../engine/time/tween';
import { group } from '../../../engine/ui/Group';
import type { Image } from '../../../engine/ui/Image';
import { image } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { GeneralConst } from '../../../general/constants/GeneralConst';
import { GeneralModelType } from '../../../general/constants/GeneralModelType';
import { BattleSplash } from './BattleSplash';
import { ClipShow } from './ClipShow';

const LONGEST = 3800;
/** Of a general whom the player does not have. */
const USUAL_STAR = 2;
const FADE = 1000;
const FOLD_AT = 700;
const [DESIGN_WIDTH, DESIGN_HEIGHT] = [720, 1280];

const head = { width: 160, height: 220 } as const;
/**
 * Half of 160 by 220, so the portraits scale and fold about their middle.
 */
const about = { anchorOffsetX: 80, anchorOffsetY: 110 } as const;

const hejiPanelSkin = skin(
  'hejiPanelSkin',
  {},
  group('heJiEffect2', { x: 0, y: 0 }),
  group('heJiEffect1', { x: 0, y: 0 }),
  group('skillGroup', { anchorOffsetY: 101 }, image('skillNameBg', { width: 300, height: 202 })),
  group(about, image('imgBg1', head), image('imgGeneral1', head)),
  group(about, image('imgBg2', head), image('imgGeneral2', head)),
);

/** One moment of a part. */
class ObjectTrans {
  constructor(
    readonly alpha = 1,
    readonly posX = 0,
    readonly posY = 0,
    readonly scaleX = 1,
    readonly scaleY = 1,
  ) {}
}

/** Fades to its end, and folds flat there. */
function move(part: DisplayObject, from: ObjectTrans, to: ObjectTrans): void {
  Tween.removeTweens(part);
  Object.assign(part, { alpha: from.alpha, x: from.posX, y: from.posY, scaleX: from.scaleX, scaleY: from.scaleY });
  Tween.get(part).to({ alpha: to.alpha, x: to.posX, y: to.posY }, FADE, Ease.quartOut);
  // A second tween on the same part: the scale holds for 700 ms and then goes to its end within
  // 300, so both tweens finish at 1000.
  Tween.get(part)
    .wait(FOLD_AT)
    .to({ scaleX: to.scaleX, scaleY: to.scaleY }, FADE - FOLD_AT);
}

/** Two generals join forces: their skill follows. */
export class HeJiEffectPanel extends skinned(BattleSplash, hejiPanelSkin) {
  private readonly _show = new ClipShow();

  protected override initUI(): void {
    this.addBackdrop();
  }

  override OnOpen(skillId: number): void {
    super.OnOpen();
    this.AddTimer(LONGEST, 1, this.CloseSelf);
    const row = GG.GeneralModel.GetModel(GeneralModelType.CombSkill).GetCombConfig(skillId);
    this.skillNameBg.source = row?.icon ?? '';
    const [first, second] = row?.Combination ?? [];
    showGeneral(this.imgBg1, this.imgGeneral1, first);
    showGeneral(this.imgBg2, this.imgGeneral2, second);
    this._playClips();
    const [plate, left, right] = this._parts;
    // Scale y ends at 0, which makes each part vanish. The plate stops at 224.5 and is 300 * 0.7 =
    // 210 wide, so it reaches 434.5; the left portrait, 60 to either side of 497, begins at 437.
    move(plate, new ObjectTrans(0, 204.5, 420, 0.7, 0.7), new ObjectTrans(1, 224.5, 420, 0.7, 0));
    move(left, new ObjectTrans(0, 497, 420, 0.75, 0.75), new ObjectTrans(1, 497, 420, 0.75, 0));
    move(right, new ObjectTrans(0, 641, 420, 0.75, 0.75), new ObjectTrans(1, 641, 420, 0.75, 0));
  }

  override OnClose(): void {
    this._show.clean();
    for (const part of this._parts) Tween.removeTweens(part);
    super.OnClose();
  }

  private get _parts() {
    // The portrait groups have no name in the skin, so they are reached through their pictures.
    // OnOpen relies on this order.
    return [this.skillGroup, this.imgGeneral1.parent!, this.imgGeneral2.parent!] as const;
  }

  private _playClips(): void {
    const { stageWidth, stageHeight } = getStage();
    // The larger ratio counts: a stage of 720 by 1440 gives 2 * max(1, 1.125) = 2.25.
    const size = 2 * Math.max(stageWidth / DESIGN_WIDTH, stageHeight / DESIGN_HEIGHT);
    this._show.play(this.heJiEffect1, (clip) => {
      Object.assign(clip, { x: 600, y: 440 });
      clip.loadFile(`${ResDataPath.ROOT_MOVIE}ui/hejidonghua1`, true, 1);
    });
    this._show.play(
      this.heJiEffect2,
      (clip) => {
        Object.assign(clip, { x: 360, y: 440, scaleX: size, scaleY: size });
        clip.loadFile(`${ResDataPath.ROOT_MOVIE}ui/hejidonghua2`, true, 1);
      },
      () => this.CloseSelf(),
    );
  }
}

function showGeneral(frame: Image, head: Image, id: number | undefined): void {
  const { GeneralModel, Config } = GG;
  // No info on the general, or a star of 0, falls back to USUAL_STAR below; without an id both
  // pictures are emptied.
  const star = id && GeneralModel.GetActPetInfo(GeneralModel.GetDbidFromOutbound(id))?.mstar;
  frame.source = id ? GeneralConst.GetHandBookIconBottomByStarLv(star || USUAL_STAR) : '';
  const picture = id && Config.petBiographyConfig[id]?.tjicon;
  head.source = picture ? ResDataPath.GetGeneralHandbookHeadImgPath(picture) : '';
}
