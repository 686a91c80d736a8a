import { BaseButton } from '#common/buttons/BaseButton.ts';
import { assign } from '#engine/assign.ts';
import { clock } from '#engine/clock.ts';
import { App } from '#framework/App.ts';
import { GuideFingerDir } from '#framework/ids/GuideConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { Openings, Scenes } from '#tools/gallery/openings.ts';
import { GuideDialogView } from './overlays/GuideDialogView.ts';
import { GuideFingerItem } from './overlays/GuideFingerItem.ts';
import { GuideSmallTipsView } from './overlays/GuideSmallTipsView.ts';

/** The steward's first words at home. */
const welcome = 601;

export const openings: Openings = {
  FightGuide: [() => App.ViewManager.close(ViewConst.FightGuide)],
  GuideStory: [() => undefined],
  'GuideStory.read': { args: [() => undefined], after: () => clock.advance(7500) },
};

export const scenes: Scenes = {
  GuideDialog: (board) => board.add(new GuideDialogView()).setData(welcome),
  GuideFingers(board) {
    for (const [label, direction] of Object.entries(GuideFingerDir).slice(1)) {
      const [x, y] = [320, direction * 260];
      board.add(assign(new BaseButton(), { label, colour: 'blue', x: x - 90, y: y - 30, width: 180, height: 60 }));
      board.add(assign(new GuideFingerItem(), { x, y })).setDir(direction);
    }
    const tip = board.add(new GuideSmallTipsView());
    tip.setText('Upgrade the Palace');
    tip.moveTo(330, 170);
  },
};
