/*
 * Lets the player pick an artifact for one hero. `open` keeps the hero's id, narrows the artifact
 * list to what that hero could put on, and hands it to the chooser. A selected row then comes back
 * to `clickItemCallBack`, which sends the request with the kept id, asking first if another hero
 * is affected.
 */
import { askFirst } from '#common/alerts/askFirst.ts';
import { chooseWindow, showChoices } from '#common/choosing/chooseWindow.ts';
import { leadButton } from '#common/nodes.ts';
import { sortedBy } from '#common/records/sortedBy.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { PackArtifactKind } from '#framework/ids/PackArtifactKind.ts';
import { PackArtifactSort } from '#framework/ids/PackArtifactSort.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ViewMapingIndex } from '#framework/ids/ViewMapingIndex.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { ProShopCategroy } from '#modules/city/production/ProductionConst.ts';
import { heroNameOf } from '../../widgets/wornText.ts';
import { ArtifactConst } from '../ArtifactConst.ts';
import type { ArtifactController } from '../ArtifactController.ts';
import type { ArtifactVo } from '../ArtifactVo.ts';
import { SelectArtifactItem } from './SelectArtifactItem.ts';

/**
 * The name given here is the one by which `childrenCreated` reaches the button.
 */
const lead = [leadButton('makeBtn', { label: tr(4030), to: ViewMapingIndex.Production })] as const;

/** The artifacts that suit a hero's troops: the free ones, then those of other heroes. */
export class SelectArtifactView extends viewOf(
  chooseWindow({ title: tr(4014), row: SelectArtifactItem, scene: 'goods', hint: tr(4028), line: tr(4029), lead }),
)<ArtifactController> {
  private hid = 0;

  protected override childrenCreated(): void {
    this.list.onSelect = (artifact) => this.clickItemCallBack(artifact);
    this.makeBtn.on('tap', () =>
      App.ViewManager.open(ViewConst.ProductionMainView, ViewConst.ProductShopView, ProShopCategroy.artifactShop),
    );
  }

  override open(hid: number): void {
    super.open();
    this.hid = hid;
    // An unknown hero, or a hero model that is not there, gives kind 0, so the list is still
    // built.
    const troops = modelOf(ControllerConst.Hero)?.getHeroById(hid)?.kind ?? 0;
    const all = this.controller.model.getArtifactList(PackArtifactKind.ALL, PackArtifactSort.QUALITY_DOWN);
    // An artifact whose `w` equals `hid` is left out, so the hero is not offered what it already
    // has on.
    const fitting = all.filter((artifact) => artifact.w !== hid && artifact.fits(troops));
    showChoices(
      this,
      sortedBy(fitting, ({ isEquiped }) => isEquiped),
    );
  }

  getHid(): number {
    return this.hid;
  }

  private clickItemCallBack({ u, w }: ArtifactVo): void {
    // Shared by both paths below. The windows close right after the request is handed over; its
    // outcome is not waited for.
    const handler = () => {
      this.applyFunc(ArtifactConst.ARTIFACT_PUT_ON_REQ, u, this.hid);
      // Each view is checked first, as the detail window need not be open behind this one.
      for (const view of [ViewConst.SelectArtifact, ViewConst.ArtifactDetail])
        if (App.ViewManager.isOpen(view)) App.ViewManager.close(view);
    };
    // With `w` at 0 the request goes out at once; otherwise the question names that hero and
    // receives `handler`.
    if (w) askFirst(App.tr(4015, heroNameOf(w)), handler);
    else handler();
  }
}
