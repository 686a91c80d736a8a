import { splitMuilt } from '#common/cells/pairs.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import type { VipRow } from '../config/rows.ts';
import { PrivilegePageSkin } from './PrivilegePageSkin.ts';

/** One right of a VIP level. */
export interface Privilege {
  /** 1: this level is the first that has it. */
  readonly type: number;
  /** With markup. */
  readonly text: string;
}

const privilegesOf = ({ describe }: VipRow): Privilege[] =>
  splitMuilt(describe, ';', ':')
    .map(([type = '', text = '']) => ({ type: Number.parseInt(type, 10), text }))
    .filter(({ type, text }) => type && text);

/** All rights of one VIP level. */
export class PrivilegePageView extends rowOf(PrivilegePageSkin)<VipRow> {
  protected override dataChanged(): void {
    this.lines.refreshList(privilegesOf(this.data));
    this.lines.scrollToTop();
  }

  /** Called when another page has come. */
  scrollerFinish(): void {
    this.lines.scrollerFinish();
  }
}
