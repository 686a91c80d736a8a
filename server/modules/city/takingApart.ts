/*
 * Breaks equipment and items down into their contents plus a part of what was spent on them. kind
 * turns the rules for one category into a Scrapper, and kinds holds one for each category of
 * pieces. takeApart first works out the refund and refuses bad input, then pays the items, removes
 * the pieces and grants the sum. takeQualitiesApart only picks the pieces and hands them on to
 * takeApart.
 */
import { product } from '#common/text/decimals.ts';
import { ProResolveCategroy } from '#framework/ids/ProResolveCategroy.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { gatheredExp } from '#modules/equip/strengthen/levelRules.ts';
import type { TableWith } from '#resource/tables/src/ids/columns.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { drawDrop } from '../../core/drops.ts';
import type { Lord } from '../../core/Lord.ts';
import { checkCount, Reason, refuse } from '../../core/refuse.ts';
import { type Amount, pairs, sumOf } from '../../core/Tables.ts';
import { artifacts } from '../equip/artifacts.ts';
import { bookRow } from '../equip/bookFigures.ts';
import { books } from '../equip/books.ts';
import { charts } from '../equip/charts.ts';
import { equipment } from '../equip/equipment.ts';
import { ladderOfPiece } from '../equip/equipmentPieces.ts';
import { godsuit, isWorn } from '../equip/godsuit.ts';
import type { Stock } from '../equip/Stock.ts';
import { devices } from './devices.ts';

/** Things that can go, what they give, and how they go. */
interface Scrap {
  /**
   * Worked out while the pieces are still in stock. Contents may be drawn by chance, so the list
   * is kept and not computed again after the removal.
   */
  readonly refund: readonly Amount[];
  remove(): void;
}

/**
 * Hides the type of the piece, so that categories with different records fit into one table.
 */
interface Scrapper {
  scrap(lord: Lord, uids: readonly string[]): Scrap;
  /** All pieces of these qualities that can go. */
  spare(lord: Lord, qualities: readonly number[]): string[];
}

interface Kind<Piece extends { readonly u: string }> {
  stock(lord: Lord): Stock<Piece>;
  /** The id of the piece in the item space. */
  idOf(piece: Piece): number;
  /**
   * Any truthy value keeps the piece: a flag, a place or a slot serves equally well.
   */
  isKept(lord: Lord, piece: Piece): unknown;
  refund(lord: Lord, piece: Piece): readonly Amount[];
  /**
   * Tells which pieces are gone, in the form that the category uses.
   */
  tell(lord: Lord, uids: string[]): void;
}

const kind = <Piece extends { readonly u: string }>(table: TableWith<'quality'>, rules: Kind<Piece>): Scrapper => ({
  scrap(lord, uids) {
    const stock = rules.stock(lord);
    const pieces = uids.map((uid) => stock.get(uid));
    // One kept piece refuses the whole request, before anything has been removed.
    if (pieces.some((piece) => rules.isKept(lord, piece))) refuse(Reason.unknown);
    return {
      refund: pieces.flatMap((piece) => rules.refund(lord, piece)),
      remove() {
        for (const uid of uids) stock.remove(uid);
        if (uids.length > 0) rules.tell(lord, [...uids]);
      },
    };
  },
  // Uses the same isKept as scrap, so a worn or locked piece is passed over here instead of
  // causing a refusal there.
  spare: (lord, qualities) =>
    rules
      .stock(lord)
      .all.filter((piece) => !rules.isKept(lord, piece))
      .filter((piece) => qualities.includes(lord.tables.number(table, rules.idOf(piece), 'quality')))
      .map(({ u }) => u),
});

/**
 * Plain items have no entry: takeApart handles them without a Scrapper, and takeQualitiesApart
 * refuses them.
 */
const kinds: Readonly<Record<number, Scrapper>> = {
  [ProResolveCategroy.equip]: kind('equip_ebase', {
    stock: (lord) => lord.of(equipment).stock,
    idOf: ({ i }) => i,
    isKept: (_lord, { w, lock }) => w || lock,
    refund(lord, piece) {
      const silver = lord.tables.setting('equip_init', 'needMoney');
      // Silver spent is the experience gathered so far times the price of one point. A piece at sl
      // 0 counts as nothing spent.
      const spent = piece.sl > 0 ? gatheredExp(piece.sl, piece.exp, ladderOfPiece(lord, piece).need) * silver : 0;
      return [...within(lord, 'equip_ebase', piece.i), ...share(lord, 'splitReturn', [[Resources.silver, spent]])];
    },
    tell: (lord, uids) =>
      lord.change(
        'rue',
        uids.map((u) => ({ u })),
      ),
  }),
  [ProResolveCategroy.book]: kind('book_base', {
    stock: (lord) => lord.of(books),
    idOf: ({ tid }) => tid,
    isKept: (_lord, { isEquipped }) => isEquipped,
    refund(lord, { tid, lv, re }) {
      const { quality } = bookRow(lord.tables, tid);
      // The first lv rows are the levels already paid for. A book of quality 4 at lv 3 adds up
      // qua4 from three rows; reforms are counted likewise by re.
      const levels = lord.tables.rows('book_strprob').slice(0, lv);
      const reforms = lord.tables.rows('book_reform').slice(0, re);
      const silver = levels.reduce((total, row) => total + row[`qua${quality}`], 0);
      const items = reforms.flatMap((row) => pairs(row[`requireditem${quality}`]));
      return [
        ...within(lord, 'book_base', tid),
        ...share(lord, 'splitReturnBook', [[Resources.silver, silver]]),
        ...share(lord, 'splitReturnBook', sumOf(items)),
      ];
    },
    tell: (lord, uids) => lord.change('rmb', uids),
  }),
  [ProResolveCategroy.artifact]: kind('artifact_base', {
    stock: (lord) => lord.of(artifacts),
    idOf: ({ i }) => i,
    isKept: (_lord, { w, lock }) => w || lock,
    // The row goes by the piece's own qua, the column by the star of its base: star 2 reads
    // split2.
    refund: (lord, { i, qua }) =>
      inCell(lord, lord.tables.text('artifact_quality', qua, `split${lord.tables.number('artifact_base', i, 'star')}`)),
    tell: (lord, uids) => lord.change('rai', uids),
  }),
  [ProResolveCategroy.armor]: kind('armor_base', {
    stock: (lord) => lord.of(charts).stock,
    idOf: ({ i }) => i,
    isKept: (_lord, { pos }) => pos,
    refund: (lord, { i }) => within(lord, 'armor_base', i),
    tell: (lord, uids) => lord.change('rar', uids),
  }),
  [ProResolveCategroy.godsuit]: kind('godsuit_base', {
    stock: (lord) => lord.of(godsuit).stock,
    idOf: ({ id }) => id,
    isKept: isWorn,
    refund: (lord, { id }) => inCell(lord, lord.tables.text('godsuit_base', id, 'drop')),
    tell: (lord, uids) => lord.change('rge', uids),
  }),
  [ProResolveCategroy.devices]: kind('devices_base', {
    stock: (lord) => lord.of(devices).stock,
    idOf: ({ tid }) => tid,
    isKept: (_lord, { slot }) => slot,
    refund: (lord, { tid }) => within(lord, 'devices_base', tid),
    tell: (lord, uids) => lord.change('rmd', uids),
  }),
};

/** What is in a thing: pairs, or the number of a drop. */
function within(lord: Lord, table: TableWith<'splitdrop'>, id: number): readonly Amount[] {
  return inCell(lord, lord.tables.text(table, id, 'splitdrop'));
}

function inCell(lord: Lord, cell: string): readonly Amount[] {
  // A colon marks fixed contents. Without one the cell is a drop number, and each call draws anew.
  return cell.includes(':') ? pairs(cell) : drawDrop(lord.tables, Number(cell), lord.realm.chance);
}

/** The part of what was spent on a piece that comes back. */
const share = (lord: Lord, setting: 'splitReturn' | 'splitReturnBook', spent: readonly Amount[]): Amount[] =>
  spent
    .map(([id, amount]): Amount => [id, Math.floor(product(lord.tables.setting('production_init', setting), amount))])
    .filter(([, amount]) => amount > 0);

/** Takes pieces, written `e7;e9;`, and items, written `30101:2;`, and gives what is in them. */
export function takeApart(lord: Lord, category: number, ids: string, ids2: string): Reward[] {
  // For items, ids holds the items and ids2 is ignored. Otherwise ids holds pieces, and ids2 may
  // add items to the same request.
  const isOfItems = category === ProResolveCategroy.item;
  const items = pairs(isOfItems ? ids : ids2);
  // The Set keeps a repeated uid from being refunded twice: e7;e7;e9; becomes e7 and e9. The
  // filter drops the empty part after the last semicolon.
  const uids = isOfItems ? [] : [...new Set(ids.split(';').filter(Boolean))];
  if (items.length + uids.length === 0) refuse(Reason.unknown);
  const scrap = uids.length > 0 ? (kinds[category] ?? refuse(Reason.unknown)).scrap(lord, uids) : undefined;
  // Contents are drawn once for an entry and then multiplied: if an item holds 3 of a part, a
  // count of 2 gives 6.
  const ofItems = items.flatMap(([id, count]) => {
    checkCount(count);
    const inside = within(lord, 'item_base', id);
    if (inside.length === 0) refuse(Reason.unknown);
    return inside.map(([part, amount]): Amount => [part, amount * count]);
  });
  // Payment comes before the removal and the gain, so if it throws, the pieces are still in stock
  // and nothing has been granted.
  lord.pay(items);
  scrap?.remove();
  return lord.gain(sumOf([...(scrap?.refund ?? []), ...ofItems]));
}

/** Takes all spare pieces of some qualities apart. */
export function takeQualitiesApart(lord: Lord, category: number, qualities: readonly number[]): Reward[] {
  // The uids go back into text because takeApart parses them from there; its checks then apply to
  // this path too.
  const uids = (kinds[category] ?? refuse(Reason.unknown)).spare(lord, qualities);
  return takeApart(lord, category, uids.join(';'), '');
}
