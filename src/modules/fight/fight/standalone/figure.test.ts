import { beforeEach, expect, test } from 'vitest';
import { Group } from '#engine/display/Group.ts';
import { Tween } from '#engine/tween/Tween.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import { type Client, startClient } from '#tests/support/client.ts';
import { partsOf } from '#tests/support/screen.ts';
import { Action, FightDir, FightInfluence } from '../FightConst.ts';
import { FightAnim } from '../figure/FightAnim.ts';
import { RptUnit } from '../report/RptUnit.ts';
import { Heroes } from '../samples.ts';
import { FightHeroBase } from './FightHeroBase.ts';

let client: Client;
let figure: FightHeroBase;
beforeEach(async () => {
  client = await startClient();
  figure = new FightHeroBase();
  figure.setView(LayerManager.UI_Popup.add(new Group()));
});

const show = (hid: number, influence: FightInfluence, fea?: number) =>
  figure.initData({ rptUnit: new RptUnit({ pos: 1, hid, trp: 1, addon: { fea } }), influence });
const clips = () => partsOf(figure.getContent()).filter((part) => part instanceof FightAnim);

test('what was asked before the clips had loaded is shown when they have', async () => {
  show(Heroes.guanYu, FightInfluence.RU);
  figure.createSoldier(2);
  figure.doMoveAnim();
  await client.wait(200);
  expect(clips().map((clip) => [clip.getCurrAct(), clip.scaleX < 0])).toEqual(Array(7).fill([Action.MoveM, true]));

  figure.clearSoldier();
  figure.clearMc();
  show(Heroes.zhangFei, FightInfluence.RU);
  figure.setAlive(false);
  figure.doDie();
  await client.wait(200);
  expect(clips().map((clip) => [clip.getAnim(), clip.getCurrAct(), clip.playing])).toEqual([
    ['hero_zhangFei_right', Action.Die, false],
  ]);
});

test('wings turn with the figure, and the next unit does not inherit them', async () => {
  const names = () => clips().map((clip) => clip.getAnim());
  show(Heroes.guanYu, FightInfluence.LD, 81_001);
  await client.wait(200);
  expect(names()).toEqual(['hero_guanYu_left', 'wings_lake_rightup']);
  figure.getMc().setFaceDir(FightDir.D);
  expect(names()).toEqual(['wings_lake_right', 'hero_guanYu_left']);
  show(Heroes.guanYu, FightInfluence.LD, 5);
  expect(names()).toEqual(['hero_guanYu_left']);
});

test('it stands again after a strike, and takes its rising numbers with it', async () => {
  show(Heroes.guanYu, FightInfluence.LD);
  await client.wait(200);
  figure.doAtkB();
  expect(clips()[0].getCurrAct()).toBe(Action.AttackBU);
  await client.wait(600);
  expect(clips()[0].getCurrAct()).toBe(Action.StandM);
  const before = Tween.of().length;
  figure.doFlyBlood('-5');
  figure.release();
  expect(Tween.of().length).toBe(before);
});
