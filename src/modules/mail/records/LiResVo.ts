import { Countdown } from '#common/time/Countdown.ts';
import { assign } from '#engine/assign.ts';
import { InvitationMark } from '../mail/MailConst.ts';
import type { InvitationRecord, InvitingLeague } from './wire.ts';

interface Inviter {
  name: string;
  /** His head and its frame. */
  ic: number | string;
  wi: number | string;
  time: number;
}

/** The invitation of an alliance, as a mail brings it. */
export class LiResVo {
  mark: InvitationMark = InvitationMark.open;
  private readonly vo: InvitingLeague = {};
  private readonly inviter: Inviter = { name: '', ic: '', wi: '', time: 0 };
  private open = new Countdown(0);

  constructor(record: InvitationRecord) {
    this.update(record, record.cd);
  }

  /** Only with `cd` does the time to answer begin again. */
  update({ vo, inviter, mark }: InvitationRecord, cd?: number): void {
    assign(this.vo, vo);
    this.inviter.name = inviter?.name || this.inviter.name;
    this.inviter.ic = inviter?.ic || this.inviter.ic;
    this.inviter.wi = inviter?.wi || this.inviter.wi;
    this.mark = mark ?? this.mark;
    if (cd !== undefined) this.open = new Countdown(cd / 1000);
  }

  getVo = (): Readonly<InvitingLeague> => this.vo;
  getInviter = (): Readonly<Inviter> => this.inviter;
  getMark = (): InvitationMark => this.mark;
  /** Whether the invitation has lapsed. */
  isDis = (): boolean => this.open.millisecondsLeft <= 0;
}
