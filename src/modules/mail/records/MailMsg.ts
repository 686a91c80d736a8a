/*
 * Wraps the record of a mail and answers with its texts, attachments and state. Texts come from a
 * template in `MailConfig` where the kind of sender has one, or else from the record. `update`
 * merges later records into the first, while the remaining life and an invitation are kept as
 * objects of their own because they run against the clock.
 */
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { formatStock } from '#common/text/numbers.ts';
import { escapeMarkup } from '#engine/text/markup.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { MailSenderType } from '../mail/MailConst.ts';
import { Lifetime } from './Lifetime.ts';
import { LiResVo } from './LiResVo.ts';
import { MailConfig } from './MailConfig.ts';
import type { MailRecord } from './wire.ts';

/** The template whose second value lists what was lost: "3:500;4:200;". */
const lossesTemplate = 62;

/**
 * "3:500;4:200;" splits into two pairs and an empty rest, which the check for length 2 drops. Each
 * pair becomes the name of the item and a coloured negative amount, joined by commas.
 */
const lossesAsMarkup = (pairs: string): string =>
  pairs
    .split(';')
    .map((pair) => pair.split(':'))
    .filter((pair) => pair.length === 2)
    .map(([id = '', amount]) => {
      const lost = formatStock(Number(amount));
      return `${escapeMarkup(ItemConfig.getItemName(id))} <font color='0xBF4949'>-${lost}</font>`;
    })
    .join(', ');

/**
 * Mails of the operators get only a sender here, so their title and content come from the record.
 * For a kind of sender not named here the result is undefined and all three texts do.
 */
function templateOf({
  ty,
  tid = 0,
}: MailRecord): { title?: string; content?: string; sendname?: string | undefined } | undefined {
  if (ty === MailSenderType.SYSTEM || ty === MailSenderType.LEAGUEINVITE) return MailConfig.getSysMail(tid);
  if (ty === MailSenderType.ACTIVITY) return MailConfig.getActivity(tid);
  return ty === MailSenderType.BACKGROUND ? { sendname: MailConfig.sendName } : undefined;
}

/** A mail of the inbox. */
export class MailMsg {
  private record: MailRecord;
  private life = new Lifetime();
  private liRes: LiResVo | undefined;

  constructor(record: MailRecord) {
    this.record = record;
    this.update(record);
  }

  update(record: MailRecord): void {
    // The spread makes a new object, so `setIsRead` and `setIsGot` do not write into the caller's
    // record. Keys missing from a later record keep their values.
    this.record = { ...this.record, ...record };
    // A record without `ep` must not restart the life, which would otherwise begin again at 0.
    if (record.ep !== undefined) this.life = new Lifetime(record.ep);
    if (!record.liRes) return;
    // No `cd` is passed on here, so the time to answer an invitation already held runs on.
    if (this.liRes) this.liRes.update(record.liRes);
    else this.liRes = new LiResVo(record.liRes);
  }

  get tid(): number | undefined {
    return this.record.tid;
  }

  getId(): number {
    return this.record.id;
  }

  getTitle(): string {
    // An empty title in the template still counts as one; the record steps in only if there is
    // none.
    return templateOf(this.record)?.title ?? this.record.t ?? '';
  }

  getContent(): string {
    return templateOf(this.record)?.content ?? this.record.c ?? '';
  }

  getSender(): string {
    return templateOf(this.record)?.sendname ?? this.record.sn ?? '';
  }

  /** The values for the content, as markup. */
  getFill(): string[] {
    const { tid, fi = [] } = this.record;
    const listsLosses = (value: string, at: number) => tid === lossesTemplate && at === 1 && value.includes(';');
    // Values may come as numbers, hence `String` first. The list of losses escapes its names
    // itself; escaping its result again would show the tags as text.
    return fi.map(String).map((value, at) => (listsLosses(value, at) ? lossesAsMarkup(value) : escapeMarkup(value)));
  }

  getSenderType(): MailSenderType {
    return this.record.ty;
  }

  getSenderLv(): number {
    return this.record.lv ?? 0;
  }

  getSenderVipLv(): number {
    return this.record.v ?? 0;
  }

  getSendTime(): number {
    return this.record.st ?? 0;
  }

  /** Milliseconds left. */
  getEndTime(): number {
    return this.life.left;
  }

  getAttach(): readonly Reward[] {
    return this.record.att ?? [];
  }

  getIsAttach(): boolean {
    return this.getAttach().length > 0;
  }

  getLiRes(): LiResVo | undefined {
    return this.liRes;
  }

  getIsRead(): boolean {
    return this.record.ir === 1;
  }

  getIsGot(): boolean {
    return this.record.io === 1;
  }

  setIsRead(isRead: boolean): void {
    // Stored as 1 or 0, since `getIsRead` compares with 1.
    this.record.ir = Number(isRead);
  }

  setIsGot(isGot: boolean): void {
    this.record.io = Number(isGot);
  }
}
