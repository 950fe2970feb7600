import { BaseSystem } from '../core/registry/BaseSystem';

export interface MailData {
  handle: number;
  title: string;
  /** Server seconds. */
  times: number;
  /** 0 until it was read, and 0 until its gifts were taken. */
  type: number;
  receive: number;
}

/** Whether a mail still wants something of the player. */
export const isUnread = ({ type, receive }: MailData): boolean => !type || !receive;

/** The mailbox. */
export class MailModel extends BaseSystem {
  /** Newest first. */
  mailData: MailData[] = [];

  getUnreadMail(): boolean {
    return this.mailData.some(isUnread);
  }
}
