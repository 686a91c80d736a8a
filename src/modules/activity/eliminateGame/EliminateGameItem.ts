import { Component, withSkin } from '#engine/layout/Component.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image } from '#engine/layout/nodes.ts';
import { Tween } from '#engine/tween/Tween.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Cell } from './board.ts';
import { EliminateGameConst, EliminateGameType } from './EliminateGameConst.ts';

/** Side of a place on the board. */
export const side = 104;

const EliminateGameItemSkin = skin(
  { width: side, height: side },
  image('selectImg', { source: 'ui/slot-chosen', at: [0, 0, side, side], visible: false }),
  group('contGp', { at: [0, 0, side, side] }, image('kindImg', { at: [7, 7, 90, 90] })),
  group('effGp', { at: [side / 2, side / 2, 0, 0] }),
);

export const pieceImages: Readonly<Record<EliminateGameType, string>> = {
  [EliminateGameType.HWJ]: 'v1_img_huangjingzei_png',
  [EliminateGameType.XLJ]: 'v1_img_xiliangjun_png',
  [EliminateGameType.LJ]: 'v1_img_luanjun_png',
};

const vanish = 'EliminateGameMC';

/** A piece of the board. Its name tells where it stands. */
export class EliminateGameItem extends withSkin(Component, EliminateGameItemSkin) {
  chessData!: Cell;

  protected override childrenCreated(): void {
    this.on('tap', () => modelOf(ControllerConst.EliminateGame)?.notify(EliminateGameConst.selectItem, this.chessData));
    this.on('removed', () => {
      this.name = '';
      for (const part of [this, this.contGp]) Tween.remove(part);
      App.MCUtils?.removeEffect(this.effGp, vanish);
      this.contGp.alpha = 1;
    });
  }

  /** Puts the piece where it stands now. */
  show(cell: Cell): void {
    this.make();
    this.chessData = cell;
    this.name = `${cell.row}_${cell.col}`;
    this.kindImg.source = pieceImages[cell.type];
    this.selectImg.visible = false;
  }

  place({ row, col }: Pick<Cell, 'row' | 'col'>): void {
    this.x = col * side;
    this.y = row * side;
  }

  /** Plays how the piece is cleared and leaves the board. */
  startMC(): void {
    this.selectImg.visible = false;
    App.MCUtils?.addUIEffect(this.effGp, vanish, 0, 0, 1);
    Tween.get(this.contGp)
      .to({ alpha: 0.4 }, 250)
      .to({ alpha: 1 }, 150)
      .to({ alpha: 0 }, 350)
      .call(() => this.removeFromParent());
  }
}
