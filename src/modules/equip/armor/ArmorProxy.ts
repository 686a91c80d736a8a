/*
 * Sends the requests for charts and puts the answers into the model. Loading, buying room,
 * wearing, taking off and moving are answered with a state that goes through `merge`.
 * Strengthening brings only the changed charts, and sharing leaves the model alone.
 */
import { say } from '#common/tips/say.ts';
import { TipsConfig } from '#common/tips/TipsConfig.ts';
import { Toast } from '#common/tips/Toast.ts';
import { BaseProxy } from '#framework/BaseProxy.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import type { ArmorController } from './ArmorController.ts';
import type { ArmorState } from './messages.ts';

const moreRoomHint = 4;

/** What formation charts ask of the server, and what its answers do. */
export class ArmorProxy extends BaseProxy<ArmorController> {
  load = () => this.requestAlways('ARMOR_LOAD_REQ', {}, (state) => this.merge(state)).done();

  expand = () =>
    this.request('ARMOR_UPCAPACITY_REQ', {}, (state) => {
      this.merge(state);
      Toast.showTipsDownToUp(TipsConfig.getHintContent(moreRoomHint) ?? '');
    });

  /**
   * A missing slot, or 0, leaves `loc` out of the request altogether.
   */
  takeOff = (pos: number, loc?: number) =>
    this.request('ARMOR_TAKE_OFF_REQ', loc ? { pos, loc } : { pos }, (state) => this.merge(state, 10060));

  wear = (pos: number, loc: number, uid: string) =>
    this.request('ARMOR_PUT_ON_REQ', { pos, loc, uid }, (state) => this.merge(state, 10059));

  wearBest = (pos: number) => this.request('ARMOR_PUT_ONAll_REQ', { pos }, (state) => this.merge(state, 10059));

  move = (pos1: number, pos2: number) =>
    this.request('ARMOR_MOVE_REQ', { pos1, pos2 }, (state) => this.merge(state, 3219));

  strengthen = (uid: string, iparam: string, aparam: string) =>
    this.request('ARMOR_INTENSIFY_REQ', { uid, iparam, aparam }, ({ as, str }, key) => {
      // The new levels go in before the notice, so that whoever hears it reads them already.
      this.model.refreshEquipData(as);
      this.model.notify(key, str);
      say(7223);
    });

  share = (uid: string, channel: number) => this.request('ARMOR_SHARE_REQ', { uid, channel }, () => say(10173));

  /**
   * Whichever request was answered, listeners hear `ARMOR_LOAD_RES`, so one handler covers them
   * all. The words come last, and only if a number is given.
   */
  private merge(state: ArmorState, toast?: number): void {
    this.model.armorLoadRes(state);
    this.model.notify(ProtoType.ARMOR_LOAD_RES);
    if (toast) say(toast);
  }
}
