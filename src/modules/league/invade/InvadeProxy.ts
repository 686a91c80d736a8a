import { ItemUtils } from '#common/items/ItemUtils.ts';
import { BaseProxy } from '#framework/BaseProxy.ts';
import type { InvadeController } from './InvadeController.ts';

/** The waves themselves, and giving up before them, belong to the world. */
export class InvadeProxy extends BaseProxy<InvadeController> {
  constructor(controller: InvadeController) {
    super(controller);
    this.listen('INVADE_LOAD_RES', (load, key) => {
      this.model.invadeLoadRes(load);
      this.model.notify(key, load);
    });
    this.listen('INVADE_PUSH', (update, key) => {
      this.model.invadePush(update);
      this.model.notify(key, update);
    });
  }

  load = () => this.requestAlways('INVADE_LOAD_REQ', {});
  /** The new state comes with a push. */
  open = () => this.request('INVADE_OPEN_REQ', {});

  claimPlace = () =>
    this.request('INVADE_GETRANKAWARD_REQ', {}, ({ ob, rs }, key) => {
      ItemUtils.showItems(ob);
      this.model.rs = rs;
      this.model.notify(key);
    });

  claimGoal = (tid: number) =>
    this.request('INVADE_GETAWARD_REQ', { tid }, ({ ob, as, hs }, key) => {
      ItemUtils.showItems(ob);
      this.model.invadePush({ ...(as && { as }), ...(hs && { hs }) });
      this.model.notify(key);
    });
}
