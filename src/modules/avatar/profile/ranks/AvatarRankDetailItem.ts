import { toPairList } from '#common/cells/pairs.ts';
import { formatCount, formatStock } from '#common/text/numbers.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { AttrConfig } from '#modules/equip/attributes/AttrConfig.ts';
import type { RankRow } from '../config/rows.ts';
import { AvatarRankDetailSkin } from './AvatarRankDetailSkin.ts';

const unlimited = -1;

/** A rank with what it takes, and the first three attributes that it brings. */
export class AvatarRankDetailItem extends rowOf(AvatarRankDetailSkin)<RankRow> {
  protected override dataChanged(): void {
    const { ranklv, mexp, limitlv, limitnum, rankattrs } = this.data;
    const isOwn = modelOf(ControllerConst.Avatar)?.avatarInfo?.mlv === ranklv;
    this.ground.source = isOwn ? 'ui/panel-chosen' : 'ui/panel-light';
    this.rankItem.setRankInfo(this.data);
    this.meritLb.text = formatStock(mexp);
    this.levelLb.text = limitlv;
    this.placesLb.text = limitnum === unlimited ? App.tr(10380) : limitnum;
    const attributes = toPairList(rankattrs);
    for (const [at, [group, name, icon, value]] of [
      [this.attr1Grp, this.attr1NameLb, this.attr1Img, this.attr1Lb] as const,
      [this.attr2Grp, this.attr2NameLb, this.attr2Img, this.attr2Lb] as const,
      [this.attr3Grp, this.attr3NameLb, this.attr3Img, this.attr3Lb] as const,
    ].entries()) {
      const attribute = attributes[at];
      group.visible = attribute !== undefined;
      if (!attribute) continue;
      icon.source = AttrConfig.getAttrIcon(attribute.k);
      name.text = AttrConfig.getAttrName(attribute.k);
      value.text = `+${formatCount(attribute.v)}`;
    }
  }
}
