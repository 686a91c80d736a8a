import { Group } from '#engine/display/Group.ts';
import { leaf } from '#engine/layout/node.ts';
import { Tween } from '#engine/tween/Tween.ts';
import { App } from '#framework/App.ts';
import { boardSize, type Cell, groupFrom } from './board.ts';
import { EliminateGameItem, side } from './EliminateGameItem.ts';
import type { ChessMove } from './EliminateGameVo.ts';

/** Milliseconds in which a piece falls by one row. */
const moveTime = 100;
/** Milliseconds after which the pieces begin to fall. */
const vanishTime = 800;

/** The pieces. Those that are cleared come back as new ones. */
class EliminateBoard extends Group {
  /** The chosen group, the tapped piece first. */
  RMList: readonly Cell[] = [];
  /** Pieces that are not on the board. */
  private readonly pool: EliminateGameItem[] = [];
  /** Called when all pieces of a play have fallen. */
  private fallen: (() => unknown) | undefined;
  private moves: readonly ChessMove[] = [];
  /** By column: how many pieces the last play has cleared. */
  private RMRecord: Readonly<Record<number, number>> = {};

  constructor() {
    super();
    this.width = boardSize * side;
    this.height = boardSize * side;
    this.clip = true;
    this.on('removed', this.stop, this);
  }

  get isFalling(): boolean {
    return this.fallen !== undefined;
  }

  private get items(): EliminateGameItem[] {
    return this.children.filter((child): child is EliminateGameItem => child instanceof EliminateGameItem);
  }

  private itemAt = ({ row, col }: Pick<Cell, 'row' | 'col'>): EliminateGameItem | undefined =>
    this.items.find(({ chessData }) => chessData.row === row && chessData.col === col);

  /** Draws the board if it shows another one. Then nothing is chosen any more. While pieces fall it waits. */
  rest(cells: readonly Cell[]): void {
    const isShown =
      cells.length === this.items.length && cells.every((cell) => this.itemAt(cell)?.chessData.type === cell.type);
    if (isShown || this.fallen) return;
    for (const item of this.items) this.take(item);
    this.RMList = [];
    for (const cell of cells) this.put(cell).place(cell);
  }

  private take(item: EliminateGameItem): void {
    item.removeFromParent();
    this.pool.push(item);
  }

  private put(cell: Cell): EliminateGameItem {
    const item = this.add(this.pool.pop() ?? new EliminateGameItem());
    item.show(cell);
    return item;
  }

  select(cell: Cell): void {
    this.RMList = groupFrom(
      cell,
      this.items.map(({ chessData }) => chessData),
    );
    for (const item of this.items) item.selectImg.visible = this.RMList.includes(item.chessData);
  }

  /** The chosen pieces vanish, the last one first; then the others fall, and new ones come. */
  play(moves: readonly ChessMove[], fallen: () => unknown): void {
    this.moves = moves;
    this.fallen = fallen;
    const gone: Record<number, number> = {};
    for (const cell of this.RMList.toReversed()) {
      gone[cell.col] = (gone[cell.col] ?? 0) + 1;
      const item = this.itemAt(cell);
      item?.startMC();
      if (item) this.pool.push(item);
    }
    this.RMList = [];
    this.RMRecord = gone;
    App.TimerManager.doTimer(vanishTime, 1, this.itemStartTween, this);
  }

  private itemStartTween(): void {
    // After a long frame the last ones may still be vanishing.
    for (const item of this.pool) item.removeFromParent();
    let left = this.moves.length;
    const ended = () => {
      left -= 1;
      if (left <= 0) this.end();
    };
    // All falling pieces are looked up before any of them has another place.
    const falls = this.moves.map(({ ord, now }) => [ord && this.itemAt(ord), ord, now] as const);
    if (falls.length === 0) this.end();
    for (const [item, ord, now] of falls) {
      if (ord && !item) ended();
      else if (ord && item) this.fall(item, now, 0, now.row - ord.row, ended);
      else {
        const fresh = this.put(now);
        fresh.place({ row: -1, col: now.col });
        this.fall(fresh, now, (this.RMRecord[now.col] ?? 1) - now.row - 1, now.row + 1, ended);
      }
    }
  }

  private fall(item: EliminateGameItem, now: Cell, waits: number, rows: number, ended: () => void): void {
    Tween.get(item)
      .wait(Math.max(0, waits) * moveTime)
      .to({ y: now.row * side }, rows * moveTime)
      .call(() => {
        item.show(now);
        ended();
      });
  }

  private end(): void {
    const { fallen } = this;
    this.fallen = undefined;
    fallen?.();
  }

  private stop(): void {
    App.TimerManager.remove(this.itemStartTween, this);
    this.fallen = undefined;
  }

  override destroy(): void {
    for (const item of this.pool) if (!item.parent) item.destroy();
    super.destroy();
  }
}

export const eliminateBoard = leaf(EliminateBoard);
