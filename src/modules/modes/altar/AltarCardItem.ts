import { iconLabel } from '#engine/controls/nodes.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { AltarConfig } from './AltarConfig.ts';
import { AltarBatState } from './AltarConst.ts';
import type { AltarCard } from './AltarModel.ts';

const AltarCardItemSkin = skin(
  { width: 132, height: 104 },
  rowPanel('light', {}),
  label('nameLab', { at: [8, 10, 116, 48], look: 'b c lines', mostLines: 2 }),
  iconLabel('stateLab', { at: [4, 66, 124, 30], iconSize: 26, align: 'center', look: 's muted' }),
);

/** A battle of an altar. */
export class AltarCardItem extends rowOf(AltarCardItemSkin)<AltarCard> {
  protected override dataChanged(): void {
    const { id, state } = this.data;
    const words = { [AltarBatState.pass]: 20467, [AltarBatState.open]: 20466, [AltarBatState.not]: 6039 };
    this.nameLab.text = AltarConfig.getBaseData(id)?.name ?? '';
    this.stateLab.text = App.tr(words[state]);
    this.stateLab.icon = state === AltarBatState.pass ? 'ui/met' : '';
    this.light.source = id === modelOf(ControllerConst.Altar)?.battleID ? 'ui/panel-chosen' : 'ui/panel-light';
  }
}
