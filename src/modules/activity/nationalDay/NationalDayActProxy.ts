import { say } from '#common/tips/say.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import type { MessageKey } from '#framework/net/Messages.ts';
import { showServerTip } from '#framework/net/showServerTip.ts';
import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';
import type { NationalDayActBody } from './messages.ts';
import type { NationalDayActModel } from './NationalDayActModel.ts';

/** The gift has gone out, and there is more to say of it. */
const sentWithWords = 301;

type Sent = NationalDayActBody & { readonly ost?: string | number };

export class NationalDayActProxy extends ActivityBaseProxy<NationalDayActModel> {
  give = (r: number, i: number, n: number) =>
    this.request('PLACARD_GIVE_PLATES_REQ', { r, i, n }, this.sent, (state, reply) => {
      if (state === sentWithWords) this.sent((reply.body ?? {}) as Sent, ProtoType.PLACARD_GIVE_PLATES_RES);
      else showServerTip(reply);
    });
  exchange = (i: number) => this.act('PLACARD_EXCHANGE_PLATES_REQ', { i }, 5104);
  remind = (i: number) => this.act('PLACARD_EXCHANGE_CAUTION_REQ', { i }, 20670);
  takeGift = (d: number) => this.act('PLACARD_DAY_GIFT_REQ', { d }, 7307);

  private readonly sent = (update: Sent, key: MessageKey<'PLACARD_GIVE_PLATES_RES'>): void => {
    this.merge(update, key);
    if (update.ost === undefined) say(20458);
    else say(20671, update.ost);
  };
}
