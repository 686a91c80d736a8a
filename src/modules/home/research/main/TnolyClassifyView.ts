import { Component, withSkin } from '#engine/layout/Component.ts';
import type { TnolyKind } from '../TnolyKind.ts';
import { TnolyUtils } from '../TnolyUtils.ts';
import { TnolyClassifySkin } from './TnolyClassifySkin.ts';

/** Picture and name of one of the trees. */
export class TnolyClassifyView extends withSkin(Component, TnolyClassifySkin) {
  private kind: TnolyKind | undefined;

  get tnolyKind(): TnolyKind | undefined {
    return this.kind;
  }
  set tnolyKind(kind: TnolyKind | `${TnolyKind}`) {
    this.make();
    this.kind = Number(kind) as TnolyKind;
    this.classifyLb.text = TnolyUtils.getTnolyClassifyStr(this.kind);
    this.classifySlot.icon = TnolyUtils.getTnolyClassifyImg(this.kind);
  }
}
