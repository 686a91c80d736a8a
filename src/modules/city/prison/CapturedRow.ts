import { ItemConfig } from '#common/items/ItemConfig.ts';
import { button } from '#common/nodes.ts';
import { formatStock } from '#common/text/numbers.ts';
import { assign } from '#engine/assign.ts';
import { iconLabel } from '#engine/controls/nodes.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import type { CaptureVo } from './messages.ts';
import { prisonerCard } from './PrisonerCardView.ts';
import { canPayRansom, ransomOf } from './ransom.ts';

const CapturedRowSkin = skin(
  { width: 564, height: 240 },
  image({ source: 'cell/torch', at: [188, 0, 188, 240] }),
  image({ source: 'cell/torch', at: [376, 0, 188, 240] }),
  prisonerCard('card', { at: [0, 0] }),
  image('redeemImg', { source: 'ui/rays', at: [106, -10, 90, 90] }),
  image('redeemMark', { source: 'icon/key', at: [126, 10, 50, 50] }),
  group(
    { at: [196, 14, 356, 216] },
    frame('ui/popup'),
    label({ at: [24, 16, 308, 28], look: 'night s muted', text: tr(11164) }),
    label('lordLb', { at: [24, 44, 308, 34], look: 'night h' }),
    label('allianceLb', { at: [24, 78, 308, 28], look: 'night s muted' }),
    label({ at: [24, 112, 100, 34], look: 'night s muted', text: tr(11115) }),
    iconLabel('ransomLb', { at: [124, 112, 208, 34], iconSize: 32, look: 'night h', align: 'end' }),
    button('openBtn', { at: [24, 152, 308, 50] }),
  ),
);

/** An own hero in the prison of another lord: who holds him, and what he asks. */
export class CapturedRow extends rowOf(CapturedRowSkin)<CaptureVo> {
  override touchEnabled = true;

  protected override dataChanged(): void {
    const { ava, lg } = this.data;
    const ransom = ransomOf(this.data);
    this.card.updateCapture(this.data);
    this.card.updateTitle(this.data);
    this.lordLb.text = ava.v;
    this.allianceLb.text = lg?.v ?? '';
    assign(this.ransomLb, {
      icon: ransom ? ItemConfig.getItemIcon(ransom.k) : '',
      text: ransom ? formatStock(ransom.v) : App.tr(11117),
    });
    assign(this.openBtn, { colour: ransom ? 'jade' : 'blue', label: App.tr(ransom ? 11119 : 11129) });
    this.redeemImg.visible = this.redeemMark.visible = canPayRansom(this.data);
  }
}
