/*
 * Sells three packets for gold that pay back more gold, and something on top, after a wait. Buying
 * writes the time of the payback into `ready`, and claiming is possible from then on and puts the
 * id into `claimed`. Neither entry is taken out again here, so each packet can be bought once and
 * claimed once for as long as this state lasts. Sale times count from the start of the event,
 * waits from the purchase.
 */
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import type { RebateBody } from '#modules/activity/rebateAct/messages.ts';
import { Items } from '#resource/tables/src/ids/items.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { handlers } from '../../core/handlers.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { answer, type EventModule, eventModule, spanOf } from './events.ts';

interface Packets {
  /** When the packets that he bought give back, in seconds. */
  ready: Record<number, number>;
  /**
   * Ids of the packets that have paid back; each of them is in `ready` too.
   */
  claimed: number[];
}

const { gold, coin } = Resources;
const hour = 3600;
/** For how long each is sold, and how long it then takes. The first is for those who don't like to wait. */
const packets = [
  { id: 1, price: 100, sold: 3 * 24 * hour, wait: 30, reward: [[gold, 120] as const, [coin, 100] as const] },
  {
    id: 2,
    price: 300,
    sold: 2 * 24 * hour,
    wait: hour,
    reward: [[gold, 390] as const, [Items.recruitToken, 3] as const],
  },
  {
    id: 3,
    price: 1000,
    sold: 24 * hour,
    wait: 24 * hour,
    reward: [[gold, 1400] as const, [Items.grandRecruitToken, 3] as const],
  },
];

export const rebateAct: EventModule<Packets> = eventModule({
  event: {
    id: ActivityIds.REBATE_ACT,
    claims: () => ({ REBATEACT_GETREBATE_REQ: packets.map(({ id }) => ({ tid: id })) }),
    // A packet that he bought is done when it is claimed, one that he didn't buy when its sale has
    // closed. Who has claimed the first and left the others is finished two days after the start,
    // as the third closes after one day and the second after two.
    isFinished(lord) {
      const { ready, claimed } = lord.of(rebateAct);
      const { start } = spanOf(lord, rebateAct);
      return packets.every(({ id, sold }) => (ready[id] ? claimed.includes(id) : start + sold <= lord.now));
    },
    // `closeCd` and the `v` in `buy` are seconds that are left, not points in time, and stop at 0.
    // A packet stays in `buy` after it was claimed.
    conf(lord): RebateBody {
      const { start } = spanOf(lord, rebateAct);
      return {
        conf: packets.map(({ id, price, sold, reward }) => ({
          taskId: id,
          price: [{ k: gold, v: price }],
          reward: reward.map(([k, v]) => ({ k, v })),
          closeCd: Math.max(0, start + sold - lord.now),
        })),
        buy: Object.entries(lord.of(rebateAct).ready).map(([k, ready]) => ({
          k: Number(k),
          v: Math.max(0, ready - lord.now),
        })),
      };
    },
    live: (lord): RebateBody => ({ aw: lord.of(rebateAct).claimed }),
  },

  state: () => ({ ready: {}, claimed: [] }),

  requests: handlers({
    REBATEACT_BUYPACKET_REQ(lord, { tid }) {
      const { ready } = lord.of(rebateAct);
      const packet = packets.find(({ id }) => id === tid);
      if (!packet) return refuse(Reason.unknown);
      if (ready[tid]) refuse(Reason.alreadyDone);
      // The second packet is sold for 172,800 seconds: one second before that it still goes, at
      // that very second it doesn't.
      if (lord.now >= spanOf(lord, rebateAct).start + packet.sold) refuse(Reason.tooLate);
      lord.pay([[gold, packet.price]]);
      // The wait runs in full even if the sale closes meanwhile: packet 2, bought in its last
      // second, is ready an hour later.
      ready[tid] = lord.now + packet.wait;
      return answer(lord, rebateAct, { buy: [{ k: tid, v: packet.wait }] });
    },

    REBATEACT_GETREBATE_REQ(lord, { tid }) {
      const { ready, claimed } = lord.of(rebateAct);
      const packet = packets.find(({ id }) => id === tid);
      const at = ready[tid];
      // Covers both an id that doesn't exist and a packet that he hasn't bought.
      if (!packet || !at) return refuse(Reason.unknown);
      if (claimed.includes(tid)) refuse(Reason.alreadyClaimed);
      if (lord.now < at) refuse(Reason.tooEarly);
      // Noted before `answer` is built, so that whatever reads `claimed` from here on finds the
      // packet taken.
      claimed.push(tid);
      return answer(lord, rebateAct, { ob: lord.gain(packet.reward) });
    },
  }),
});
