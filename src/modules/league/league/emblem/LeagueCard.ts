import { leagueFlag } from '#common/heads/LeagueFlagItem.ts';
import { formatStock } from '#common/text/numbers.ts';
import { registerClass } from '#engine/classes.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { App } from '#framework/App.ts';
import type { LeagueVo } from '../records/LeagueVo.ts';

const LeagueCardSkin = skin(
  { height: 176 },
  frame('ui/panel-dark'),
  leagueFlag('flag', { at: [12, 12, 152, 152] }),
  label('nameLb', { left: 178, right: 60, top: 12, height: 40, look: 'title', size: 28, align: 'left' }),
  image('moodImg', { right: 14, top: 14, width: 38 }),
  label('leaderLb', { left: 178, right: 14, top: 54, height: 28, look: 'night s b' }),
  label('membersLb', { left: 178, width: 156, top: 82, height: 28, look: 'night s' }),
  label('rankLb', { left: 340, right: 8, top: 82, height: 28, look: 'night s' }),
  label('scienceLb', { left: 178, width: 156, top: 110, height: 28, look: 'night s' }),
  label('moreLb', { left: 340, right: 8, top: 110, height: 28, look: 'night s' }),
  label('powerLb', { left: 178, right: 14, top: 138, height: 28, look: 'night s gilt b' }),
);

/** The particulars of an alliance, as every screen about one shows them. */
class LeagueCard extends withSkin(Component, LeagueCardSkin) {
  show(league: LeagueVo, more = ''): void {
    this.make();
    this.flag.setData(league.flag, league.totem);
    this.nameLb.text = league.name;
    this.moodImg.source = league.getHeImg();
    this.leaderLb.text = App.tr(5018, league.leaderInfo.v ?? '');
    this.membersLb.text = App.tr(5019, `${league.leaguerNum}/${league.leaguerMaxNum}`);
    this.rankLb.text = App.tr(5020, league.rank > 0 ? league.rank : App.tr(5441));
    this.powerLb.text = App.tr(5021, formatStock(league.leagueScore));
    this.scienceLb.text = App.tr(5022, league.getSciStr());
    this.moreLb.text = more;
  }
}

registerClass('LeagueCard', LeagueCard);

export const leagueCard = leaf<LeagueCard>('LeagueCard');
