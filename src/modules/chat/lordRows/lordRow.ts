import type { AvatarIconView } from '#common/heads/AvatarIconView.ts';
import { IconViewType } from '#common/heads/IconViewType.ts';
import { avatarIcon } from '#common/heads/nodes.ts';
import { formatCount } from '#common/text/numbers.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import type { Label } from '#engine/display/Label.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import type { LayoutNode } from '#engine/layout/node.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { App } from '#framework/App.ts';
import type { AvatarVo, EnemyVo } from '../social/messages.ts';

/** A lord with two lines beside his head. */
export const lordRowParts = [
  rowPanel('bgImg', {}),
  avatarIcon('head', { at: [12, 10, 72, 72] }),
  label('nameLb', { left: 98, right: 140, top: 12, height: 28, look: 's b' }),
  label('lineLb', { left: 98, right: 140, top: 41, height: 46, look: 's muted lines' }),
] as const;

/** The same as a row, with what the list adds at its right end. */
export const lordRowSkin = <const Children extends readonly LayoutNode[]>(...children: Children) =>
  skin({ width: '100%', height: 92 }, ...lordRowParts, ...children);

/** The button at the end of such a row. */
export const rowEnd = { right: 12, centerY: 0, width: 120, height: 50 } as const;

interface LordRow {
  readonly head: AvatarIconView;
  readonly nameLb: Label;
  readonly lineLb: Label;
}

export function showLord(row: LordRow, { n, ln, h, wid, vipLv, s }: AvatarVo): void {
  row.head.update(h, wid, IconViewType.ROLE, false, vipLv);
  row.nameLb.text = App.tr(12082, ln ? App.tr(12083, ln) : '', n);
  row.lineLb.text = App.tr(12081, formatCount(s));
}

/** `words` are the text ids for a city, a resource site, and the last meeting. */
export function showEnemy(
  row: LordRow,
  enemy: EnemyVo,
  words: readonly [city: number, site: number, last: number],
): void {
  const { n, ln, h, wid, vipLv, loca, f, last } = enemy;
  row.head.update(h, wid, IconViewType.ROLE, false, vipLv);
  // Three lines need all of the row.
  [row.nameLb.top, row.lineLb.top] = [7, 35];
  row.nameLb.text = ln ? App.tr(12108, ln, n) : App.tr(12109, n);
  const [atCity, atSite, lastMet] = words;
  const place = loca === 3 ? atSite : atCity;
  row.lineLb.text = `${App.tr(place)} · ${App.tr(12114, f)}\n${App.tr(lastMet, DateUtils.formatByType(last, 12))}`;
}
