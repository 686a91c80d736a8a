/*
 * Answers requests for the card of a city, by tile or by the id of its lord, and for where a lord
 * lives, and counts likes. Cards of players are made from their own records, those of neighbours
 * from the asking lord's map; both end in `card`. The totals of likes belong to the realm, while
 * each lord keeps for himself whom he has liked today.
 */
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import type { CardRecord, DotRecord } from '#modules/world/world/records/wire.ts';
import type { GameModule } from '../../core/GameModule.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import type { Realm } from '../../core/Realm.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { militaryRankOf } from '../avatar/military.ts';
import { city } from '../build/city.ts';
import { findPerson, perRealm, personOf } from '../chat/people.ts';
import { placeAt } from './finding.ts';
import type { Place } from './land/Place.ts';
import { cityOf, dotOf, homeOf, ownCity } from './places.ts';

/** How many each lord has got from players. */
const likesOf = perRealm(() => new Map<number, number>());
const likesFor = (realm: Realm, lord: number): number => likesOf(realm).get(lord) ?? 0;

/** The cards of lords, where they live, and the likes of their cities. `liked`: whose city he has liked today. */
export const cards: GameModule<{ liked: Set<number> }> = {
  state: () => ({ liked: new Set() }),

  requests: handlers({
    WORLD_DOTMSGTWO_REQ: (lord, tile) => cardOf(lord, placeAt(lord, tile)),

    WORLD_LOADAVA_REQ(lord, { lookaid }) {
      // An id that is no player of the realm is looked up as a neighbour on the asking lord's own
      // map.
      const player = lord.realm.lords.get(lookaid);
      if (player) return playerCard(player);
      return cardOf(lord, homeOf(lord, lookaid) ?? refuse(Reason.nothingThere));
    },

    WORLD_GET_POSITION_REQ(lord, { aid }) {
      const { x, y } = (cityOf(lord, aid) ?? refuse(Reason.nothingThere)).dot;
      return { x, y };
    },

    WORLD_ZAN_REQ(lord, { zid }) {
      const { liked } = lord.of(cards);
      // All refusals come before the first change, so a refused like is neither counted nor
      // remembered.
      if (zid === lord.record.id || !findPerson(lord, zid)) refuse(Reason.unknown);
      if (liked.has(zid)) refuse(Reason.alreadyDone);
      liked.add(zid);
      likesOf(lord.realm).set(zid, likesFor(lord.realm, zid) + 1);
      // Likes for neighbours are counted too, but there is nobody to tell.
      lord.realm.lords.get(zid)?.push('WORLD_ZAN_PUSH', { zn: lord.record.n });
    },
  }),

  // The totals stay; each city can merely be liked once more.
  newDay: (lord) => lord.of(cards).liked.clear(),
};

function cardOf(lord: Lord, city: Place): CardRecord {
  const { neighbour } = city;
  const dot = dotOf(lord, city);
  if (dot.t !== ViewDotType.playerCity) refuse(Reason.nothingThere);
  // A player's city without a neighbour is the asking lord's own.
  if (!neighbour) return playerCard(lord);
  const { id, head: ic } = neighbour;
  const person = findPerson(lord, id);
  const [vlv, mlv] = person ? [person.vip, militaryRankOf(lord, person)] : [0, 0];
  // A neighbour starts with likes derived from his id, the same at each look: id 85 with two likes
  // from players shows 5 + 2 = 7.
  return card(dot, { ic, vlv, mlv, zed: (id % 40) + likesFor(lord.realm, id) });
}

/** Everybody sees the same card of a player, and so does he. */
function playerCard(player: Lord): CardRecord {
  // He may have been away since his city burned, or since another took his place.
  city.settle?.(player);
  // Read after `settle`, which may still change the record.
  const { id, icon: ic, wig, v: vlv } = player.record;
  const mlv = militaryRankOf(player, personOf(player));
  return card(ownCity(player), { ic, wig, vlv, mlv, zed: likesFor(player.realm, id) });
}

/**
 * Fills in what the dot leaves out; `ln` is left off entirely when there is none.
 */
const card = (
  { t, x, y, qq = 0, n = '', al = 1, sc = 0, lv = 1, pro = 0, plv = 1, pl = 0, ln }: DotRecord,
  person: Pick<CardRecord, 'ic' | 'wig' | 'vlv' | 'mlv' | 'zed'>,
): CardRecord => ({ t, x, y, qq, n, al, sc, lv, pro, plv, pl, ...(ln && { ln }), ...person });
