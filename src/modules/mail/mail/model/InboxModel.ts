import { BaseModel } from '#framework/BaseModel.ts';
import { MailMsg } from '../../records/MailMsg.ts';
import type { MailRecord } from '../../records/wire.ts';
import type { InvitationMark } from '../MailConst.ts';

/** The inbox's half of `MailModel`. It holds the pages that were loaded; the flags speak of all mails on the server. */
export class InboxModel extends BaseModel {
  private mails: MailMsg[] = [];
  private isReqed = false;
  private total = 0;
  private ur = false;
  private uo = false;

  getMailList = (): readonly MailMsg[] => this.mails;
  getMailListLoaded = (): number => this.mails.length;
  getIsReqed = (): boolean => this.isReqed;
  getTotal = (): number => this.total;
  getHasUnRead = (): boolean => this.ur;
  getHasUnGet = (): boolean => this.uo;
  hasUnRead = (): boolean => this.ur || this.mails.some((mail) => !mail.getIsRead());

  setTotal(total: number): void {
    this.total = total;
  }

  setHasUnReadByNum(flag: number | undefined): void {
    this.ur = flag === 1;
  }

  setHasUnGetByNum(flag: number | undefined): void {
    this.uo = flag === 1;
  }

  loadInboxMails(records: readonly MailRecord[]): void {
    this.isReqed = true;
    for (const record of records) {
      const held = this.mailOf(record.id);
      if (held) held.update(record);
      else this.mails.push(new MailMsg(record));
    }
  }

  /** The first of them ends on top. */
  pushInboxMails(records: readonly MailRecord[] = []): void {
    for (const record of records.toReversed()) {
      const held = this.mailOf(record.id);
      if (held) {
        held.update(record);
        continue;
      }
      const mail = new MailMsg(record);
      this.mails.unshift(mail);
      this.uo ||= mail.getIsAttach();
      this.ur = true;
      this.total += 1;
    }
  }

  /** No ids mean all. */
  setMailRead(ids: readonly number[]): void {
    for (const mail of this.named(ids)) mail.setIsRead(true);
    if (ids.length === 0) this.ur = false;
  }

  setMailGot(ids: readonly number[]): void {
    this.setMailRead(ids);
    for (const mail of this.named(ids)) mail.setIsGot(true);
    if (ids.length === 0) this.uo = false;
  }

  setInvitionState(id: number, answer: InvitationMark): void {
    const invitation = this.mailOf(id)?.getLiRes();
    if (invitation) invitation.mark = answer;
  }

  /** True if any went. */
  protected dropExpiredMails(): boolean {
    const held = this.mails.length;
    this.mails = this.mails.filter((mail) => mail.getEndTime() > 0);
    const gone = held - this.mails.length;
    this.total -= gone;
    return gone > 0;
  }

  mailOf(id: number): MailMsg | undefined {
    return this.mails.find((mail) => mail.getId() === id);
  }

  private named(ids: readonly number[]): readonly MailMsg[] {
    return ids.length === 0 ? this.mails : this.mails.filter((mail) => ids.includes(mail.getId()));
  }
}
