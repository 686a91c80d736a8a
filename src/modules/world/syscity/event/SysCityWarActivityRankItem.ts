import { getResourcesStr } from '#common/text/amounts.ts';
import type { Group } from '#engine/display/Group.ts';
import { Label } from '#engine/display/Label.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { RankIds } from '#framework/ids/RankIds.ts';
import type { RankVo } from '#modules/chat/rank/messages.ts';
import type { ColumnRow } from '#modules/chat/rank/RankConfig.ts';
import { RankConfig } from '#modules/chat/rank/RankConfig.ts';
import type { RankEntry } from '#modules/chat/rank/RankModel.ts';
import { NpcConfig } from '#modules/hero/monsters/NpcConfig.ts';
import { LeagueConst } from '#modules/league/league/LeagueConst.ts';
import { askWorld } from '../../world/askWorld.ts';
import { WorldConst } from '../../world/WorldConst.ts';

export const rankWidth = 564;

/** Gives a row a label for each column of a ranking, as wide as the column's share. */
export function writeColumns(row: Group, type: number, look: string, textOf: (column: ColumnRow) => string): Label[] {
  const columns = RankConfig.getRankParam(type);
  while (row.children.length < columns.length) row.add(new Label());
  const labels = row.children.filter((child) => child instanceof Label);
  for (const [at, label] of labels.entries()) {
    const column = columns.at(at);
    label.visible = !!column;
    if (column) Object.assign(label, { look, text: textOf(column.base), width: rankWidth * column.num, height: 32 });
  }
  return labels;
}

function cellOf(rank: RankVo, key: string): string {
  const value = key === 'l' && rank.npc ? (NpcConfig.getGroup(rank.npc)?.npclevel ?? 1) : rank[key];
  return typeof value === 'number' && value >= 0 ? getResourcesStr(value) : String(value ?? '');
}

const SysCityWarActivityRankItemSkin = skin(
  { width: rankWidth, height: 64 },
  rowPanel('bgImg', {}),
  group('valGrp', { ...whole, flow: 'row', cross: 'center' }),
  image('rankImg', { centerY: 0, width: 52, height: 52 }),
);

export class SysCityWarActivityRankItem extends rowOf(SysCityWarActivityRankItemSkin)<RankEntry> {
  protected override childrenCreated(): void {
    this.on('tap', () => {
      const { rank, rankType } = this.data;
      if (rankType === RankIds.theWorldMerit) askWorld(WorldConst.LOADAVA_REQ, rank.i);
      else App.ControllerManager.applyFunc(ControllerConst.League, LeagueConst.LEAGUE_VIEW_REQ, rank.i);
    });
  }

  protected override dataChanged(): void {
    const { rank, rankType, isMe } = this.data;
    const isTop = rank.r <= 3;
    const [place] = writeColumns(this.valGrp, rankType, isMe ? 'c b' : 'c', ({ key }) => cellOf(rank, key));
    if (isTop) place.text = '';
    this.rankImg.source = isTop ? `v1_font_paiming0${rank.r}_png` : '';
    this.rankImg.left = (rankWidth * RankConfig.getRankParam(rankType)[0].num - 52) / 2;
    this.bgImg.visible = isMe || rank.r % 2 === 1;
    this.bgImg.source = isMe ? 'ui/panel-chosen' : 'ui/panel-light';
  }
}
