import { ItemUtils } from '#common/items/ItemUtils.ts';
import { say } from '#common/tips/say.ts';
import { BaseProxy } from '#framework/BaseProxy.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { WireNotice } from '#framework/Notice.ts';
import { showServerTip } from '#framework/net/showServerTip.ts';
import { FeatherItemType } from './FeatherConst.ts';
import type { FeatherController } from './FeatherController.ts';
import type { FeatherUpdate, Wearing } from './messages.ts';

const takenOff = { 0: undefined, [FeatherItemType.Feather]: 20745, [FeatherItemType.Soul]: 20746 } as const;

/** What the wings ask of the server, and what its answers do. */
export class FeatherProxy extends BaseProxy<FeatherController> {
  constructor(controller: FeatherController) {
    super(controller);
    this.listen('FEATHER_UPDATE_PUSH', (update, key) => this.merge(update, key));
    this.listen('FEATHER_SHARS_RES', () => say(10173));
    this.listenAlso('FEATHER_GENERATE_RES', [681, 682], (update) => this.merge(update, ProtoType.FEATHER_GENERATE_RES));
    this.listenAlso('FEATHER_BUY_RES', [689], (update) => {
      this.merge(update, ProtoType.FEATHER_BUY_RES);
      say(10615);
    });
    this.listen('FEATHER_IDENTIFY_RES', (update, key) => {
      this.merge(update, key, update);
      if (update.free) say(20719);
    });
    this.listen('FEATHER_SOUL_UPGRADE_RES', (update, key) => this.merge(update, key, update.str ? 1 : 0));
    this.listen('FEATHER_RESLOVED_RES', (update) => {
      this.model.updateFeather(update);
      modelOf(ControllerConst.Production)?.notify(ProtoType.PRODUCTION_DECOMPOSE_RES);
      if (update.ob) ItemUtils.showItems(update.ob);
    });
  }

  load = () =>
    this.requestAlways('FEATHER_LOAD_REQ', {}, (update, key) => {
      this.model.updateFeatherConfVo(update);
      this.model.refreshFeatherDict(update.fs);
      this.model.refreshSoulDict(update.ss);
      this.model.notify(key);
    }).done();

  generate = () => this.requestSilently('FEATHER_GENERATE_REQ', {});
  identify = (isOne: boolean) => this.request('FEATHER_IDENTIFY_REQ', { type: isOne });
  resolve = (uid: string) => this.request('FEATHER_RESLOVED_REQ', { uid });
  upgradeSoul = (uid: string, items: string, sids: string) =>
    this.request('FEATHER_SOUL_UPGRADE_REQ', { uid, items, sids });
  share = (uid: string, channel: number) => this.send('FEATHER_SHARE_REQ', { uid, channel });

  buy = (isLow: boolean, num: number) =>
    this.requestInTurn('FEATHER_BUY_REQ', { type: isLow, num }, undefined, isLow ? 'low' : 'high');

  wear = (body: Wearing, kind: FeatherItemType | 0 = 0, successText: number | undefined = takenOff[kind]) =>
    this.request('FEATHER_WEAR_REQ', body, (update, key) => {
      this.merge(update, key);
      if (successText) say(successText);
    });

  private merge(update: FeatherUpdate, key: WireNotice, ...details: unknown[]): void {
    this.model.updateFeather(update);
    this.model.notify(key, ...details);
  }

  /** For replies that count as a success with these states too. */
  private listenAlso(
    name: 'FEATHER_GENERATE_RES' | 'FEATHER_BUY_RES',
    states: readonly number[],
    accept: (update: FeatherUpdate) => void,
  ): void {
    this.listen(name, accept, (state, reply) =>
      states.includes(state) ? accept((reply.body ?? {}) as FeatherUpdate) : showServerTip(reply),
    );
  }
}
