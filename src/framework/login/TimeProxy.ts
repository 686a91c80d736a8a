import { clock } from '#engine/clock.ts';
import { App } from '../App.ts';
import { BaseProxy } from '../BaseProxy.ts';
import { ControllerConst } from '../ids/ControllerConst.ts';
import type { ServerRequest } from '../kit/ServerRequest.ts';
import { modelOf } from '../modelOf.ts';
import { SocketConst } from '../net/SocketConst.ts';
import type { LoginController } from './LoginController.ts';

/** Seconds. */
const day = 86_400;

/** The date at a second of the server's day, of which `clock` is less than half a day away. */
function dateAt(second: number): number {
  const known = modelOf(ControllerConst.Answer)?.getNowTime();
  // Nobody has told the time before.
  if (!known) return clock.date();
  const missed = (second - known + 1.5 * day) % day;
  return clock.date() + 1000 * (missed - day / 2);
}

/** After a pause or a long silence the connection may be dead without a word, and after a pause the client's clock may have stood still. */
export class TimeProxy extends BaseProxy<LoginController> {
  private asked: ServerRequest | undefined;

  constructor(controller: LoginController) {
    super(controller);
    this.receiveServerMsg(SocketConst.SOCKET_SILENT, this.askTime);
  }

  /** Resolves once all has come that was on its way, and the clock is right; or the connection is lost. */
  async askTime(): Promise<void> {
    if (!this.asked?.waiting) {
      // The one short reply that tells the time.
      this.asked = this.requestAlways(
        'ANSWER_LOAD_REQ',
        {},
        ({ now }) => clock.setDate(now === undefined ? clock.date() : dateAt(now)),
        () => clock.setDate(clock.date()),
      );
      App.Socket.loseIfSilent(this.asked);
    }
    await this.asked.done();
  }
}
