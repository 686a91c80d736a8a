import { clock } from '#engine/clock.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { RankIds } from '#framework/ids/RankIds.ts';
import { boardSize, type Cell, groupFrom, posOf } from '#modules/activity/eliminateGame/board.ts';
import type { EliminateGameType } from '#modules/activity/eliminateGame/EliminateGameConst.ts';
import type { EliminateGameBody, Prize, ServerCell, ServerMove } from '#modules/activity/eliminateGame/messages.ts';
import type { Column } from '#resource/tables/src/ids/columns.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { byWeight } from '../../core/drops.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { type Amount, sumOf } from '../../core/Tables.ts';
import { rankIn } from './contests.ts';
import { answer, type EventModule, eventModule, isRunning } from './events.ts';
import { LetterFor, sendPrize } from './hunts/hunting.ts';
import { claimOnce } from './stages.ts';

interface Game {
  board: Cell[];
  /** Plays of today that cost nothing. */
  freePlays: number;
  score: number;
  /** How far he is with each type of task. */
  done: Record<number, number>;
  claimed: number[];
  won: Record<string, Prize[]>;
}

const table = 'activity_eliminate';
/** What the types of tasks above the kinds of pieces count. */
const Task = { atOnce: 4, plays: 5, spent: 6 } as const;
const mostRecords = 20;

const column = (lord: Lord, name: Column<typeof table>): string => lord.tables.text(table, 1, name);
const fieldsOf = (cell: string, separator = ';'): string[][] => cell.split(separator).map((part) => part.split(','));

function newPiece(lord: Lord, row: number, col: number): Cell {
  const kinds = column(lord, 'weight')
    .split(',')
    .map((weight, at) => ({ weight: Number(weight), type: (at + 1) as EliminateGameType }));
  return { row, col, type: byWeight(kinds, lord.realm.chance)?.type ?? 1 };
}

const places = Array.from({ length: boardSize ** 2 }, (_, at) => [Math.floor(at / boardSize), at % boardSize] as const);

const told = ({ row: raw, col, type: color }: Cell): ServerCell => ({ raw, col, color });

/** The pieces above the gaps fall, and new ones come from above: the lowest first. */
function settleBoard(lord: Lord, left: readonly Cell[]) {
  const [drop, fill, board]: [ServerMove[], ServerMove[], Cell[]] = [[], [], []];
  for (let col = 0; col < boardSize; col++) {
    let row = boardSize - 1;
    for (const piece of left.filter((each) => each.col === col).sort((a, b) => b.row - a.row)) {
      const now = { ...piece, row: row-- };
      if (now.row !== piece.row) drop.push({ k: told(piece), v: told(now) });
      board.push(now);
    }
    for (; row >= 0; row--) {
      const piece = newPiece(lord, row, col);
      fill.push({ k: {}, v: told(piece) });
      board.push(piece);
    }
  }
  return { drop, fill, board };
}

/** What the play brings, and the jackpots that its pieces have completed. */
function prizesOf(lord: Lord, kind: number, before: number, now: number): Amount[] {
  const [times, drop] = fieldsOf(column(lord, 'reward'))[kind - 1] ?? [];
  const [pieces, rareTimes, rareDrop] = fieldsOf(column(lord, 'award'))[kind - 1] ?? [];
  const jackpots = pieces ? Math.floor(now / Number(pieces)) - Math.floor(before / Number(pieces)) : 0;
  const won = [
    ...lord.open(Number(drop), Number(times)),
    ...(jackpots > 0 ? lord.open(Number(rareDrop), Number(rareTimes) * jackpots) : []),
  ];
  return sumOf(won.map(({ k, v }) => [k, v]));
}

export const eliminateGame: EventModule<Game> = eventModule({
  event: {
    id: ActivityIds.ELIMINATEGAME_ACT,
    remains: () => true,
    claims: (lord) => ({
      ELIMINATE_TARGET_REQ: fieldsOf(column(lord, 'mission'), '|').map(([id]) => ({ id: Number(id) })),
    }),
    conf(lord): EliminateGameBody {
      const { board, won } = lord.of(eliminateGame);
      return { gameBoard: board.map(told), rewardRecord: won };
    },
    live(lord): EliminateGameBody {
      const { score: point, freePlays, done: target, claimed } = lord.of(eliminateGame);
      // None is left when it is over, or its dot would stay.
      const usedFreeTime = isRunning(lord, eliminateGame) ? freePlays : Number(column(lord, 'freetimes'));
      return { point, usedFreeTime, target, targetClaim: Object.fromEntries(claimed.map((id) => [id, true])) };
    },
    ended(lord) {
      if (lord.of(eliminateGame).score < Number(column(lord, 'factor'))) return;
      sendPrize(lord, eliminateGame, RankIds.EliminateGameRank, column(lord, 'rank'), LetterFor.lords);
    },
  },

  state: (lord) => ({
    board: places.map(([row, col]) => newPiece(lord, row, col)),
    freePlays: 0,
    score: 0,
    done: {},
    claimed: [],
    won: {},
  }),

  requests: handlers({
    ELIMINATE_REQ(lord, { pos }) {
      const game = lord.of(eliminateGame);
      const [row, col] = pos.split(';')[0]?.split(',').map(Number) ?? [];
      const first = game.board.find((piece) => piece.row === row && piece.col === col) ?? refuse(Reason.unknown);
      const group = groupFrom(first, game.board);
      if (posOf(group) !== pos) refuse(Reason.unknown);
      const isFree = game.freePlays < Number(column(lord, 'freetimes'));
      const price = Number(column(lord, 'spend'));
      if (isFree) game.freePlays += 1;
      else lord.pay([[Resources.coin, price]]);

      const { type } = first;
      const before = game.done[type] ?? 0;
      game.done = {
        ...game.done,
        [type]: before + group.length,
        [Task.atOnce]: Math.max(game.done[Task.atOnce] ?? 0, group.length),
        [Task.plays]: (game.done[Task.plays] ?? 0) + 1,
        [Task.spent]: (game.done[Task.spent] ?? 0) + (isFree ? 0 : price),
      };
      game.score += 10 * group.length ** 2;
      lord.gain(column(lord, 'supply'));
      const ob = prizesOf(lord, type, before, before + group.length).map(([k, v]) => ({ k, v }));
      const { drop, fill, board } = settleBoard(
        lord,
        game.board.filter((piece) => !group.includes(piece)),
      );
      game.board = board;
      const won = { [clock.date()]: ob };
      game.won = Object.fromEntries(Object.entries<Prize[]>({ ...game.won, ...won }).slice(-mostRecords));
      return answer(lord, eliminateGame, { gameBoard: board.map(told), drop, fill, rewardRecord: won, ob });
    },

    ELIMINATE_TARGET_REQ(lord, { id }) {
      const { claimed, done } = lord.of(eliminateGame);
      const [, type, value, award] =
        fieldsOf(column(lord, 'mission'), '|').find(([task]) => Number(task) === id) ?? refuse(Reason.unknown);
      claimOnce(claimed, id, (done[Number(type)] ?? 0) >= Number(value));
      return answer(lord, eliminateGame, { ob: lord.gain(award) });
    },
  }),

  newDay(lord) {
    lord.of(eliminateGame).freePlays = 0;
  },
});

rankIn(eliminateGame, RankIds.EliminateGameRank, (lord) => lord.of(eliminateGame).score);
