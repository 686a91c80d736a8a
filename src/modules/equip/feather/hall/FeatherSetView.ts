import { colouredName } from '#common/items/icons/nameColour.ts';
import { formatCount } from '#common/text/numbers.ts';
import { assign } from '#engine/assign.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { HeroConfig } from '#modules/hero/hero/HeroConfig.ts';
import { HeroUtils } from '#modules/hero/hero/HeroUtils.ts';
import { FeatherConst, FeatherItemType } from '../FeatherConst.ts';
import type { FeatherController } from '../FeatherController.ts';
import { socketsOf } from '../FeatherRules.ts';
import type { FeatherVo } from '../records/FeatherVo.ts';
import { attributePlates, skillText } from '../wingLines.ts';
import { FeatherSetSkin } from './FeatherSetSkin.ts';

/** The wings of one hero, and the souls in their sockets. */
export class FeatherSetView extends viewOf(FeatherSetSkin)<FeatherController> {
  private heroId = 0;

  private get wing(): FeatherVo | undefined {
    return this.controller.model.getFeatherVoByHid(this.heroId);
  }

  protected override childrenCreated(): void {
    this.operateBtn.on('tap', this.operate, this);
    this.heroList.onSelect = ({ id }) => {
      this.heroId = id;
      this.updateView();
    };
  }

  override open(heroId = 0): void {
    super.open();
    this.heroId = heroId;
    this.updateView();
    this.heroList.scrollToItem(modelOf(ControllerConst.Hero)?.getHeroById(this.heroId));
  }

  override updateByModel(): void {
    this.updateView();
  }

  private updateView(): void {
    const heroes = HeroUtils.getHerosBySortKey([...(modelOf(ControllerConst.Hero)?.heroList ?? [])]);
    this.heroId ||= heroes[0]?.id ?? 0;
    for (const hero of heroes) hero.isSelected = hero.id === this.heroId;
    this.heroList.refreshList(heroes);

    const { wing } = this;
    const hasNone = this.controller.model.getFeatherVos().length === 0;
    assign(this.operateBtn, {
      label: App.tr(wing ? 10512 : 10515),
      colour: wing ? 'red' : 'gold',
      // Grey, not disabled: a tap leads to where wings come from.
      grey: hasNone,
    } as const);
    this.powerLb.text = App.tr(20728, formatCount(wing?.strength ?? 0));
    this.wingGp.visible = Boolean(wing);
    this.tipGp.visible = !wing;
    this.sourceLb.visible = hasNone;
    this.wearerGp.bottom = this.hallImg.bottom = wing ? 218 : 0;
    this.showStage(wing);
    if (!wing) return;
    this.attrs.show(attributePlates(wing));
    this.skillLb.textFlow = skillText(wing);
  }

  private showStage(wing: FeatherVo | undefined): void {
    this.heroImg.source = `${HeroConfig.getInfo(this.heroId)?.imgcard}-large`;
    this.wingImg.source = wing?.show ?? 'v1_img_lg_cba_png';
    this.nameLb.textFlow = colouredName(wing?.name ?? '', wing?.quality);
    this.stars.num = wing?.star ?? 0;
    const numbers = socketsOf(wing?.slot ?? 0);
    const souls = wing ? this.controller.model.getSoulsOf(wing) : [];
    for (const [at, part] of [this.socket1, this.socket2, this.socket3, this.socket4, this.socket5].entries()) {
      part.visible = numbers.includes(at + 1);
      part.init(
        wing?.uid ?? '',
        at + 1,
        souls.find(({ pos }) => pos === at + 1),
      );
    }
  }

  private operate(): void {
    const { wing } = this;
    if (wing) this.applyFunc(FeatherConst.FEATHER_WEAR_REQ, { uid: wing.uid }, FeatherItemType.Feather);
    else App.ViewManager.open(ViewConst.SelectFeatherView, FeatherItemType.Feather, this.heroId);
  }
}
