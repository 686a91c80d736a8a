import { say } from '#common/tips/say.ts';
import { BaseProxy } from '#framework/BaseProxy.ts';
import type { WireNotice } from '#framework/Notice.ts';
import type { GodsuitController } from './GodsuitController.ts';
import type { GodsuitUpdate } from './messages.ts';

/** What regalia ask of the server, and what its answers do. */
export class GodsuitProxy extends BaseProxy<GodsuitController> {
  load = () => this.requestAlways('GODSUIT_LOAD_REQ', {}, this.take).done();
  putOn = (guid: string, pos: number) => this.request('GODSUIT_PUTON_REQ', { guid, pos }, this.take);
  putOnBest = () => this.request('GODSUIT_ONEPUTON_REQ', {}, this.take);
  takeOff = (guid: string) =>
    this.request('GODSUIT_TAKEOFF_REQ', { guid }, (update, key) => this.merge(update, key, guid));
  strengthen = (uid: string) => this.requestInTurn('GODSUIT_STRENG_REQ', { uid }, this.take);
  raiseStar = (uid: string) => this.requestInTurn('GODSUIT_STAR_REQ', { uid }, this.take);
  compose = (uids: readonly string[], tid: number) =>
    this.request('GODSUIT_BUILD_REQ', { uids: uids.join(), tid }, this.take);
  composeQuickly = (tid: number) => this.request('GODSUIT_ONEBUILD_REQ', { tid }, this.take);
  buyRoom = () => this.request('GODSUIT_CAPACIYT_REQ', {}, this.take);

  refine = (pos: number, locked: readonly number[]) =>
    this.request('GODSUIT_SUCC_REQ', { pos, lock: locked.join() }, this.take);
  save = (pos: number) => this.request('GODSUIT_SAVE_REQ', { pos }, (update, key) => this.endRoll(pos, update, key));
  cancel = (pos: number) =>
    this.request('GODSUIT_CANCEL_REQ', { pos }, (update, key) => this.endRoll(pos, update, key));

  share = (uid: string, channel: number) =>
    this.request('GODSUIT_SHARE_REQ', { uid, channel }, (update, key) => {
      this.merge(update, key);
      say(10173);
    });

  private take = (update: GodsuitUpdate, key: WireNotice): void => this.merge(update, key, update);

  /** Ended here and not in the refine screen, which may have been closed by now. */
  private endRoll(position: number, update: GodsuitUpdate, key: WireNotice): void {
    this.model.updateData(update);
    this.model.dropRoll(position);
    this.model.notify(key);
  }

  private merge(update: GodsuitUpdate, key: WireNotice, ...details: unknown[]): void {
    this.model.updateData(update);
    this.model.notify(key, ...details);
  }
}
