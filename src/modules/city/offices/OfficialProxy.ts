import { say } from '#common/tips/say.ts';
import { BaseProxy } from '#framework/BaseProxy.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { WireNotice } from '#framework/Notice.ts';
import type { OfficesUpdate } from './messages.ts';
import type { OfficialController } from './OfficialController.ts';

/** What the offices ask of the server, and what its answers do. */
export class OfficialProxy extends BaseProxy<OfficialController> {
  officialSetReq = (appointment: { readonly oid: number; readonly hid: number }) =>
    this.request('BUILD_OFFICER_SET_REQ', appointment, (update, key) => this.merge(update, key, 7008));
  officialOneKeyReq = (wish: { readonly type: number; readonly opt: 1 | 2 }) =>
    this.request('BUILD_OFFICER_ONEKEY_REQ', wish, (update, key) =>
      this.merge(update, key, wish.opt === 1 ? 7008 : 7019),
    );
  officialRemoveReq = (oid: number) =>
    this.request('BUILD_OFFICER_REMOVE_REQ', { oid }, (update, key) => this.merge(update, key));

  private merge({ ofs, ofv }: OfficesUpdate, key: WireNotice, toast?: number): void {
    if (toast) say(toast);
    const heroes = modelOf(ControllerConst.Hero);
    if (ofs) heroes?.loadHeroOfficial(ofs);
    if (ofv) heroes?.loadOfficialEffect(ofv);
    this.model.notify(key);
  }
}
