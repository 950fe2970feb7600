import { ResDataPath } from '../../../assets/ResDataPath';
import { ItemConfig } from '../../../config/ItemConfig';
import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { DateUtils } from '../../../core/time/DateUtils';
import { GameServer } from '../../../core/time/GameServer';
import { button } from '../../../engine/ui/Button';
import type { ListItemEvent } from '../../../engine/ui/events';
import { column, grid, group, row } from '../../../engine/ui/Group';
import { rowList } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { generalShowPanel } from '../../../shared/general/GeneralShowPanel';
import { showPlayer } from '../../../shared/player/showPlayer';
import { BaseView } from '../../../ui/framework/BaseView';
import { inMiddle } from '../../../ui/framework/growing';
import { pageSkin } from '../../../ui/framework/pageSkin';
import { WindowBgType } from '../../../ui/framework/WindowBgType';
import { powerLabel } from '../../../ui/widgets/attr/PowerLabel';
import { createClip, type UiClip } from '../../../ui/widgets/clips';
import { itemBase } from '../../../ui/widgets/item/ItemBase';
import { ownedOverNeeded } from '../../../ui/widgets/price/costTexts';
import { panel } from '../../../ui/widgets/small/panel';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import type { TitleRow } from '../../tables';
import { groupTitles, type TitleGroup } from '../titleGroups';
import { roleTitleListItem } from './roleTitleListItem';

/** Left edge of the button: in the middle, or beside the cost. */
const [centred, besideCost] = [277, 442];

const RoleTitleSkin = pageSkin(
  'RoleTitleSkin',
  ...inMiddle(
    0,
    500,
    image({ source: 'ui_js_zhandi', x: 120, y: 60, width: 480, height: 440 }),
    generalShowPanel('generalShow', { x: 360, y: 440 }),
    image('imgStyle', { horizontalCenter: 0, y: 34 }),
    group('Eff', { x: 360, y: 110, width: 0, height: 0 }),
    row(
      { gap: 8, align: 'center', x: 28, y: 20 },
      label({ text: '已激活', look: 'note' }),
      label('activeCountLabel', { wordWrap: false }),
    ),
    powerLabel('powerLabel', { horizontalCenter: 0, y: 486 }),
    rowList('list', { gap: 10, horizontalCenter: 0, y: 552, height: 264, itemRenderer: roleTitleListItem }),
    panel(
      { x: 12, y: 826, width: 696, height: 96 },
      column(
        { gap: 2, align: 'center', horizontalCenter: 0, verticalCenter: 0 },
        grid('Values', { columns: 3, horizontalGap: 44 }),
        label('SpecialDes', { wordWrap: false, textColor: 0x66d266 }),
      ),
    ),
    row(
      'groupItem',
      { gap: 16, align: 'center', x: 60, y: 944 },
      itemBase('item', { height: 90 }),
      column({ gap: 8 }, label('nameLabel', { wordWrap: false }), label('itemNum', { wordWrap: false })),
    ),
    row(
      'Time',
      { gap: 8, width: 166, justify: 'center', y: 936 },
      label({ text: '时限' }),
      label('timeT', { wordWrap: false }),
    ),
    button('activeBtn', { y: 974, width: 166, height: 68 }),
  ),
);

type Step = 'activate' | 'wear' | 'takeOff';

const successes: Readonly<Record<Step, string>> = {
  activate: '恭喜您，成功激活称号',
  wear: '成功佩戴称号',
  takeOff: '成功卸下称号',
};

/** The titles: the player looks at them, activates them and shows one of them over his head. */
export class RoleTitlePanel extends skinned(BaseView, RoleTitleSkin) {
  static override TITLE = '称号';
  static override NAME = '称号';
  static override ICON = 'sz_ch';
  static override BG = WindowBgType.BG2;
  static override OPENID = DeblockingType.TYPE_34;

  private _title: TitleRow | undefined;
  /** The last request, whose success is to be shown. */
  private _asked: { step: Step; title: number } | undefined;
  private _clip: UiClip | undefined;

  override OnOpen(): void {
    this.AddItemClick(this.list, this._onItemClick);
    this.AddClick(this.activeBtn, this._onClick);
    this.observe(MessageDef.ROLE_TITLE_UPDATE, this._tellSuccess);
    this._asked = undefined;
    this._title = this._sorted()[0]?.titles[0];
    this.follow(this._show);
    this.follow(() => showPlayer(this.generalShow));
    this.AddTimer(1000, 0, this.UpdateTime);
  }

  override OnClose(): void {
    this.generalShow.CleanAvatar();
    this._clip?.destory();
    this._clip = undefined;
  }

  /** The time left, or how long the title would last. */
  UpdateTime(): void {
    if (!this._title) return;
    const { skinid, time } = this._title;
    const own = GG.UserTitle.getOwnList().find(({ titleid }) => titleid === skinid);
    if (!time) this.timeT.text = '永久';
    else if (!own?.titleEndTime) this.timeT.text = DateUtils.format_7(1000 * time);
    else this.timeT.text = DateUtils.format_16(Math.max(0, 1000 * own.titleEndTime - GameServer.serverTimeMilli));
  }

  private _sorted(): TitleGroup[] {
    const state = {
      isOwned: ({ skinid }: TitleRow) => GG.UserTitle.HasDress(skinid),
      hasItem: (title: TitleRow) => GG.UserTitle.HasItem(title),
    };
    return groupTitles(GG.UserTitle.GetSkinConfig(), state, this._title);
  }

  /** A tap in an open group chooses a title, on another group it opens that one. */
  private _onItemClick({ item, itemRenderer }: ListItemEvent<TitleGroup>): void {
    const { ChooseList } = itemRenderer as roleTitleListItem;
    this._title = item.chosen ? ChooseList.selectedItem : item.titles[0];
    this.follow(this._show);
  }

  private _tellSuccess(): void {
    const { _asked: asked } = this;
    if (!asked) return;
    const isWorn = GG.UserTitle.getWearId() === asked.title;
    const reached = { activate: GG.UserTitle.HasDress(asked.title), wear: isWorn, takeOff: !isWorn };
    if (!reached[asked.step]) return;
    this._asked = undefined;
    GG.UserTips.InfoTip2(successes[asked.step]);
  }

  private _show(): void {
    const groups = this._sorted();
    this.list.dataProvider = groups;
    if (!this._title) return;
    const { attrpower = [], persantdec = '', skinid } = this._title;
    UIHelper.SetGroupAttrs(this.Values, attrpower);
    UIHelper.SetVisible(this.SpecialDes, Boolean(persantdec));
    this.SpecialDes.text = persantdec;
    this.powerLabel.text = ItemConfig.CalcAttrScoreValue(attrpower);
    const count = groups.reduce((sum, { titles }) => sum + titles.length, 0);
    this.activeCountLabel.text = `${GG.UserTitle.GetActiveDressCount()}/${count}`;
    this._showPicture(this._title);
    this._showCost(this._title, GG.UserTitle.HasDress(skinid));
    this.UpdateTime();
  }

  private _showPicture({ icon, dynamic, scale = 1 }: TitleRow): void {
    this.imgStyle.visible = !dynamic;
    this.Eff.visible = Boolean(dynamic);
    this.imgStyle.scaleX = this.imgStyle.scaleY = this.Eff.scaleX = this.Eff.scaleY = scale;
    if (!dynamic) {
      this.imgStyle.source = ResDataPath.GetTitleFullPath(icon);
      return;
    }
    this._clip ??= this.Eff.addChild(createClip(false));
    this._clip.loadFile(ResDataPath.GetTitleMCPath(icon));
  }

  private _showCost({ skinid, itemid }: TitleRow, isOwned: boolean): void {
    const isWorn = GG.UserTitle.getWearId() === skinid;
    this.groupItem.visible = !isOwned && Boolean(itemid);
    this.activeBtn.visible = isOwned || Boolean(itemid);
    this.activeBtn.x = this.Time.x = this.groupItem.visible ? besideCost : centred;
    this.activeBtn.label = isWorn ? '卸下' : isOwned ? '佩戴' : '激活';
    if (!itemid) return;
    const item = GG.GetItem(itemid.id);
    this.item.setDataByConfig(item);
    this.item.isShowName(false);
    this.nameLabel.text = item?.name;
    this.itemNum.textFlow = ownedOverNeeded(GG.UserBag.GetCount(itemid.id), itemid.count);
  }

  private _onClick(): void {
    if (!this._title) return;
    const { skinid: title, itemid } = this._title;
    if (GG.UserTitle.HasDress(title)) {
      const isWorn = GG.UserTitle.getWearId() === title;
      this._asked = { step: isWorn ? 'takeOff' : 'wear', title };
      GG.UserTitle.changDress(isWorn ? 0 : title);
    } else if (itemid && GG.UserBag.GetCount(itemid.id) >= itemid.count) {
      this._asked = { step: 'activate', title };
      GG.UserTitle.SendActiveDress(title);
    } else {
      this._asked = undefined;
      GG.UserTips.ErrorTip('道具不足，无法激活');
    }
  }
}
