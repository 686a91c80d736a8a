import { Component, withSkin } from '#engine/layout/Component.ts';
import type { TextRun } from '#engine/text/TextRun.ts';
import { TipContSkin } from './TipContSkin.ts';

/** One line on a dark band that stays where its screen puts it, such as a countdown. */
export class TipContView extends withSkin(Component, TipContSkin) {
  override touchEnabled = false;
  override touchChildren = false;

  set textFlow(runs: readonly TextRun[]) {
    this.make();
    this.txtLb.textFlow = runs;
  }
}
