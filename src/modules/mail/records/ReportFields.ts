/*
 * Gives the server's short keys readable getters, most of which put a default in place of a
 * missing value. The base class is empty at run time and has the keys in its type alone, so a new
 * object holds none of them until `ReportMsg` assigns a record. Getters without a default let the
 * caller tell a missing value from 0.
 */
import type { Point } from '#framework/kit/MathUtils.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { MailReportType } from '../mail/MailConst.ts';
import type { RpTargetType } from './RpTargetType.ts';
import type { ReportRecord } from './wire.ts';

/**
 * `f` and `armys` are left out because `ReportMsg` keeps fights and armies in private fields of
 * its own.
 */
type Plain = Omit<ReportRecord, 'f' | 'armys'>;

/** Has the server's keys as its own, also those that only other modes know. */
const WithServerKeys = class {} as new () => Plain;

/** What a `ReportMsg` tells as the server wrote it. `ReportRecord` explains the keys. */
export class ReportFields extends WithServerKeys {
  getId(): number {
    return this.id;
  }

  getTid(): number {
    return this.tid ?? 0;
  }

  getImt(): boolean {
    return !!this.imt;
  }

  getFill(): readonly string[] {
    return this.fill ?? [];
  }

  /**
   * A report without `rc` counts as an attack.
   */
  getRc(): MailReportType {
    return this.rc ?? MailReportType.ATTACK;
  }

  getSendTime(): number {
    return this.st ?? 0;
  }

  getCo(): boolean {
    return !!this.co;
  }

  getH(): boolean {
    return !!this.h;
  }

  isSuc(): boolean {
    return !!this.isuc;
  }

  isBlo(): boolean {
    return !!this.blo;
  }

  // ---- the target ----

  getTargetType(): RpTargetType | undefined {
    return this.ty;
  }

  /**
   * Gives the same value as `getTargetType`, so it may also be a kind that is not taken from
   * `ViewDotType`.
   */
  getViewDotType(): RpTargetType | undefined {
    return this.ty;
  }

  getTargetId(): number {
    return this.t ?? 0;
  }

  getTn(): string {
    return this.tn ?? '';
  }

  getTargetName(): string {
    return this.getTn();
  }

  getTlv(): number {
    return this.tlv ?? 0;
  }

  getTargetLv(): number {
    return this.getTlv();
  }

  getTic(): number | string | undefined {
    return this.tic;
  }

  getLeageueName(): string {
    return this.ln ?? '';
  }

  getTargetPoint(): Point | undefined {
    return this.tp;
  }

  // ---- the sponsor ----

  getSn(): string {
    return this.sn ?? '';
  }

  getSlv(): number {
    return this.slv ?? 0;
  }

  /**
   * With `||` an empty string or 0 also becomes '1', unlike the getters that use `??`.
   */
  getSic(): number | string {
    return this.sic || '1';
  }

  getSln(): string {
    return this.sln ?? '';
  }

  getSlid(): number | undefined {
    return this.slid;
  }

  getSponsorPoint(): Point | undefined {
    return this.sp;
  }

  // ---- what came of it ----

  getItl(): number | undefined {
    return this.itl;
  }

  getHavp(): number | undefined {
    return this.havp;
  }

  getBuff(): number | undefined {
    return this.buff;
  }

  getP(): number {
    // Rounds up, so 12.1 becomes 13 and any fraction above 0 shows as at least 1.
    return Math.ceil(this.p ?? 0);
  }

  getTrap(): readonly Reward[] {
    return this.trap ?? [];
  }

  getOffW(): number | undefined {
    return this.offW;
  }

  /** Stars earned. */
  getStartNum(): number {
    // Counts the entries with a `v` other than 0 and does not add them up: values of 1, 0 and 3
    // give 2.
    return this.stars?.filter(({ v }) => v).length ?? 0;
  }
}
