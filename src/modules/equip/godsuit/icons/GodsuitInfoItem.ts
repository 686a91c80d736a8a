import { Component, withSkin } from '#engine/layout/Component.ts';
import { leaf } from '#engine/layout/node.ts';
import { App } from '#framework/App.ts';
import { formatScore } from '../../attributes/gearAttrs.ts';
import { PieceHeadSkin } from '../../widgets/PieceHead.ts';
import type { GodsuitVo } from '../GodsuitVo.ts';
import { GodsuitIcon } from './GodsuitIcon.ts';

/** A piece, its level, its stars, its position and its score. */
class GodsuitInfoItem extends withSkin(Component, PieceHeadSkin(GodsuitIcon)) {
  /** `refined`: the score that refining has given to its position. */
  show(piece: GodsuitVo, refined: number): void {
    this.make();
    this.icon.data = piece;
    this.factsLb.text = [
      App.tr(21030, piece.strLv),
      App.tr(21031, piece.starLv),
      App.tr(21032, piece.pn),
      App.tr(21033, formatScore(piece.score + refined)),
    ].join('\n');
  }
}

export const godsuitInfo = leaf<GodsuitInfoItem>(GodsuitInfoItem);
