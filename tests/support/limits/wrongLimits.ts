import { App } from '#framework/App.ts';
import { openings } from '#tools/gallery/openings.ts';
import { eventOf, justOpen, type Opening, openingsOf } from '#tools/gallery/views.ts';
import type { Client } from '../client.ts';
import { reload } from '../deeds/places.ts';
import type { Offer, Shopper } from '../prices/Shopper.ts';
import type { Answer, Answers } from './Answers.ts';

/**
 * What must hold of each button that asks the server for something:
 * - refused: the server never says no to a button that can be tapped, unless that is grey: then it tells why;
 * - early: what the server would still grant can still be tapped, down to the last time;
 * - free: "Free" stands there as long as it is, also for who owns nothing, and a price from then on;
 * - same: after the last time it looks different, or is gone.
 */
export type Rule = 'refused' | 'early' | 'free' | 'same';

/** Or is asked for by a clock, not by a tap. */
const changesNothing = /LOAD|CANCEL_TIP|JAIL_REFEXECUTION|ANSWER_PRINCIPAL_OPEN/;

const givenTo = ({ name }: Opening) => {
  const entry = openings[name] ?? [];
  return Array.isArray(entry) ? entry : undefined;
};

/** An opening may make up what the server knows nothing of. The page of an event needs none. */
export const isHonest = (opening: Opening): boolean =>
  !!givenTo(opening) || (!!eventOf(opening.id) && openingsOf(opening.id)[0]?.name === opening.name);

/** Opens a screen as a tap does, in the state in which the lord is. */
function openHonestly(opening: Opening): void {
  const holder = App.ViewManager.registered.find(({ key }) => key === opening.id)?.parentKey;
  if (holder && !eventOf(opening.id) && !App.ViewManager.isOpen(holder)) openHonestly({ name: '', id: holder });
  justOpen(opening, givenTo(opening) ?? []);
}

const lookOf = ({ button, price }: Offer): string => JSON.stringify([button.grey, button.label, price]);

/** Taps each button of a screen that is not among those tried before, also when it goes for the last time and after that. */
export async function wrongLimits(
  client: Client,
  shopper: Shopper,
  answers: Answers,
  opening: Opening,
  tried: Map<string, Answer | undefined>,
): Promise<string[]> {
  const wrong: string[] = [];
  const note = (offer: Offer, rule: Rule, { name, state }: Answer) =>
    wrong.push(`${offer.name}: ${rule}: ${name}${state === 200 ? '' : ` with ${state}`}`);

  async function tap(offer: Offer): Promise<Answer | undefined> {
    answers.given.length = 0;
    const { grey } = offer.button;
    const { asked } = await shopper.take(offer);
    const given = answers.given.filter(({ name }) => !changesNothing.test(name));
    for (const answer of given) if (answer.state !== 200 && !grey) note(offer, 'refused', answer);
    const last = given.at(-1);
    const isWrong = offer.isFree ? !last?.isFree || asked : offer.price && last?.isFree;
    if (last?.state === 200 && isWrong) note(offer, 'free', last);
    return last;
  }

  for (;;) {
    const next = async (has = {}) =>
      (await shopper.visit(opening, has, openHonestly)).findLast(({ name }) => !tried.has(name));
    const found = await next();
    if (!found) return wrong;
    // What costs nothing needs nothing.
    const offer = (found.isFree && (await next(shopper.nothing))) || found;
    const before = lookOf(offer);
    const answer = await tap(offer);
    if (offer.isFree && !answer) wrong.push(`${offer.name}: free: nothing is asked of the server`);
    tried.set(offer.name, answer);
    const left = answer?.state === 200 ? answers.leaveOne(answer) : undefined;
    if (!answer || left === undefined) continue;
    const comeBack = async () =>
      (await shopper.comeBack(opening, openHonestly)).findLast(({ name }) => name === offer.name);
    if (left > 0) {
      // The client has heard nothing of it.
      await reload(client);
      const last = await comeBack();
      if (!last || (await tap(last))?.name !== answer.name) note(offer, 'early', answer);
    }
    const later = await comeBack();
    if (!later) continue;
    const after = lookOf(later);
    const nextAnswer = await tap(later);
    if (nextAnswer?.isFree !== answer.isFree && after === before) note(offer, 'same', answer);
  }
}
