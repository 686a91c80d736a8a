/*
 * Keeps a lord's equipment and answers requests to wear, strengthen, lock and share it and to buy
 * more room. A piece's `w` holds the id of the hero who wears it, 0 for none, and decides what
 * counts for him, what may be eaten and what a closed place frees. Strengthening runs in a fixed
 * order: `feed` settles the materials, `grow` raises the level, `raiseBase` lifts the base
 * attribute by the levels gained, and `refit` follows for the wearer.
 */
import { toPair } from '#common/cells/pairs.ts';
import { assign } from '#engine/assign.ts';
import { PackEff } from '#framework/ids/PackEff.ts';
import { SharedKind } from '#modules/chat/chat/ChatConst.ts';
import type { EquipRoom } from '#modules/equip/equip/messages.ts';
import { Resources } from '#resource/tables/src/ids/index.ts';
import type { GameModule } from '../../core/GameModule.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { share } from '../chat/board.ts';
import { type Hero, rulesOf } from '../hero/Hero.ts';
import { heroOf } from '../hero/heroes.ts';
import { bonusesOf, type Equipment, kindOfPiece, ladderOfPiece, raiseBase, rollPiece } from './equipmentPieces.ts';
import { feed, grow, worthOf } from './feeding.ts';
import { piecesOf, type Stock } from './Stock.ts';
import { startingEquipment } from './starting.ts';
import { putOn, refit, takeOff } from './wearing.ts';

interface Armoury {
  readonly stock: Stock<Equipment>;
  /** How often more room was bought. */
  bought: number;
}

/**
 * The room of a lord who has bought none.
 */
const firstRoom = 100;

/** The six pieces that a hero can wear. */
export const equipment: GameModule<Armoury> = {
  state: (lord) => ({ stock: startingEquipment(lord), bought: 0 }),

  goals: { gear: 'counted' },

  requests: handlers({
    EQUIP_LOAD_REQ: (lord) => ({ ...roomOf(lord), es: stockOf(lord).all }),

    EQUIP_PUT_ON_REQ(lord, { euids, hid }) {
      const piece = stockOf(lord).get(euids);
      const kind = kindOfPiece(lord, piece);
      // The place is judged by the hero's quality, before any piece changes hands.
      if (!isOpen(lord, heroOf(lord, hid), kind)) refuse(Reason.notOpen);
      // `putOn` gets only pieces of the same kind, so those in the hero's other places are not
      // involved.
      return {
        es: putOn(
          lord,
          piece,
          hid,
          stockOf(lord).all.filter((each) => kindOfPiece(lord, each) === kind),
        ),
      };
    },

    EQUIP_TAKE_OFF_REQ(lord, { euids, hid }) {
      const piece = stockOf(lord).get(euids);
      // The request must name the piece's present wearer, so one that is out of date can't strip
      // another hero.
      if (piece.w !== hid) refuse(Reason.alreadyDone);
      return { es: takeOff(lord, piece) };
    },

    EQUIP_INTENSIFY_REQ(lord, { eid, itemParam, equipParam }) {
      const { tables } = lord;
      const fed = stockOf(lord).get(eid);
      // The level is noted here because `grow` changes `fed` in place, and the gain is needed
      // afterwards.
      const [kind, ladder, before] = [kindOfPiece(lord, fed), ladderOfPiece(lord, fed), fed.sl];
      if (fed.sl >= ladder.cap) refuse(Reason.highestLevel);
      const { exp, str, eaten } = feed(lord, {
        stock: stockOf(lord),
        fed,
        items: itemParam,
        uids: equipParam,
        price: [[Resources.silver, tables.setting('equip_init', 'needMoney')]],
        expOfItem({ effecttype, param }) {
          // The item's `param` holds a kind and its points. They count only if that kind is the
          // piece's own.
          const { k, v } = toPair(String(param), true);
          return effecttype === PackEff.EQUIPINTENSIFY && k === kind ? v : undefined;
        },
        expOfPiece(piece) {
          // Worn, locked and differently shaped pieces are no material. The undefined makes the
          // request be refused.
          if (piece.w || piece.lock || kindOfPiece(lord, piece) !== kind) return undefined;
          const own = tables.number('equip_ebase', piece.i, 'strexp');
          return worthOf(piece, ladderOfPiece(lord, piece), own, tables.setting('equip_init', 'strprob'));
        },
      });
      if (eaten.length > 0)
        lord.change(
          'rue',
          eaten.map(({ u }) => ({ u })),
        );
      grow(fed, exp, ladder);
      // From level 3 to 5 this adds two steps. When the points don't fill a level, it adds
      // nothing.
      raiseBase(lord, fed, fed.sl - before);
      // Comes last, so that the wearer is refitted with the raised value.
      refit(lord, fed.w);
      lord.did('gear');
      return { es: [fed], str };
    },

    // Type 1 locks and any other type unlocks. A locked piece can't be eaten.
    EQUIP_LOCK_REQ: (lord, { eid, type }) => ({
      es: [assign(stockOf(lord).get(eid), { lock: Number(type === 1) })],
    }),

    EQUIP_SHARE_REQ(lord, { eid, channel }) {
      const evo = stockOf(lord).get(eid);
      share(lord, channel, SharedKind.gear, [lord.tables.text('equip_ebase', evo.i, 'name')], { evo });
    },

    EQUIP_DILATATION_CAPACITY_REQ(lord) {
      // The steps already bought are the index of the next one. The count rises only after the
      // payment.
      const [, price] = roomSteps(lord)[lord.of(equipment).bought] ?? refuse(Reason.highestLevel);
      lord.pay([[Resources.coin, price]]);
      lord.of(equipment).bought += 1;
      return roomOf(lord);
    },
  }),

  holds: [
    piecesOf([40_001, 49_998], 'equip_ebase', 'ue', (lord, id) =>
      stockOf(lord).add(rollPiece(lord, id, lord.realm.chance)),
    ),
  ],

  heroGear: (lord, hero) => ({
    bonuses: bonusesOf(
      lord,
      stockOf(lord).all.filter(({ w }) => w === hero),
    ),
  }),
};

const stockOf = (lord: Lord) => lord.of(equipment).stock;
/**
 * A kind without an opening rule is open from quality 1.
 */
const isOpen = ({ tables }: Lord, { quality }: Hero, kind: number) =>
  quality >= (rulesOf(tables).gearOpening(kind) ?? 1);

/** Frees the pieces in places that a hero no longer has. */
export function freeClosedGear(lord: Lord, hero: Hero): void {
  // Compares each piece with the hero's quality as it is now, so it belongs after a change of that
  // quality. It clears `w` and reports the pieces, but calls no `refit`.
  const closed = stockOf(lord).all.filter(
    (piece) => piece.w === hero.id && !isOpen(lord, hero, kindOfPiece(lord, piece)),
  );
  for (const piece of closed) piece.w = 0;
  if (closed.length > 0) lord.change('ue', closed);
}

/**
 * Each step is a pair: the whole room after buying it, and its price.
 */
const roomSteps = ({ tables }: Lord) => tables.pairs('equip_init', 'addContent', 'value');

function roomOf(lord: Lord): EquipRoom {
  const { bought } = lord.of(equipment);
  // With none bought the index is -1, which finds nothing and gives `firstRoom`. After one
  // purchase index 0 gives the first step's room, which replaces the 100 and isn't added to it.
  return { cap: roomSteps(lord)[bought - 1]?.[0] ?? firstRoom, bct: bought };
}
