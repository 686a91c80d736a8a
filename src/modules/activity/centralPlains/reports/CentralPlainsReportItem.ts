import { IconViewType } from '#common/heads/IconViewType.ts';
import { avatarIcon } from '#common/heads/nodes.ts';
import { formatStock } from '#common/text/numbers.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { CentralPlainsReportVo } from '../CentralPlainsReportVo.ts';

const half = <const Side extends 'attacker' | 'defender'>(side: Side) => {
  const [edge, look] = side === 'attacker' ? (['left', ''] as const) : (['right', ' r'] as const);
  const text = { [edge]: 106, width: 154 };
  return group(
    { ...whole },
    avatarIcon(`${side}Icon` as const, { [edge]: 14, top: 10, width: 80, height: 80 }),
    image(`${side}ResultImg` as const, { [edge]: 6, top: 92, width: 96 }),
    label(`${side}LineLb` as const, { ...text, top: 12, height: 26, look: `s muted${look}` }),
    label(`${side}NameLb` as const, { ...text, top: 40, height: 30, look: `b${look}` }),
    label(`${side}TroopsLb` as const, { ...text, top: 76, height: 26, look: `s${look}` }),
  );
};

const CentralPlainsReportItemSkin = skin(
  { width: 564, height: 136 },
  rowPanel({}),
  half('attacker'),
  half('defender'),
  image({ source: 'icon/swords', centerX: 0, top: 40, width: 46, height: 46 }),
);

/** Who fought whom on the battlefield. A tap opens the report. */
export class CentralPlainsReportItem extends rowOf(CentralPlainsReportItemSkin)<CentralPlainsReportVo> {
  override touchEnabled = true;

  protected override childrenCreated(): void {
    this.on('tap', () => this.data.rps && App.ViewManager.open(ViewConst.MailReportAttkDetail, this.data.rps));
  }

  protected override dataChanged(): void {
    this.showSide('attacker', this.data.w);
    this.showSide('defender', !this.data.w);
  }

  private showSide(side: 'attacker' | 'defender', hasWon: boolean): void {
    const { si, i, v, l, n, idx, t } = this.data[side];
    const icon = this[`${side}Icon`];
    if (si) icon.update(i, undefined, IconViewType.ROLE, false, v, true);
    else icon.setNpcIconByNpcID(i);
    icon.setIconGray(!hasWon);
    const isOwn = !!idx && n === modelOf(ControllerConst.Avatar)?.getAvatarInfo()?.n;
    this[`${side}ResultImg`].source = hasWon ? 'v1_font_sl_png' : 'v1_font_sb_png';
    this[`${side}LineLb`].text = l;
    this[`${side}NameLb`].text = isOwn ? `${n} (${App.tr(20803, idx)})` : n;
    this[`${side}TroopsLb`].text = App.tr(3452, formatStock(t));
  }
}
