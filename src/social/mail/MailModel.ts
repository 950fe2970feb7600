import { MessageDef } from '../../core/events/MessageDef';
import type { RewardEntry } from '../../core/helpers/Util';
import { toRewards } from '../../core/money/toRewards';
import { BaseSystem } from '../../core/registry/BaseSystem';
import { GG } from '../../core/registry/GG';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import { BagFullTipsPanel } from '../../shared/items/BagFullTipsPanel';

export interface MailData {
  handle: number;
  /** Markup of the server, as the text is. */
  title: string;
  /** Server seconds. */
  times: number;
  /** 0 until it was read, and 0 until its gifts were taken. */
  type: number;
  receive: number;
  /** Its gifts need no room in the bag. */
  isMoney?: boolean | undefined;
  /** Gifts and text come when the player opens the mail. */
  item: RewardEntry[];
  text: string;
}

function mailOf(header: Sproto['mail_data'] = {}, text = '', item: RewardEntry[] = []): MailData {
  const { handle = 0, title = '', times = 0, type = 0, receive = 0, isMoney } = header;
  return { handle, title, times, type, receive, isMoney, item, text };
}

/** The mailbox. What was read and taken only the server says. */
export class MailModel extends BaseSystem {
  /** Newest first, until the player looks at them. */
  mailData: MailData[] = [];
  /** The mail that the player opened last. */
  currentMailHandle = 0;

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_mail_init_info, ({ mailData = [] }) => {
      this.mailData = mailData.map((header) => mailOf(header)).sort((one, other) => other.times - one.times);
      this._changed();
    });
    this.regNetMsg(S2cProtocol.sc_mail_add_info, ({ mailData }) => {
      this.mailData.unshift(mailOf(mailData));
      this._changed();
    });
    this.regNetMsg(S2cProtocol.sc_mail_delete, ({ handle = 0 }) => {
      const index = this._indexOf(handle);
      if (index < 0) return;
      this.mailData.splice(index, 1);
      this._changed();
    });
    this.regNetMsg(S2cProtocol.sc_mail_update_info, this._update);
    this.regNetMsg(S2cProtocol.sc_mail_detailed_info, this._showContent);
  }

  /** The mail opens when its content has come. */
  sendMailContentData(handle: number): void {
    this.Rpc(C2sProtocol.cs_mail_get_content, { handle });
  }

  /** Takes the gifts of these mails. */
  sendGetItem(handles: number[]): void {
    if (handles.length) this.Rpc(C2sProtocol.cs_mail_get_reward, { handle: handles });
  }

  getMailDataByHandle(handle: number): MailData | null {
    return this.mailData[this._indexOf(handle)] ?? null;
  }

  getCurrentMail(): MailData | null {
    return this.getMailDataByHandle(this.currentMailHandle);
  }

  /** Those whose gifts still wait, from the end of the list on. */
  getMailByReceive(): MailData[] {
    return this.mailData.filter(({ receive }) => !receive).reverse();
  }

  /** Whether any mail still wants something of the player. */
  getUnreadMail(): boolean {
    return this.mailData.some(({ type, receive }) => !type || !receive);
  }

  private _indexOf(handle: number): number {
    return this.mailData.findIndex((mail) => mail.handle === handle);
  }

  private _update({ updateData = [], showWarnBagSpace }: Sproto['sc_mail_update_info_request']): void {
    for (const { handle = 0, type = 0, receive = 0 } of updateData) {
      const mail = this.getMailDataByHandle(handle);
      if (mail) GG.MessageCenter.dispatch(MessageDef.OPEN_MAIL, Object.assign(mail, { type, receive }));
    }
    // There may be some room, and yet too little for all that the mail holds.
    if (showWarnBagSpace && BagFullTipsPanel.Open()) GG.UserTips.InfoTip('背包空间不足，请先清理背包');
    GG.MessageCenter.dispatch(MessageDef.MAIL_GET_ITEM);
    this._changed();
  }

  private _showContent({ mailData, text, rewardData }: Sproto['sc_mail_detailed_info_request']): void {
    const mail = mailOf(mailData, text, toRewards(rewardData));
    const index = this._indexOf(mail.handle);
    if (index < 0) return;
    this.mailData[index] = mail;
    this.currentMailHandle = mail.handle;
    GG.ViewManager.open('MailDetailedWin');
    GG.MessageCenter.dispatch(MessageDef.OPEN_MAIL, mail);
    this._changed();
  }

  private _changed(): void {
    GG.MessageCenter.dispatch(MessageDef.MAIL_DATA_CHANGE);
  }
}
