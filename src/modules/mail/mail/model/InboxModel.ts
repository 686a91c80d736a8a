import { BaseModel } from '#framework/BaseModel.ts';
import { MailMsg } from '../../records/MailMsg.ts';
import type { MailRecord } from '../../records/wire.ts';
import type { InvitationMark } from '../MailConst.ts';

/** The inbox's half of `MailModel`. It holds the pages that were loaded; the flags speak of all mails on the server. */
export class InboxModel extends BaseModel {
  private mails: MailMsg[] = [];
  /** Shown behind them: those of the connection before, until the server names them again or is found to have dropped them. */
  private before: MailMsg[] = [];
  private isReqed = false;
  private total = 0;
  private ur = false;
  private uo = false;

  override takeOver(old: this): void {
    this.before = [...old.getMailList()];
    this.total = old.total;
  }

  getMailList = (): readonly MailMsg[] => [...this.mails, ...this.before];
  getMailListLoaded = (): number => this.mails.length;
  /** Further pages have to tell what has become of the mails that were loaded before the connection was lost. */
  get isCatchingUp(): boolean {
    return this.before.length > 0;
  }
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

  /** The first page holds the newest: what the client knows beyond it comes behind. */
  loadInboxMails(records: readonly MailRecord[]): void {
    const page = records.map((record) => {
      const held = this.mailOf(record.id);
      held?.update(record);
      return held ?? new MailMsg(record);
    });
    const lists = this.isReqed ? [this.mails, page] : [page, this.mails];
    this.mails = [...new Set(lists.flat())];
    this.isReqed = true;
    // They have the same order: what stood before one that is named now is named, too, or gone.
    const last = this.before.findLastIndex((mail) => page.includes(mail));
    this.before = this.mails.length < this.total ? this.before.slice(last + 1) : [];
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
    const lives = (mail: MailMsg) => mail.getEndTime() > 0;
    const held = this.getMailList().length;
    this.mails = this.mails.filter(lives);
    this.before = this.before.filter(lives);
    const gone = held - this.getMailList().length;
    this.total -= gone;
    return gone > 0;
  }

  mailOf(id: number): MailMsg | undefined {
    return this.getMailList().find((mail) => mail.getId() === id);
  }

  private named(ids: readonly number[]): readonly MailMsg[] {
    const held = this.getMailList();
    return ids.length === 0 ? held : held.filter((mail) => ids.includes(mail.getId()));
  }
}
