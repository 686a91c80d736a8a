import { leagueFlag } from '#common/heads/LeagueFlagItem.ts';
import { button } from '#common/nodes.ts';
import { formatStock } from '#common/text/numbers.ts';
import { assign } from '#engine/assign.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { LeagueConst } from '../LeagueConst.ts';
import { LeagueUtil } from '../LeagueUtil.ts';
import type { LeagueVo } from '../records/LeagueVo.ts';
import { joinMode, showLimits } from './terms.ts';

const LeagueItemSkin = skin(
  { width: '100%', height: 120 },
  rowPanel('bgImg', {}),
  leagueFlag('flag', { at: [8, 12, 96, 96] }),
  group(
    { at: [112, 8, 310, 32], flow: 'row', gap: 10, cross: 'center' },
    label('nameLb', { look: 'b' }),
    image('moodImg', { width: 28 }),
  ),
  label('leaderLb', { at: [112, 38, 300, 26], look: 's muted' }),
  label('rankLb', { at: [112, 62, 150, 26], look: 's muted' }),
  label('powerLb', { at: [264, 62, 156, 26], look: 's muted' }),
  label('membersLb', { at: [112, 86, 200, 26], look: 's muted' }),
  button('joinBtn', { at: [432, 35, 120, 50], colour: 'jade' }),
  label('powerLimitLb', { at: [384, 36, 168, 24], look: 's b r' }),
  label('levelLimitLb', { at: [384, 12, 168, 24], look: 's b r' }),
);

/** An alliance that the player may join. */
export class LeagueItem extends rowOf(LeagueItemSkin)<LeagueVo> {
  protected override childrenCreated(): void {
    const ask = (id: typeof LeagueConst.LEAGUE_VIEW_REQ) =>
      App.ControllerManager.applyFunc(ControllerConst.League, id, this.data.id);
    this.bgImg.on('tap', () => ask(LeagueConst.LEAGUE_VIEW_REQ));
    this.joinBtn.on('tap', () => ask(LeagueConst.LEAGUE_JOIN_APPLY_REQ));
  }

  protected override dataChanged(): void {
    const league = this.data;
    this.nameLb.text = league.name;
    this.moodImg.source = league.getHeImg();
    this.flag.setData(league.flag, league.totem);
    this.leaderLb.text = App.tr(5341, league.leaderInfo.v ?? '');
    this.rankLb.text = App.tr(5343, league.rank > 0 ? league.rank : App.tr(5334));
    this.powerLb.text = App.tr(5344, formatStock(league.leagueScore));
    this.membersLb.text = App.tr(5342, `${league.leaguerNum}/${league.leaguerMaxNum}`);
    this.showJoinButton(league);
  }

  private showJoinButton(league: LeagueVo): void {
    const isFull = league.leaguerNum >= league.leaguerMaxNum;
    const isFree = league.apply === joinMode.free;
    const canAsk = isFull || isFree || LeagueUtil.isCanJoin(league);
    const text = isFull ? 20556 : isFree ? 5035 : league.ap === 1 ? 5001 : 5034;
    assign(this.joinBtn, { visible: canAsk, enabled: !isFull, label: App.tr(text) });
    this.powerLimitLb.visible = this.levelLimitLb.visible = !canAsk;
    if (!canAsk) showLimits(league, [this.powerLimitLb, 5036], [this.levelLimitLb, 5037]);
  }
}
