import { GG } from '../../../core/registry/GG';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import type { GameEvent } from '../../../engine/base/events';
import { Touch } from '../../../engine/input/touch';
import { Component } from '../../../engine/ui/Component';
import { group, row } from '../../../engine/ui/Group';
import { LabelEvent } from '../../../engine/ui/Label';
import { palette } from '../../../engine/ui/palette';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { playerHeadItem } from '../../../shared/player/PlayerHeadItem';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { whole } from '../../../ui/framework/skinParts';
import { ChatType } from '../../constants/ChatType';
import type { ChatDataBase } from '../ChatDataBase';
import { ChatInfoData } from '../ChatInfoData';
import { followLink, openPlayer } from '../links';
import { chatLabel } from './ChatLabel';

/** Widest text; the bubble grows with it. */
const textWidth = 430;
const nameWidth = 340;
const headSize = 80;
const padding = { left: 18, right: 18, top: 12, bottom: 12 };

/** A line of somebody: his head, beside it his name over a bubble with what he says. */
const spoken = (name: string, side: 'left' | 'right', bubble: string) =>
  skin(
    name,
    { percentWidth: 100, touchThrough: true },
    playerHeadItem('playerHead', { [side]: 0, top: 0, width: headSize, height: headSize }),
    row(
      { [side]: headSize + 12, top: 0, height: 30, gap: 10, align: 'center' },
      image('online', { source: 'ui_lt_zaixian', width: 14, height: 14 }),
      label('roleNameTxt', { look: 'note', wordWrap: false, maxWidth: nameWidth }),
      label('vipLv', { look: 'note', textColor: 0xf5d061, wordWrap: false }),
    ),
    group(
      { [side]: headSize + 8, top: 34, minHeight: 50, minWidth: 60 },
      image({ source: bubble, ...whole }),
      chatLabel('contentTxt', { ...padding, maxWidth: textWidth }),
    ),
  );

class OthersLine extends skinned(Component, spoken('ChatItem1Skin', 'left', 'ui_lt_qipao_di')) {}
class OwnLine extends skinned(Component, spoken('ChatItem2Skin', 'right', 'ui_lt_qipaoziji_di')) {}

const NoticeSkin = skin(
  'ChatItem3Skin',
  { percentWidth: 100, touchThrough: true },
  image({ source: 'ui_lt_gonggao', ...whole }),
  label('roleNameTxt', { look: 'note', left: 24, right: 24, top: 8, bottom: 8, textAlign: 'center' }),
);
class NoticeLine extends skinned(Component, NoticeSkin) {}

const [usualColor, ofOtherServers] = [palette.light, 0xebc892];

/** One line of the chat window: somebody else's, the player's own, or a notice. Only what it needs is ever built. */
export class ChatItem extends ItemRenderer<ChatDataBase> {
  private _others: OthersLine | undefined;
  private _own: OwnLine | undefined;
  private _notice: NoticeLine | undefined;
  private _shown: Component | undefined;

  constructor() {
    super();
    this.percentWidth = 100;
  }

  protected override dataChanged(): void {
    const { data: line } = this;
    if (line.type === undefined) return;
    if (!(line instanceof ChatInfoData) || line.IsTipType()) this._showNotice(line);
    else if (line.isOwn) this._showOwn(line);
    else this._showOthers(line);
  }

  private _attach(content: Component): void {
    if (this._shown === content) return;
    this._shown?.removeFromParent();
    this._shown = this.addChild(content);
  }

  private _showNotice(line: ChatDataBase): void {
    if (!this._notice) {
      this._notice = new NoticeLine();
      this._notice.roleNameTxt.addEventListener(LabelEvent.LINK, this._followLink, this);
    }
    this._notice.roleNameTxt.textFlow = TextFlowMaker.generateTextFlow(line.str + GG.Chat.analyzeCn(line));
    this._attach(this._notice);
  }

  private _showOwn(line: ChatInfoData): void {
    if (!this._own) this._own = this._listen(new OwnLine());
    this._own.roleNameTxt.text = line.name;
    this._own.online.visible = true;
    this._describe(this._own, line, GG.actorModel.vipLv);
  }

  private _showOthers(line: ChatInfoData): void {
    if (!this._others) {
      this._others = this._listen(new OthersLine());
      this._others.playerHead.addEventListener(Touch.TAP, () => openPlayer((this.data as ChatInfoData).id));
      this._others.roleNameTxt.addEventListener(LabelEvent.LINK, ({ data }) => openPlayer(data as string));
    }
    const { id, name, online, vip } = line;
    this._others.roleNameTxt.textFlow = [{ text: name, style: { underline: true, href: `event:${id}` } }];
    this._others.online.visible = online;
    this._describe(this._others, line, vip);
  }

  private _listen<T extends OwnLine>(content: T): T {
    content.contentTxt.addEventListener(LabelEvent.LINK, this._followLink, this);
    return content;
  }

  private _describe(content: OwnLine, line: ChatInfoData, vip: number): void {
    const { sex, avatarid, type, str } = line;
    content.vipLv.text = `vip${vip}`;
    content.playerHead.SetHeadInfo(sex, avatarid);
    const link = GG.Chat.analyzeCn(line);
    const text = content.contentTxt;
    text.textColor = type === ChatType.Kuafu ? ofOtherServers : usualColor;
    if (link || type === ChatType.NormalPublic) text.textFlow = TextFlowMaker.generateTextFlow(str + link);
    else text.text = str;
    this._attach(content);
  }

  private _followLink({ data }: GameEvent): void {
    if (!followLink(data as string, this.data)) openPlayer(data as string);
  }
}
