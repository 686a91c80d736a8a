import { button } from '#common/nodes.ts';
import { formatStock } from '#common/text/numbers.ts';
import { highLine, highTitle, rowPanel } from '#engine/layout/furniture/lists.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { fill, group, image, label } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { EmbattleConst, EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import { heroIcon } from '#modules/hero/widgets/HeroIconBase.ts';
import { ScienceConfig } from '#modules/home/research/ScienceConfig.ts';
import { studyOfSlot } from '#modules/world/queue/studies.ts';
import { WorldUtils } from '#modules/world/world/WorldUtils.ts';

const CentralPlainsArmySignSkin = skin(
  { width: 524, height: 104 },
  rowPanel({}),
  image({ source: 'ui/slot-empty', at: [12, 12, 80] }),
  heroIcon('headIcon', { at: [12, 12, 80, 80], touchEnabled: false }),
  highTitle('nameLb', { left: 108, width: 260 }),
  highLine('powerLb', { left: 108, width: 260 }),
  button('signBtn', { at: [392, 27, 120, 50] }),
  group(
    'lockGrp',
    { ...whole, touchEnabled: true },
    fill({ colour: '#dcc08a', alpha: 0.55, left: 8, right: 8, top: 8, bottom: 8 }),
    image({ source: 'icon/lock', at: [28, 26, 48] }),
    label('lockLb', { at: [108, 0, 400, 104], look: 'b bad' }),
  ),
);

/** One of the armies that a lord can sign up. Those that he can't lead yet show what to study. */
export class CentralPlainsArmySign extends rowOf(CentralPlainsArmySignSkin)<number> {
  protected override childrenCreated(): void {
    this.signBtn.on('tap', this.choose, this);
    this.lockGrp.on('tap', this.showStudy, this);
  }

  protected override dataChanged(): void {
    const slot = this.data;
    const isOpen = slot <= WorldUtils.getWorldQueueLimit();
    const army = isOpen ? modelOf(ControllerConst.CentralPlains)?.getsignArmyVo(slot) : undefined;
    const [hero] = Object.values(army?.hm ?? {});
    this.headIcon.visible = !!hero;
    if (hero) this.headIcon.update({ id: hero.i, star: hero.s, level: hero.l }, true);
    this.lockGrp.visible = !isOpen;
    this.nameLb.visible = this.powerLb.visible = this.signBtn.visible = isOpen;
    this.nameLb.text = App.tr(20803, slot);
    this.powerLb.text = App.tr(20804, hero ? formatStock(army?.sc ?? 0) : 0);
    this.signBtn.colour = hero ? 'jade' : 'blue';
    this.signBtn.label = App.tr(hero ? 10513 : 5415);
    const study = ScienceConfig.getScienceById(studyOfSlot(slot) ?? 0);
    this.lockLb.text = study ? App.tr(20805, study.name) : '';
  }

  private choose(): void {
    App.ControllerManager.applyFunc(ControllerConst.Embattle, EmbattleConst.openEmbattleView, {
      battleType: EmbattleType.CENTRALPLAINS,
      CentralPlainsType: this.data,
    });
  }

  private showStudy(): void {
    const study = studyOfSlot(this.data);
    App.ViewManager.close(ViewConst.CentralPlainsPopupView);
    if (study) App.ViewManager.open(ViewConst.TnolyTreeView, study, true);
  }
}
