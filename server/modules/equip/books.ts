/*
 * Keeps a lord's military books and answers the requests to equip, compose, strengthen, reform and
 * share them. Books are equipped per kind of troops, not per hero: `heroGear` gives a hero the
 * bonuses of all equipped books of his kind. So a change to an equipped book goes through
 * `refitReaders`, which refits all heroes of that kind. New books, composed or gained, come from
 * `newBooks`, which puts them into the stock and returns their records.
 */
import { sumListItem, toNumbers } from '#common/cells/pairs.ts';
import { product } from '#common/text/decimals.ts';
import { SharedKind } from '#modules/chat/chat/ChatConst.ts';
import { aidItem, BookArmy } from '#modules/equip/book/BookConst.ts';
import { oddsOf, percentWith } from '#modules/equip/book/BookRules.ts';
import type { BookRecord, EquippedList } from '#modules/equip/book/messages.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import type { GameModule } from '../../core/GameModule.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { checkCount, Reason, refuse } from '../../core/refuse.ts';
import { effectsOf } from '../activity/events.ts';
import { fosterAct } from '../activity/gearSales.ts';
import { share } from '../chat/board.ts';
import { allHeroes } from '../hero/heroes.ts';
import type { Book } from './bookFigures.ts';
import { bookBonuses, bookRecord, bookRow, startingBooks } from './bookFigures.ts';
import { Stock } from './Stock.ts';
import { refit } from './wearing.ts';

/** The part of its silver that a failed strengthening gives back. */
const refund = 0.85;

/** Military books: they raise all heroes of their kind of troops. */
export const books: GameModule<Stock<Book>> = {
  state(lord) {
    const stock = new Stock<Book>('b');
    for (const book of startingBooks(lord)) stock.add(book);
    return stock;
  },

  requests: handlers({
    BOOK_LOAD_REQ: (lord) => ({
      bs: lord.of(books).all.map((book) => bookRecord(lord.tables, book)),
      in: listOf(lord, BookArmy.Infantry),
      so: listOf(lord, BookArmy.Sowar),
      ar: listOf(lord, BookArmy.Archer),
      sc: listOf(lord, BookArmy.Adviser),
    }),

    BOOK_EQUIP_REQ(lord, { type, uid }) {
      const { tables } = lord;
      const book = lord.of(books).get(uid);
      const { arms, position } = bookRow(tables, book.tid);
      if (arms !== type) refuse(Reason.unknown);
      // Positions count from 1, the list from 0: with levels `1;10;20` position 2 needs a lord of
      // level 10. A position without an entry is open to anybody.
      if (lord.record.lv < (toNumbers(tables.text('book_slot', arms, 'levels'), ';')[position - 1] ?? 0))
        refuse(Reason.lordLevel);
      // Keeps one equipped book per kind and position. It must run before the new book is marked,
      // or that one would be found as its own rival and taken off.
      for (const rival of equippedOf(lord, arms))
        if (bookRow(tables, rival.tid).position === position) rival.isEquipped = false;
      book.isEquipped = true;
      refitReaders(lord, book);
      return { ty: arms, up: listOf(lord, arms) };
    },

    BOOK_UNLOAD_REQ(lord, { uid }) {
      const book = lord.of(books).get(uid);
      const { arms } = bookRow(lord.tables, book.tid);
      if (!book.isEquipped) refuse(Reason.alreadyDone);
      book.isEquipped = false;
      refitReaders(lord, book);
      return { ty: arms, up: listOf(lord, arms) };
    },

    BOOK_COMPOSE_REQ(lord, { id }) {
      const { pieceid, piece } = bookRow(lord.tables, id);
      const universal = lord.tables.setting('book_init', 'universalPiece');
      // The book's own pieces go first and universal ones fill the gap: with 30 of 50 needed, 30
      // and 20 are paid. A part of 0 is dropped from the price.
      const own = Math.min(piece, lord.count(pieceid));
      if (roomOf(lord) < 1) refuse(Reason.bagFull);
      if (own + lord.count(universal) < piece) refuse(Reason.shards);
      lord.pay(
        (
          [
            [pieceid, own],
            [universal, piece - own],
          ] as const
        ).filter(([, count]) => count > 0),
      );
      return { nb: newBooks(lord, id, 1) };
    },

    /** The best first, as far as there is room. Universal pieces are left alone. */
    BOOK_ALL_COMPOSE_REQ(lord) {
      if (roomOf(lord) < 1) refuse(Reason.bagFull);
      const rows = lord.tables.rows('book_base').map(({ id }) => bookRow(lord.tables, id));
      const nb = rows
        .sort((a, b) => b.quality - a.quality)
        .flatMap(({ id, pieceid, piece }) => {
          // The room is counted anew for each kind, as the books made just before already fill the
          // stock. With room for 2 and 170 pieces at 50 each, 2 are made instead of 3, and later
          // kinds get none.
          const count = Math.min(roomOf(lord), Math.floor(lord.count(pieceid) / piece));
          if (count > 0) lord.pay([[pieceid, piece]], count);
          return newBooks(lord, id, count);
        });
      // No book made means that nothing was paid either, so refusing here leaves the lord as he
      // was.
      if (nb.length === 0) refuse(Reason.shards);
      return { nb, ob: sumListItem(nb.map(({ tid }) => ({ k: tid, v: 1 }))) };
    },

    BOOK_STRENGTH_REQ(lord, { uid, num }) {
      const { tables, record } = lord;
      const book = lord.of(books).get(uid);
      const { quality, strengcoe } = bookRow(tables, book.tid);
      const next = tables.row('book_strprob', book.lv + 1) ?? refuse(Reason.highestLevel);
      if (book.lv >= record.lv) refuse(Reason.lordLevel);
      // 0 means without aid items and is allowed, so only other numbers are checked.
      if (num !== 0) checkCount(num);
      const odds = oddsOf(
        next[`quart${quality}`],
        tables.number('avatar_vip', record.v, 'bookprob'),
        tables.setting('book_init', 'addRatio'),
      );
      const silver = product(strengcoe, next[`qua${quality}`]);
      // Paid before the draw, so a failure costs the aid items as well; they are not given back.
      lord.pay([[Resources.silver, silver], ...(num > 0 ? [[aidItem, num] as const] : [])]);
      // The draw fails from the percentage upwards: at 30 percent 0.29 succeeds and 0.3 fails.
      if (lord.realm.chance() * 100 >= percentWith(odds, num)) {
        // The first effect of a running event takes the place of the usual share. Without one,
        // 1010 silver give back floor(858.5) = 858.
        lord.gain([[Resources.silver, Math.floor(product(silver, effectsOf(lord, fosterAct)[0] ?? refund))]]);
        return { suc: 0 };
      }
      book.lv += 1;
      return improved(lord, book);
    },

    BOOK_REMOULD_REQ(lord, { uid }) {
      const book = lord.of(books).get(uid);
      // The row of the next reform holds the price, in a column for the book's quality. Without
      // such a row the request is refused before anything is paid.
      const next = lord.tables.row('book_reform', book.re + 1) ?? refuse(Reason.highestLevel);
      lord.pay(next[`requireditem${bookRow(lord.tables, book.tid).quality}`]);
      book.re += 1;
      return improved(lord, book);
    },

    BOOK_SHARE_REQ(lord, { uid, channel }) {
      const bvo = bookRecord(lord.tables, lord.of(books).get(uid));
      share(lord, channel, SharedKind.book, [bookRow(lord.tables, bvo.tid).name], { bvo });
    },
  }),

  holds: [
    {
      ids: [60_001, 69_998],
      // An id without a row in `book_base` is passed over without a refusal. The room in the bag
      // is not looked at here.
      gain(lord, id, amount) {
        if (lord.tables.row('book_base', id)) lord.change('upb', newBooks(lord, id, amount));
      },
    },
  ],

  heroGear: (lord, hero) => ({
    bonuses: equippedOf(lord, lord.tables.number('hero_info', hero, 'kind')).flatMap((book) =>
      bookBonuses(lord.tables, book),
    ),
  }),
};

const equippedOf = (lord: Lord, kind: number): Book[] =>
  lord.of(books).all.filter(({ tid, isEquipped }) => isEquipped && bookRow(lord.tables, tid).arms === kind);

const listOf = (lord: Lord, kind: number): EquippedList => equippedOf(lord, kind).map(({ u }) => ({ v: u }));

/**
 * Equipped books take no room. The result can fall below 0, so callers test for less than 1.
 */
const roomOf = (lord: Lord) =>
  lord.tables.setting('book_init', 'bookNum') - lord.of(books).all.filter(({ isEquipped }) => !isEquipped).length;

const newBooks = (lord: Lord, tid: number, count: number): BookRecord[] =>
  Array.from({ length: count }, () =>
    bookRecord(lord.tables, lord.of(books).add({ tid, lv: 0, re: 0, isEquipped: false })),
  );

/** Tells of the heroes whose troops the book is for. */
function refitReaders(lord: Lord, { tid }: Book): void {
  const { arms } = bookRow(lord.tables, tid);
  refit(lord, ...allHeroes(lord).flatMap(({ id }) => (lord.tables.number('hero_info', id, 'kind') === arms ? id : [])));
}

/**
 * A book in the bag gives no hero anything, so only an equipped one needs the refit.
 */
function improved(lord: Lord, book: Book) {
  if (book.isEquipped) refitReaders(lord, book);
  return { suc: 1, up: bookRecord(lord.tables, book) };
}
