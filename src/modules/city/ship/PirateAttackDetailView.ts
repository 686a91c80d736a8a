import { ListDirection } from '#common/lists/ListDirection.ts';
import { commonList } from '#common/lists/nodes.ts';
import { qualityOfGrade } from '#common/look/colours.ts';
import { button, commonDlg } from '#common/nodes.ts';
import { formatCount } from '#common/text/numbers.ts';
import { assign } from '#engine/assign.ts';
import { slot } from '#engine/controls/nodes.ts';
import { heading } from '#engine/layout/furniture/blocks.ts';
import { windowButtons } from '#engine/layout/furniture/feet.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { BuildConfig } from '#modules/build/build/BuildConfig.ts';
import { EmbattleConst, EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import { NpcConfig } from '#modules/hero/monsters/NpcConfig.ts';
import { RecruitItemView } from '#modules/hero/recruit/RecruitItemView.ts';
import type { PirateVo } from './PirateVo.ts';
import type { ShipController } from './ShipController.ts';

const PirateAttackDetailSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(7311), dlgHeight: 500 },
    slot('headSlot', { at: [34, 64, 96, 96] }),
    label('nameLb', { at: [146, 66, 412, 32], look: 'h' }),
    label('troopLb', { at: [146, 98, 412, 26], look: 'b' }),
    label({ at: [146, 126, 412, 50], look: 's muted lines', text: tr(7312) }),
    heading({ at: [34, 186], width: 524 }, tr(7315)),
    commonList('list', {
      at: [34, 230, 524, 146],
      row: RecruitItemView,
      direction: ListDirection.horizontal,
      gap: 8,
      padding: 8,
    }),
    windowButtons(button('attackBtn', { colour: 'red', label: tr(7316) })),
  ),
);

/** Pictures of the captains, by the number of the crew. */
const heads = [24, 23, 22, 25, 21] as const;

/** A crew of pirates, and what it may leave behind. */
export class PirateAttackDetailView extends viewOf(PirateAttackDetailSkin)<ShipController> {
  private pirates: PirateVo | undefined;

  protected override childrenCreated(): void {
    this.attackBtn.on('tap', this.attack, this);
  }

  override open(pirates: PirateVo): void {
    super.open();
    this.pirates = pirates;
    const { id, mod, mstID, rk } = pirates;
    const crew = NpcConfig.getGroup(mod);
    this.nameLb.text = App.tr(7313, crew?.name, crew?.level);
    this.troopLb.text = App.tr(7314, formatCount(NpcConfig.getGroupScore(mod, mstID)));
    assign(this.headSlot, {
      icon: `v1_img_tx_npc${heads[id - 1] ?? heads[0]}_png`,
      rank: qualityOfGrade(crew?.npcquality ?? 1),
    });
    const { toShow } = this.controller.model;
    const known = BuildConfig.getPirateShow(rk, mod)?.split(';').map(Number) ?? [];
    this.list.refreshList((toShow.length > 0 ? [...toShow] : known).map((item) => ({ id: item })));
  }

  override close(): void {
    super.close();
    this.list.refreshList([]);
  }

  private attack(): void {
    const { pirates: pirateData } = this;
    if (pirateData) {
      const record = { battleType: EmbattleType.PIRATE, pirateData };
      this.applyControllerFunc(ControllerConst.Embattle, EmbattleConst.openEmbattleView, record);
    }
    App.ViewManager.closeView(this);
  }
}
