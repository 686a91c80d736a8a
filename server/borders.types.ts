import { assign } from '#engine/assign.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import type { EatChickenBody } from '#modules/activity/eatChicken/messages.ts';
import { handlers } from './core/handlers.ts';
import type { Lord } from './core/Lord.ts';
import { eatChicken } from './modules/activity/eatChicken.ts';
import { announce, answer, eventModule } from './modules/activity/events.ts';
import { duel } from './modules/pvp/duel/duel.ts';

/** Mistakes in what the server tells and keeps. Nothing runs this: the type check fails as soon as one of them compiles. */
export function mistakes(lord: Lord): void {
  handlers({
    // @ts-expect-error: a misspelt key in a reply
    ARMOR_INTENSIFY_REQ: () => ({ strr: 1 }),
    // @ts-expect-error: one in a record of a reply
    ARMOR_TAKE_OFF_REQ: () => ({ ob: [{ k: 1, v: 2, amount: 2 }] }),
    // @ts-expect-error: one in the reply of an event
    CHICKENDINNER_EAT_REQ: () => answer(lord, eatChicken, { bob: [] }),
  });
  // @ts-expect-error: a request that nobody knows
  handlers({ CHICKENDINNER_EET_REQ: () => ({}) });
  eventModule({
    event: {
      id: ActivityIds.CHICKEN,
      // @ts-expect-error: a misspelt key in an event's body
      conf: (): EatChickenBody => ({ ree: 1 }),
      // @ts-expect-error: a body of which nobody says whose it is
      live: () => ({ ob: [], ck: 1 }),
    },
  });
  // @ts-expect-error: a misspelt key in the news of an event
  announce<EatChickenBody>(lord, eatChicken, { ree: 1 });
  // @ts-expect-error: news of which nobody says whose they are
  announce(lord, eatChicken, { re: 1 });
  // @ts-expect-error: a misspelt key in a push
  lord.push('ACTIVITY_REMOVE_PUSH', { idd: 1 });
  // @ts-expect-error: one beside what is only told now and then
  lord.push('WANTED_UPDATE_PUSH', { ...(lord.send && { t: 1 }), knn: 1 });
  // @ts-expect-error: a misspelt part of a lord's state
  assign(lord.of(duel), { isSerching: false });
  // @ts-expect-error: a text where the table has a number
  lord.tables.row('shop_base', 1)?.id.split(',');
  // @ts-expect-error: a column that rows may leave out
  lord.tables.row('activity_base', 1)?.line.length;
}
