import { ResDataPath } from '../../../assets/ResDataPath';
import { Deblocking } from '../../../core/deblocking/Deblocking';
import { LocationProperty } from '../../../core/host/LocationProperty';
import { GG } from '../../../core/registry/GG';
import { group } from '../../../engine/ui/Group';
import { Image, ImageEvent } from '../../../engine/ui/Image';
import { skin, skinned } from '../../../engine/ui/skin';
import { isRecruitingLuckier } from '../../../general/recruitCost';
import { TagType } from '../../../redpoint/constants/TagType';
import { GeneralShowPanel } from '../../../shared/general/GeneralShowPanel';
import { BaseView } from '../../../ui/framework/BaseView';
import { redPoint } from '../../../ui/framework/skinParts';
import { createClip } from '../../../ui/widgets/clips';
import { CityBodyType, type CityBuildingRow } from '../tables';
import { cImage } from './CImage';

/** What the dots of the buildings stand for. */
const redPointTagMap: Readonly<Record<number, TagType>> = {
  1: TagType.Zhengzhan,
  2: TagType.Ranking,
  3: TagType.Arenas,
  5: TagType.Instance,
  7: TagType.Boss,
  8: TagType.Treasure,
  9: TagType.GeneralComp,
};

/** Values of `locktype`. Buildings with another one are hidden while their function is locked. */
const [withLock, inGrey] = [2, 3];
/** Where generals are recruited. */
const recruiting = 8;
/** The arena does not stand in the middle of its picture. */
const [arena, arenaLean] = [3, 20];
/** People are smaller than houses. */
const figureScale = 0.55;
/** Between the corner of the name plate and its dot. */
const dotDistance = 25;

const NewMainCityBuildSkin = skin(
  'NewMainCityBuildSkin',
  { touchEnabled: true, touchThrough: true, touchChildren: false },
  cImage('build'),
  // Shown once the building's picture has loaded.
  group('signs', { visible: false }, cImage('lockImg', { source: 'tyzy_suo' }), cImage('tag'), redPoint({})),
);

/** A building of the painted city, or somebody who lives there. */
export class NewMainCityBuild extends skinned(BaseView, NewMainCityBuildSkin) {
  private readonly _effect = createClip(false);

  constructor(readonly info: CityBuildingRow) {
    super();
    [this.x, this.y] = info.points;
    this.name = `building${info.id}`;
  }

  override OnOpen(): void {
    const { tagpoints, points, effname, id } = this.info;
    this.tag.x = tagpoints[0] - points[0];
    this.tag.y = tagpoints[1] - points[1];
    this.redPoint.x = this.tag.x + dotDistance;
    this.redPoint.y = this.tag.y + dotDistance;
    this.addChildAt(this._effect, 1);
    if (effname) this._effect.loadUIEftLoop(effname);
    this.follow(this.onUpdateState);
    this._addBody();
    if (id !== recruiting) return;
    const luck = this.signs.addChild(Object.assign(new Image('ui_xszm_zmglts'), { x: 200, y: 6 }));
    this.follow(() => {
      luck.visible = isRecruitingLuckier();
    });
  }

  override OnClose(): void {
    this._effect.destory();
  }

  /** Leads to the building's function, or tells what is missing. */
  onBuildClick(): void {
    const { jumpview, openid } = this.info;
    if (jumpview && Deblocking.Check(openid)) GG.ViewManager.Guide(jumpview);
  }

  onUpdateState(): void {
    const { openid, locktype, tagmodel, id } = this.info;
    const isOpen = Deblocking.IsDeblocking(openid);
    this._showPicture(isOpen);
    this.lockImg.visible = !isOpen && locktype === withLock;
    this.tag.source = tagmodel ? `${tagmodel}${isOpen ? '' : '_s'}` : '';
    this._effect.visible = isOpen;
    const tag = redPointTagMap[id];
    if (isOpen && tag) this.registerTag(tag, this.redPoint);
  }

  private _showPicture(isOpen: boolean): void {
    const { etype, model, locktype } = this.info;
    if (etype !== CityBodyType.Picture) return;
    if (isOpen || locktype === withLock) this.build.source = ResDataPath.GetNewMainCityImgPaht(model);
    else if (locktype === inGrey) this.build.source = ResDataPath.GetNewMainCityImgPaht(`${model}_s`);
    else this._showSigns(0, 0);
  }

  private _addBody(): void {
    const { build } = this;
    const { etype, model } = this.info;
    if (etype === CityBodyType.Picture) {
      build.pixelHitTest = !LocationProperty.SmallSys();
      const showSigns = () => this._showSigns(build.texture?.width ?? 0, build.texture?.height ?? 0);
      this.AddEvent(ImageEvent.COMPLETE, showSigns, this, build);
      if (build.texture) showSigns();
    } else if (etype === CityBodyType.Clip) {
      const clip = createClip();
      this.addChildAt(clip, 0);
      clip.loadFile(ResDataPath.GetUIEffePath(model), true, -1, () => this._showSigns(clip.width, clip.height), this);
    } else if (etype === CityBodyType.Figure) {
      const figure = this.addChildAt(new GeneralShowPanel(), 0);
      figure.scaleX = figure.scaleY = figureScale;
      figure.SetUpdateAvatarId(model);
      this._showSigns(0, 0);
    }
  }

  /** The building's picture has loaded, so that its size is known. */
  private _showSigns(width: number, height: number): void {
    this.lockImg.x = Math.floor((width - this.lockImg.width) / 2);
    this.lockImg.y = Math.floor((height - this.lockImg.height) / 2);
    this._effect.x = Math.floor(width / 2) + (this.info.id === arena ? arenaLean : 0);
    this._effect.y = Math.floor(height / 2);
    this.signs.visible = true;
  }
}
