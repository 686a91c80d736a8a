import { LoginUtil } from '#boot/LoginUtil.ts';
import { RecordConst } from '#boot/platform/RecordConst.ts';
import { App } from '../App.ts';
import { BaseProxy } from '../BaseProxy.ts';
import type { ServerMessage } from '../net/ServerMessage.ts';
import { SocketConst } from '../net/SocketConst.ts';
import { recordData } from '../start/recordData.ts';
import type { LoginController } from './LoginController.ts';

/** What a player who has logged in on another device gets here. */
const elsewhere = { key: '-101', state: 204 };
const saveNick = '/action/user/saveWechatNick';

/** Who invited whom on one channel. */
interface FriendRecord {
  readonly account: string;
  readonly wxNick: string;
  readonly fromAid: string | number;
  readonly imgPath: string;
  readonly top: string | number;
  readonly ver: string | number;
}

/** Logs the role in, and tells `Connection` what comes of it. */
export class LoginProxy extends BaseProxy<LoginController> {
  constructor(controller: LoginController) {
    super(controller);
    const { connection } = controller;
    this.receiveServerMsg(SocketConst.SOCKET_CONNECT, this.logIn);
    this.receiveServerMsg(SocketConst.SOCKET_CLOSE, connection.onDisconn, connection);
    this.receiveServerMsg(elsewhere.key, ({ head }: ServerMessage) => {
      if (head.state === elsewhere.state) connection.roleLoginOut();
    });
  }

  private logIn(): void {
    const { accountData } = LoginUtil;
    if (!accountData) return;
    const { connection } = this._controller;
    connection.opened();
    recordData(RecordConst.PROTOCOL_102_START);
    const { account, token, channel = '', lastServer } = accountData;
    const login = {
      name: account,
      token,
      channel,
      os: platform.getOs(),
      sid: lastServer.id,
      ver: App.gameCfg.version,
    };
    this.requestAlways(
      'ACCOUNT_LOGIN_REQ',
      login,
      ({ key }) => {
        recordData(RecordConst.PROTOCOL_102_RES);
        connection.roleLoginRes(key);
      },
      (_state, reply) => {
        recordData(RecordConst.PROTOCOL_102_RES);
        connection.roleLoginRefused(reply);
      },
    );
  }

  wxFriendReq(record: FriendRecord): void {
    this.sendHttpMsg(saveNick, { ...record });
  }
}
