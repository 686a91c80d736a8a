import type { AvatarIconView } from '#common/heads/AvatarIconView.ts';
import { IconViewType } from '#common/heads/IconViewType.ts';
import { avatarIcon } from '#common/heads/nodes.ts';
import { button } from '#common/nodes.ts';
import { formatCount } from '#common/text/numbers.ts';
import type { Label } from '#engine/display/Label.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { App } from '#framework/App.ts';
import type { LeagueApplyVo } from '../records/LeagueApplyVo.ts';

/** A lord who wants to join, or who can be invited. */
export const LeagueApplyItemSkin = skin(
  { width: '100%', height: 92 },
  rowPanel('bgImg', {}),
  avatarIcon('head', { at: [12, 10, 72, 72] }),
  label('nameLb', { left: 98, right: 140, top: 16, height: 28, look: 'b' }),
  label('powerLb', { left: 98, right: 140, top: 46, height: 28, look: 's muted' }),
  button('actionBtn', { colour: 'jade', right: 12, centerY: 0, width: 120, height: 50 }),
);

interface Row {
  readonly head: AvatarIconView;
  readonly nameLb: Label;
  readonly powerLb: Label;
}

export function showApplicant(row: Row, { icon, wig, vipLv, nm, lv, sc }: LeagueApplyVo): void {
  row.head.update(icon, wig, IconViewType.ROLE, false, vipLv);
  row.nameLb.text = App.tr(5202, nm, lv);
  row.powerLb.text = App.tr(5021, formatCount(sc));
}
