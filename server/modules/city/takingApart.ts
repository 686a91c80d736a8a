import { product } from '#common/text/decimals.ts';
import { ProResolveCategroy } from '#framework/ids/ProResolveCategroy.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { gatheredExp } from '#modules/equip/strengthen/levelRules.ts';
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
  readonly refund: readonly Amount[];
  remove(): void;
}

interface Kind<Piece extends { readonly u: string }> {
  stock(lord: Lord): Stock<Piece>;
  isKept(lord: Lord, piece: Piece): unknown;
  refund(lord: Lord, piece: Piece): readonly Amount[];
  tell(lord: Lord, uids: string[]): void;
}

const kind =
  <Piece extends { readonly u: string }>({ stock, isKept, refund, tell }: Kind<Piece>) =>
  (lord: Lord, uids: readonly string[]): Scrap => {
    const pieces = uids.map((uid) => stock(lord).get(uid));
    if (pieces.some((piece) => isKept(lord, piece))) refuse(Reason.unknown);
    return {
      refund: pieces.flatMap((piece) => refund(lord, piece)),
      remove() {
        for (const uid of uids) stock(lord).remove(uid);
        if (uids.length > 0) tell(lord, [...uids]);
      },
    };
  };

const kinds: Readonly<Record<number, (lord: Lord, uids: readonly string[]) => Scrap>> = {
  [ProResolveCategroy.equip]: kind({
    stock: (lord) => lord.of(equipment).stock,
    isKept: (_lord, { w, lock }) => w || lock,
    refund(lord, piece) {
      const silver = lord.tables.setting('equip_init', 'needMoney');
      const spent = piece.sl > 0 ? gatheredExp(piece.sl, piece.exp, ladderOfPiece(lord, piece).need) * silver : 0;
      return [...within(lord, 'equip_ebase', piece.i), ...share(lord, 'splitReturn', [[Resources.silver, spent]])];
    },
    tell: (lord, uids) =>
      lord.change(
        'rue',
        uids.map((u) => ({ u })),
      ),
  }),
  [ProResolveCategroy.book]: kind({
    stock: (lord) => lord.of(books),
    isKept: (_lord, { isEquipped }) => isEquipped,
    refund(lord, { tid, lv, re }) {
      const { quality } = bookRow(lord.tables, tid);
      const levels = lord.tables.rows('book_strprob').slice(0, lv);
      const reforms = lord.tables.rows('book_reform').slice(0, re);
      const silver = levels.reduce((total, row) => total + Number(row[`qua${quality}`]), 0);
      const items = reforms.flatMap((row) => pairs(row[`requireditem${quality}`]));
      return [
        ...within(lord, 'book_base', tid),
        ...share(lord, 'splitReturnBook', [[Resources.silver, silver]]),
        ...share(lord, 'splitReturnBook', sumOf(items)),
      ];
    },
    tell: (lord, uids) => lord.change('rmb', uids),
  }),
  [ProResolveCategroy.artifact]: kind({
    stock: (lord) => lord.of(artifacts),
    isKept: (_lord, { w, lock }) => w || lock,
    refund: (lord, { i, qua }) =>
      within(lord, 'artifact_quality', qua, `split${lord.tables.number('artifact_base', i, 'star')}`),
    tell: (lord, uids) => lord.change('rai', uids),
  }),
  [ProResolveCategroy.armor]: kind({
    stock: (lord) => lord.of(charts).stock,
    isKept: (_lord, { pos }) => pos,
    refund: (lord, { i }) => within(lord, 'armor_base', i),
    tell: (lord, uids) => lord.change('rar', uids),
  }),
  [ProResolveCategroy.godsuit]: kind({
    stock: (lord) => lord.of(godsuit).stock,
    isKept: isWorn,
    refund: (lord, { id }) => within(lord, 'godsuit_base', id, 'drop'),
    tell: (lord, uids) => lord.change('rge', uids),
  }),
  [ProResolveCategroy.devices]: kind({
    stock: (lord) => lord.of(devices).stock,
    isKept: (_lord, { slot }) => slot,
    refund: (lord, { tid }) => within(lord, 'devices_base', tid),
    tell: (lord, uids) => lord.change('rmd', uids),
  }),
};

/** What is in a thing: pairs, or the number of a drop. */
function within(lord: Lord, table: string, id: number, column = 'splitdrop'): readonly Amount[] {
  const cell = lord.tables.text(table, id, column);
  return cell.includes(':') ? pairs(cell) : drawDrop(lord.tables, Number(cell), lord.realm.chance);
}

/** The part of what was spent on a piece that comes back. */
const share = (lord: Lord, setting: 'splitReturn' | 'splitReturnBook', spent: readonly Amount[]): Amount[] =>
  spent
    .map(([id, amount]): Amount => [id, Math.floor(product(lord.tables.setting('production_init', setting), amount))])
    .filter(([, amount]) => amount > 0);

/** Takes pieces, written `e7;e9;`, and items, written `30101:2;`, and gives what is in them. */
export function takeApart(lord: Lord, category: number, ids: string, ids2: string): Reward[] {
  const isOfItems = category === ProResolveCategroy.item;
  const items = pairs(isOfItems ? ids : ids2);
  const uids = isOfItems ? [] : [...new Set(ids.split(';').filter(Boolean))];
  if (items.length + uids.length === 0) refuse(Reason.unknown);
  const scrap = uids.length > 0 ? (kinds[category] ?? refuse(Reason.unknown))(lord, uids) : undefined;
  const ofItems = items.flatMap(([id, count]) => {
    checkCount(count);
    const inside = within(lord, 'item_base', id);
    if (inside.length === 0) refuse(Reason.unknown);
    return inside.map(([part, amount]): Amount => [part, amount * count]);
  });
  lord.pay(items);
  scrap?.remove();
  return lord.gain(sumOf([...(scrap?.refund ?? []), ...ofItems]));
}
