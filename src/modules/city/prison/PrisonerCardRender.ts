import { ItemUtils } from '#common/items/ItemUtils.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { PrisonerType } from '#framework/ids/PrisonerType.ts';
import type { CaptureVo } from './messages.ts';
import { CaptiveStatus } from './PrisonConst.ts';
import { cardSize, prisonerCard } from './PrisonerCardView.ts';

export interface Cell {
  readonly type: PrisonerType;
  /** Absent: the cell is empty. */
  readonly capture: CaptureVo | undefined;
  /** The prison is too small for it yet: it opens at `limitLv`. */
  readonly locked?: boolean;
  readonly limitLv?: number;
}

const PrisonerCardSkin = skin(
  cardSize,
  prisonerCard('card', {}),
  group(
    'titleGp',
    { at: [14, 148, 152, 32] },
    frame('ui/band'),
    label('titleLb', { left: 0, right: 0, top: 0, bottom: 2, look: 'lit s c' }),
  ),
  image('redeemImg', { source: 'ui/rays', at: [108, -8, 80, 80] }),
  image('redeemMark', { source: 'icon/key', at: [124, 8, 48, 48] }),
  group(
    'emptyGp',
    { at: [14, 12, 152, 214] },
    image('lockImg', { source: 'icon/lock', at: [50, 60, 52] }),
    label('emptyLb', { at: [-8, 182, 168, 32], look: 'c s muted' }),
  ),
);

/** The player could pay the ransom. */
const canRedeem = ({ cr, rs }: CaptureVo): boolean => cr === 1 && !!rs && ItemUtils.isItemEnough(rs.k, rs.v);

/** A cell of the prison, or an own hero in another one. */
export class PrisonerCardRender extends rowOf(PrisonerCardSkin)<Cell> {
  override touchEnabled = true;

  protected override dataChanged(): void {
    const { type, capture, locked = false, limitLv = 0 } = this.data;
    this.card.updateCapture(capture);
    this.card.nameLb.visible = capture !== undefined;
    this.titleGp.visible = capture !== undefined;
    const isAtWork = capture?.st === CaptiveStatus.CORVEE;
    this.titleLb.text = App.tr(isAtWork ? 11135 : 11150);
    this.titleLb.colour = isAtWork ? '#ffdf8a' : '#f07a4a';
    this.redeemMark.visible = this.redeemImg.visible =
      type === PrisonerType.CAPTURED && !!capture && canRedeem(capture);
    this.emptyGp.visible = capture === undefined;
    this.lockImg.visible = locked;
    this.emptyLb.text = locked ? App.tr(11111, limitLv) : App.tr(11109);
    this.card.cellGp.grey = locked;
  }
}
