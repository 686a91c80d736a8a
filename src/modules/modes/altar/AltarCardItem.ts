import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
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
  image('img', { source: 'ui/met', at: [8, 68, 26] }),
  label('stateLab', { at: [8, 66, 116, 30], look: 's muted c' }),
);

/** A battle of an altar. */
export class AltarCardItem extends rowOf(AltarCardItemSkin)<AltarCard> {
  protected override dataChanged(): void {
    const { id, state } = this.data;
    const words = { [AltarBatState.pass]: 20467, [AltarBatState.open]: 20466, [AltarBatState.not]: 6039 };
    this.nameLab.text = AltarConfig.getBaseData(id)?.name ?? '';
    this.stateLab.markup = App.tr(words[state]);
    this.img.visible = state === AltarBatState.pass;
    this.light.source = id === modelOf(ControllerConst.Altar)?.battleID ? 'ui/panel-chosen' : 'ui/panel-light';
  }
}
