import { BuyingView } from '#common/items/buying/BuyingView.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { MazeConst, mazePoints } from '#modules/modes/maze/MazeConst.ts';

interface Batch {
  readonly id: number;
  readonly costId: number;
  /** Price of one batch. */
  readonly price?: number;
  /** Pieces of one batch. */
  readonly oneNum?: number;
  /** Makes batch and price larger. */
  readonly batch?: number;
  readonly canBuyTimes?: number;
}

/** Sells points for the maze in batches. The maze closes it when they have come. */
export class BatchBuyView extends BuyingView {
  private item = 0;

  override open({ id, costId, price = 1, oneNum = 1, batch = 1, canBuyTimes = 100 }: Batch): void {
    super.open();
    this.item = id;
    const name = `${ItemConfig.getItemName(id)} ×${oneNum * batch}`;
    this.offer({ item: id, name, cost: [costId, price * batch], most: canBuyTimes });
  }

  protected override buy(): void {
    if (this.item !== mazePoints) return;
    App.ControllerManager.applyFunc(ControllerConst.Maze, MazeConst.MAZE_BUY_POINT_REQ, this.buyNum);
  }
}
