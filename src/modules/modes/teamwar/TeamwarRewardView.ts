import { commonList } from '#common/lists/nodes.ts';
import { ActivityRankAwardItem } from '#common/rewards/rows/ActivityRankAwardItem.ts';
import { canClaim } from '#common/rewards/rows/claimState.ts';
import { formatOwnPlace } from '#common/text/places.ts';
import { StringUtils } from '#common/text/StringUtils.ts';
import { footer } from '#engine/layout/furniture/feet.ts';
import { between } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { escapeMarkup } from '#engine/text/markup.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { TeamwarConfig } from './TeamwarConfig.ts';
import { TeamwarConst } from './TeamwarConst.ts';
import type { TeamwarController } from './TeamwarController.ts';

const podium = 3;

const TeamwarRewardSkin = skin(
  { width: '100%', height: '100%' },
  commonList('list', { ...between(176), row: ActivityRankAwardItem, leadsTo: canClaim, gap: 8, isNest: true }),
  footer(
    84,
    label('lbRank', { at: [24, 12, 520, 30], look: 'night b' }),
    label({ at: [24, 42, 520, 28], look: 'night s muted', text: tr(20939) }),
  ),
);

/** The rewards for places in the ranking, with those who hold the first ones. */
export class TeamwarRewardView extends viewOf(TeamwarRewardSkin)<TeamwarController> {
  override open(): void {
    super.open();
    this.updateByModel();
    this.dataReloaded();
  }

  override dataReloaded(): void {
    this.applyFunc(TeamwarConst.TEAMWAR_DETAIL_REQ);
  }

  override updateByModel(): void {
    const { model } = this.controller;
    const own = model.getVo();
    this.lbRank.text = formatOwnPlace(own?.r ?? 0);
    const rows = StringUtils.initAwards(TeamwarConfig.getInitValue('rankAward')).map((award) => {
      const place = model.getRewardData(award.rank1, award.rank2 ?? award.rank1);
      return {
        award,
        awardState: model.getFlagByRankInfo(place),
        nameStr: place && place.r <= podium ? `${place.sname} - ${escapeMarkup(place.n)}` : '',
        callback: () => own && this.applyFunc(TeamwarConst.TEAMWAR_CLAIM_REQ, own.r),
      };
    });
    this.list.refreshList(rows);
  }
}
