import { IconViewType } from '#common/heads/IconViewType.ts';
import { avatarIcon } from '#common/heads/nodes.ts';
import { registerClass } from '#engine/classes.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { LeagueFT } from '#framework/ids/LeagueFT.ts';
import { RankIds } from '#framework/ids/RankIds.ts';
import { NpcConfig } from '#modules/hero/monsters/NpcConfig.ts';
import { LeagueConfig } from '#modules/league/league/LeagueConfig.ts';
import type { RankVo } from './messages.ts';
import type { RankEntry } from './RankPages.ts';
import { medalOf, showRanked } from './rankTexts.ts';

const RankCardSkin = skin(
  { width: 188, height: 260 },
  group(
    'playerGp',
    { ...whole },
    image('flagImg', { centerX: 0, top: 0, width: 172 }),
    avatarIcon('head', { centerX: 0, top: 44, width: 92, height: 92 }),
  ),
  group(
    'leagueGp',
    { ...whole },
    image('leagueFlagImg', { centerX: 0, top: 20, width: 150 }),
    image('totemImg', { centerX: 0, top: 54, width: 76 }),
  ),
  image('rankImg', { centerX: 0, top: 136, width: 56 }),
  label('nameLb', { at: [4, 208, 180, 28], look: 'c lit' }),
  label('srvLb', { at: [4, 234, 180, 24], look: 'c lit s' }),
);

const cloths = ['phb_img_phbdiyiqizi_png', 'phb_img_phbdierqizi_png', 'phb_img_phbdisanqizi_png'];

/** One of the first three: a lord before his cloth, or the emblem of an alliance. */
export class RankCardView extends withSkin(Component, RankCardSkin) {
  private entry: RankEntry | undefined;

  protected override childrenCreated(): void {
    this.on('tap', () => this.entry && showRanked(this.entry));
  }

  show(entry: RankEntry | undefined): void {
    this.make();
    this.entry = entry;
    this.visible = !!entry;
    if (!entry) return;
    const { rank } = entry;
    const isLeague = entry.rankType === RankIds.LEAGUE;
    this.leagueGp.visible = isLeague;
    this.playerGp.visible = !isLeague;
    this.rankImg.source = medalOf(rank.r);
    this.nameLb.text = (isLeague ? rank.tn : rank.n) ?? '';
    this.srvLb.text = rank.srv ?? '';
    if (isLeague) this.showEmblem(rank);
    else this.showLord(rank);
  }

  private showLord({ r, npc, icon, vipLv }: RankVo): void {
    this.flagImg.source = cloths[r - 1];
    if (npc) this.head.setNpcIcon({ icon: NpcConfig.getGroup(npc)?.icon ?? '' });
    else this.head.update(icon, undefined, IconViewType.ROLE, false, vipLv);
  }

  private showEmblem({ fg = 0, tt = 0 }: RankVo): void {
    this.leagueFlagImg.source = LeagueConfig.getFTInfoById(fg, LeagueFT.Flag)?.icon ?? '';
    this.totemImg.source = LeagueConfig.getFTInfoById(tt, LeagueFT.Totem)?.icon ?? '';
  }
}

registerClass('RankCardView', RankCardView);

export const rankCard = leaf<RankCardView>('RankCardView');
