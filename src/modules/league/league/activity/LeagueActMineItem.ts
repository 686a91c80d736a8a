import { formatPercent } from '#common/text/numbers.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { highLine, rowButton, rowPanel, rowTitle } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { jumpToTile } from '#modules/world/world/askWorld.ts';
import { WorldConfig } from '#modules/world/world/WorldConfig.ts';
import type { MemberMine } from '../messages.ts';

export interface MineEntry {
  readonly vo: MemberMine;
  /** Seconds that the way there takes. */
  readonly time: number;
}

const LeagueActMineItemSkin = skin(
  { width: 524, height: 104 },
  rowPanel({}),
  image('iconImg', { at: [2, 14, 100, 76] }),
  rowTitle('nameLb', { at: [106, 8, 280, 28] }),
  label('peopleLb', { at: [106, 38, 140, 24], look: 's' }),
  label('stateLb', { at: [250, 38, 146, 24], look: 's' }),
  highLine('marchLb', { at: [106, 68, 280, 24] }),
  rowButton('goBtn', { at: [400, 27, 112, 50], label: tr(5274) }),
);

/** Members who find room at one site. */
const room = 4;
/** Texts that colour what is well, and what is not. */
const [good, bad] = [1419, 1420];

function stateOf({ hasSelf, people, buff = 0 }: MemberMine): string {
  if (hasSelf) return App.tr(good, App.tr(20554));
  if (people === room) return App.tr(bad, App.tr(20551));
  return App.tr(20550, App.tr(good, `+${formatPercent(buff)}`));
}

/** A site in the world where members gather. */
export class LeagueActMineItem extends rowOf(LeagueActMineItemSkin)<MineEntry> {
  protected override childrenCreated(): void {
    this.goBtn.on('tap', () => {
      const { point } = this.data.vo;
      if (point) jumpToTile(point.x, point.y, ViewDotType.mine);
    });
  }

  protected override dataChanged(): void {
    const { vo, time } = this.data;
    const site = WorldConfig.getMine(vo.mTid);
    this.iconImg.source = site?.icon ?? '';
    this.nameLb.text = App.tr(5202, site?.name ?? '', site?.level ?? '');
    this.peopleLb.markup = App.tr(20549, App.tr(vo.people === room ? bad : good, vo.people), room);
    this.stateLb.markup = stateOf(vo);
    this.marchLb.text = App.tr(20552, DateUtils.formatByType(1000 * time, 1));
  }
}
