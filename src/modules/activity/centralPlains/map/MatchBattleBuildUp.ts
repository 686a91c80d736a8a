/*
 * Draws the sign over a camp's base from the model's present state. Nothing is kept between
 * updates, so `update` has to run again whenever the model or the camp changes. The count is
 * written for whichever camp is passed, while the title and the army numbers show only over the
 * player's own base.
 */
import { tapGroup } from '#common/nodes.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { CentralPlainsCamp, CentralPlainsPoint } from '../CentralPlainsConst.ts';
import { mapSign } from './mapSign.ts';

const MatchBattleBuildUpSkin = skin(
  { width: 160, height: 190 },
  tapGroup('place', whole),
  mapSign('titleGp', 'titleLb', { at: [0, 4, 160, 34] }),
  group(
    { at: [46, 124, 68, 34], touchEnabled: false },
    image('bgImg', whole),
    label('countLb', { ...whole, look: 'lit c' }),
  ),
  mapSign('armyGp', 'armyLb', { at: [0, 158, 160, 34] }),
);

/** The base of a camp on the map: how many armies wait there, and which of them are the player's. */
class MatchBattleBuildUp extends withSkin(Component, MatchBattleBuildUpSkin) {
  update(camp: CentralPlainsCamp): void {
    this.make();
    const model = modelOf(ControllerConst.CentralPlains);
    const isOwn = model?.camp === camp;
    // `isOwn` cannot be true without a model, since an undefined camp never equals the one passed
    // in; that is why `model` is used here without a null check.
    const armies = isOwn ? model.getArmyIDList(CentralPlainsPoint.home) : [];
    this.titleGp.visible = isOwn;
    // `mapSign` creates its plates hidden, so each one has to be switched on here.
    this.armyGp.visible = armies.length > 0;
    this.titleLb.text = isOwn ? App.tr(20841) : '';
    this.armyLb.text = armies.length > 0 ? App.tr(20823, armies.join(', ')) : '';
    this.countLb.text = model?.cm[camp]?.cac ?? 0;
    this.bgImg.source = camp === CentralPlainsCamp.red ? 'v1_img_npc02_png' : 'v1_img_npc01_png';
  }
}

export const baseBanner = leaf(MatchBattleBuildUp);
