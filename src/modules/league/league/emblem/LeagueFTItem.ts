import { assign } from '#engine/assign.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import type { LeagueFT } from '#framework/ids/LeagueFT.ts';
import { LeagueConfig } from '../LeagueConfig.ts';
import { getLeague } from '../myLeague.ts';

const LeagueFTItemSkin = skin(
  { width: 120, height: 148 },
  image('groundImg', { at: [0, 0, 120, 120] }),
  image('iconImg', { at: [10, 10, 100, 100] }),
  image('lockImg', { source: 'icon/lock', at: [74, 74, 40, 40] }),
  image('chosenImg', { source: 'ui/slot-chosen', at: [-4, -4, 128, 128] }),
  image('usedImg', { source: 'ui/met', at: [84, -6, 40, 40] }),
  label('tipLb', { at: [-4, 122, 128, 24], look: 'c s muted' }),
);

interface EmblemPart {
  readonly id: number;
  readonly selected: boolean;
  /** 1: for an alliance that is being founded. */
  readonly cs: 0 | 1;
  readonly type: LeagueFT;
}

const free = -1;

/** A flag or totem to choose. A locked one can be looked at. */
export class LeagueFTItem extends rowOf(LeagueFTItemSkin)<EmblemPart> {
  protected override dataChanged(): void {
    const { id, selected, cs, type } = this.data;
    const row = LeagueConfig.getFTInfoById(id, type);
    if (!row) return;
    const league = cs === 1 ? undefined : getLeague();
    const isInUse = !!league && (league.flag === id || league.totem === id);
    const isOpen = isInUse || (cs === 1 ? Number(row.unlock) === free : (league?.getUftTime(id) ?? 0) !== 0);
    assign(this.iconImg, { source: row.icon, grey: !isOpen });
    // Every totem is there in light and in dark.
    this.groundImg.source = row.icon.endsWith('-dark') ? 'ui/panel-light' : 'ui/panel-dark';
    this.lockImg.visible = !isOpen;
    this.chosenImg.visible = selected;
    this.usedImg.visible = isInUse;
    this.tipLb.text = App.tr(isInUse ? 5123 : isOpen ? 5119 : 5122);
  }
}
