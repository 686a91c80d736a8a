import { sumListItem } from '#common/cells/pairs.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import type { ThingRow } from '#common/items/ItemRow.ts';
import { ItemUtils } from '#common/items/ItemUtils.ts';
import { say } from '#common/tips/say.ts';
import { App } from '#framework/App.ts';
import { BaseProxy } from '#framework/BaseProxy.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { WireNotice } from '#framework/Notice.ts';
import type { Messages, Reward } from '#framework/net/Messages.ts';
import { RecruitTypes } from '#modules/hero/recruit/RecruitConst.ts';
import type { DevicesController } from './DevicesController.ts';
import type { DevicesUpdate } from './messages.ts';

/** `type` of things that are shown one by one. */
const shownSingly = 17;

/** What devices ask of the server, and what its answers do. */
export class DevicesProxy extends BaseProxy<DevicesController> {
  constructor(controller: DevicesController) {
    super(controller);
    this.listen('DEVICES_PUSH', (update, key) => this.merge(update, key));
  }

  load = () => this.requestAlways('DEVICES_LOAD_REQ', {}, this.take).done();
  strengthen = (uuid: string) => this.requestInTurn('DEVICES_STRENGTH_REQ', { uuid }, this.take);
  putIn = (uuid: string, loc: number) => this.request('DEVICES_ON_REQ', { uuid, loc }, this.take);
  takeOut = (loc: number) => this.request('DEVICES_OFF_REQ', { loc }, this.take);
  compose = (id: number) => this.request('DEVICES_COMPOSE_REQ', { id }, this.take);
  composeAll = () => this.request('DEVICES_ALLCOMPOSE_REQ', {}, this.take);

  raiseStar = (uuid: string) =>
    this.requestInTurn('DEVICES_STAR_REQ', { uuid }, (update, key) => {
      this.merge(update, key);
      const device = this.model.updateVo(uuid);
      if (device) App.ViewManager.open(ViewConst.DevicesUpSuccView, device);
    });

  draw = (type: 1 | 2) =>
    this.requestInTurn('DEVICES_DRAW_REQ', { type }, (body, key) => this.showDraw(type, body, key));

  share = (uuid: string, channel: number) =>
    this.request('DEVICES_SHARE_REQ', { uuid, channel }, (update, key) => {
      this.merge(update, key);
      say(10173);
    });

  private showDraw(type: 1 | 2, { drop = [], ...body }: Messages['DEVICES_DRAW_RES'], key: WireNotice): void {
    const ob = body.ob.map((entry) => ({ entry, isSingle: isShownSingly(entry) }));
    const shown = ob.flatMap(({ entry, isSingle }) =>
      isSingle ? Array.from({ length: entry.v }, () => ({ ...entry, v: 1 })) : [entry],
    );
    this.merge({ ...body, ob: ob.map(({ entry, isSingle }) => (isSingle ? { ...entry, v: 1 } : entry)) }, key);
    App.ViewManager.open(ViewConst.RecruitAwardView, type === 1 ? RecruitTypes.Recruit13 : RecruitTypes.Recruit14, {
      lotterOb: shown.map((ob) => ({ ob })),
      extraOb: drop,
    });
    if (drop.length > 0) ItemUtils.showItems(sumListItem(drop));
  }

  private take = (update: DevicesUpdate, key: WireNotice): void => this.merge(update, key);

  private merge(update: DevicesUpdate, key: WireNotice): void {
    this.model.updateData(update);
    this.model.notify(key);
  }
}

const isShownSingly = ({ k }: Reward): boolean =>
  Number(ItemConfig.getItemData<ThingRow & { readonly type?: number }>(k)?.type) === shownSingly;
