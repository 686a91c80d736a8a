import { BaseProxy } from '#framework/BaseProxy.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { BuffController } from './BuffController.ts';

export class BuffProxy extends BaseProxy<BuffController> {
  /** A refusal shows nothing. */
  sendBuffLoadReq = () =>
    this.requestAlways(
      'BUFF_LOAD_REQ',
      {},
      (buffs, key) => {
        this.model.loadBuff(buffs);
        this.model.notify(key, buffs);
        // Armies that gather may carry more now.
        modelOf(ControllerConst.World)?.updateTaskCarryMax();
      },
      () => {},
    ).done();
}
