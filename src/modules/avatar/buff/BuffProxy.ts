import { registerClass } from '#engine/classes.ts';
import { BaseProxy } from '#framework/BaseProxy.ts';
import { BuffConst } from './BuffConst.ts';

export class BuffProxy extends BaseProxy {
  sendBuffLoadReq = (): Promise<string> => this.requestById('BUFF_LOAD_REQ', {}, BuffConst.BUFF_LOAD_RES).done();
}

registerClass('BuffProxy', BuffProxy);
