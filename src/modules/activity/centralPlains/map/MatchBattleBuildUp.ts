import { tapGroup } from '#common/nodes.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { CentralPlainsCamp, CentralPlainsPoint } from '../CentralPlainsConst.ts';

const MatchBattleBuildUpSkin = skin(
  { width: 160, height: 190 },
  tapGroup('place', whole),
  label('titleLb', { at: [0, 8, 160, 26], look: 'lit c s gilt' }),
  group(
    { at: [50, 130, 60, 30], touchEnabled: false },
    image('bgImg', whole),
    label('countLb', { ...whole, look: 'lit c s' }),
  ),
  label('armyLb', { at: [0, 160, 160, 26], look: 'lit c s' }),
);

/** The base of a camp on the map: how many armies wait there, and which of them are the player's. */
class MatchBattleBuildUp extends withSkin(Component, MatchBattleBuildUpSkin) {
  update(camp: CentralPlainsCamp): void {
    this.make();
    const model = modelOf(ControllerConst.CentralPlains);
    const isOwn = model?.camp === camp;
    const armies = isOwn ? model.getArmyIDList(CentralPlainsPoint.home) : [];
    this.titleLb.text = isOwn ? App.tr(20841) : '';
    this.armyLb.text = armies.length > 0 ? App.tr(20823, armies.join('.')) : '';
    this.countLb.text = model?.cm[camp]?.cac ?? 0;
    this.bgImg.source = camp === CentralPlainsCamp.red ? 'v1_img_npc02_png' : 'v1_img_npc01_png';
  }
}

export const baseBanner = leaf(MatchBattleBuildUp);
