/*
 * Shows traps as four fixed lines, one for each entry of `trapTypes`, either after a fight or
 * after a scouting. Both public updates pass their list to `show`, along with a function that
 * writes the counts of one trap. `show` chooses a trap for each type and hands the lines to the
 * row group, where `TrapRow` looks up icon, name and colour by id. The updates return the view
 * itself, so a call can be chained.
 */
import { nameColour } from '#common/items/icons/nameColour.ts';
import { formatStock } from '#common/text/numbers.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { rowGroup } from '#engine/scroll/nodes.ts';
import { App } from '#framework/App.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { BuildConfig } from '#modules/build/build/BuildConfig.ts';
import type { TrapVo } from '../../../records/wire.ts';
import { MailUtil } from '../../MailUtil.ts';

/**
 * The values are compared with `type` in the rows of `BuildConfig.trap`, and their order is the
 * order of the lines.
 */
const trapTypes = [1, 2, 3, 4];

interface TrapLine {
  /** Nothing if the table has no trap of the line's type. */
  readonly id: number | undefined;
  /** Markup. */
  readonly counts: readonly string[];
}

const TrapLineSkin = skin(
  { width: 532, height: 40 },
  image('iconImg', { at: [0, 2, 36] }),
  label('nameLb', { at: [44, 0, 200, 40], look: 'b s' }),
  label('firstLb', { at: [248, 0, 140, 40], look: 's' }),
  label('lastLb', { at: [392, 0, 140, 40], look: 'r s' }),
);

class TrapRow extends rowOf(TrapLineSkin)<TrapLine> {
  protected override dataChanged(): void {
    const { id = 0, counts } = this.data;
    const trap = BuildConfig.trap[id];
    this.iconImg.source = trap?.icon ?? '';
    this.nameLb.textFlow = [{ text: MailUtil.getTrapNameById(id), colour: nameColour(undefined, trap?.quality, true) }];
    // The counts are set from the right: two fill both labels, while the single one of a scouting
    // goes to `lastLb` and leaves `firstLb` empty.
    this.firstLb.markup = counts.at(-2) ?? '';
    this.lastLb.markup = counts.at(-1) ?? '';
  }
}

const MailReportAtkDetailTrapSkin = skin(
  { width: 564, height: 180 },
  rowPanel({}),
  rowGroup('lines', { row: TrapRow, flow: 'column', at: [16, 10, 532, 160] }),
);

/** A line for each type of trap. Of several traps of one type the last counts. */
export class MailReportDetailTrapView extends withSkin(Component, MailReportAtkDetailTrapSkin) {
  /** What they did in a fight. */
  updateAttaList(traps: readonly TrapVo[]): this {
    return this.show(traps, (trap) => [
      App.tr(7448, formatStock(trap?.c ?? 0), formatStock(trap?.n ?? 0)),
      App.tr(7449, formatStock(trap?.k ?? 0)),
    ]);
  }

  /** How many a scout has seen. */
  updateDefList(traps: readonly Reward[]): this {
    // A `Reward` carries its id as `k`, but `show` searches by `id`, hence the new objects.
    return this.show(
      traps.map(({ k, v }) => ({ id: k, v })),
      (trap) => [App.tr(7450, trap?.v ?? 0)],
    );
  }

  private show<Trap extends { readonly id: number }>(
    traps: readonly Trap[],
    countsOf: (trap?: Trap) => string[],
  ): this {
    this.make();
    this.lines.data = trapTypes.map((type) => {
      // A trap whose id has no row in `BuildConfig.trap` matches no type and is passed over.
      const trap = traps.findLast(({ id }) => BuildConfig.trap[id]?.type === type);
      // A type without a trap keeps its line: the id then comes from the table, and `countsOf`
      // gets undefined and writes zeros.
      return { id: trap?.id ?? MailUtil.getTrapByType(type)?.id, counts: countsOf(trap) };
    });
    return this;
  }
}
