/*
 * Sends the purchase and names the function that the reply goes to.
 */
import { BaseProxy } from '#framework/BaseProxy.ts';
import { ExampleConst } from './ExampleConst.ts';

export class ExampleProxy extends BaseProxy {
  /**
   * An arrow function keeps its `this` when the controller registers it as a bare function.
   */
  buyReq = (id: number, count: number) =>
    this.requestById('EXAMPLE_BUY_REQ', { id, count }, ExampleConst.EXAMPLE_BUY_RES);
}
