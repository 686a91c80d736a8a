import { formatStock } from '#common/text/numbers.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { BossRank } from '../messages.ts';

const BossRankItemSkin = skin(
  { width: 262, height: 38 },
  image('rankImg', { at: [4, 4, 30, 30], visible: false }),
  label('rankLb', { at: [2, 0, 34, 38], look: 'night c b s' }),
  label('nameLb', { at: [38, 0, 130, 38], look: 'night s', leastScale: 0.8 }),
  label('snLb', { at: [148, 0, 44, 38], look: 'night x muted r' }),
  label('numLb', { at: [196, 0, 62, 38], look: 'night b s r' }),
);

/** A place by attacks, or by damage. */
export class BossRankItem extends rowOf(BossRankItemSkin)<BossRank> {
  protected override dataChanged(): void {
    const { id, r, name, sn, d = 0, at = 0 } = this.data;
    this.rankImg.visible = r <= 3;
    this.rankImg.source = r <= 3 ? `v1_font_dj${r}_png` : '';
    this.rankLb.text = r <= 3 ? '' : r;
    this.nameLb.text = name;
    this.nameLb.look = id === modelOf(ControllerConst.Avatar)?.getAvatarInfo()?.id ? 'night s b gilt' : 'night s';
    this.snLb.text = sn;
    this.numLb.text = d > 0 ? formatStock(d) : at;
  }
}
