/*
 * Runs a `DotBase` against pools that keep a ledger instead of reusing pieces. Taking a piece adds
 * it to `lent` and giving it back removes it, so the tests read from that one list what the sprite
 * holds, in the order it was borrowed, and what is visible. Before each test a new client, list
 * and sprite are made, and one city is put into the world model.
 */
import { beforeEach, expect, test } from 'vitest';
import { Group } from '#engine/display/Group.ts';
import { Image } from '#engine/display/Image.ts';
import type { Part } from '#engine/display/Part.ts';
import { MovieClipEx } from '#framework/animation/MovieClipEx.ts';
import { SkeletonEx } from '#framework/animation/SkeletonEx.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { type Client, startClient } from '#tests/support/client.ts';
import { loadedModel } from '#tests/support/models.ts';
import type { ViewDotMsg } from '../records/ViewDotMsg.ts';
import { DotBase } from './DotBase.ts';
import type { SpritePools } from './SpritePools.ts';

let client: Client;
let sprite: DotBase;
let city: ViewDotMsg;
/** What the sprite has borrowed and not given back. */
let lent: Part[];

/**
 * Wraps a maker so that each piece it makes is entered in `lent` before the sprite gets it.
 */
const lend =
  <Piece extends Part>(make: () => Piece) =>
  (): Piece => {
    const piece = make();
    lent.push(piece);
    return piece;
  };
const back = (piece: Part) => void lent.splice(lent.indexOf(piece), 1);
const plate = lend(() => Object.assign(new Group(), { initData() {}, setHp() {} }));
const effect = lend(() => new SkeletonEx());
const pools: SpritePools = {
  popImg: lend(() => new Image()),
  popLight: lend(() => new Image()),
  popMcFireAnim: lend(() => new MovieClipEx()),
  popDotSign: plate,
  popDotLv: plate,
  popDotName: plate,
  popDotTaiShouName: plate,
  popDotHp: plate,
  popProtectAnim: effect,
  popFireAnim: effect,
  popSwordAnim: effect,
  pushImg: back,
  pushLight: back,
  pushDotSign: back,
  pushDotLv: back,
  pushDotName: back,
  pushDotTaiShouName: back,
  pushDotHp: back,
  pushProtectAnim: back,
  pushFireAnim: back,
  pushSwordAnim: back,
  pushMcFireAnim: back,
};

beforeEach(async () => {
  client = await startClient({ account: 'mid' });
  [lent, sprite] = [[], new DotBase()];
  const model = loadedModel(ControllerConst.World);
  // The city goes in through the model because the sprite keeps only its key and type, and looks
  // the record up again when the labels return.
  model.viewDotPush({ t: ViewDotType.playerCity, x: 9, y: 9, qq: 7, n: '<b>Ada', sign: 'Hail' });
  [city] = model.getViewDotMsgs().values();
  // `updateView` is empty in the base class, so nothing is borrowed yet.
  sprite.initData(pools, city);
});

test('a shield ends with its time, unless it was made a lasting one', async () => {
  sprite.setProtectData(1000, 0, 0, 1);
  await client.wait(1100);
  // The shield is hidden when its time is up but stays borrowed, hence one entry that is not
  // visible.
  expect(lent.map(({ visible }) => visible)).toEqual([false]);
  sprite.setProtectData(1000, 0, 0, 1);
  // The lasting shield must cancel the timer of the one before, which would otherwise hide it
  // after 1000. The single entry also shows that the same piece is used again.
  sprite.setProtectData(-1, 0, 0, 1);
  await client.wait(1100);
  expect(lent.map(({ visible }) => visible)).toEqual([true]);
});

test('a signature comes back after the menu only if it is still there', () => {
  sprite.setDotNameData(city, 0, 0);
  sprite.setSignName(city, 0, 0);
  sprite.showClicked();
  // This record has no `sign`. `hideClicked` asks for the text anew, so the name plate, borrowed
  // first, returns and the signature stays hidden.
  city.update({ t: city.t, x: 9, y: 9 });
  sprite.hideClicked();
  expect(lent.map(({ visible }) => visible)).toEqual([true, false]);
});

test('release gives all back, and no timer of the last object touches the next', async () => {
  sprite.setDotImgData('map/city-1', 0, 0, 0, 0);
  sprite.setFlagImg('map/city-1');
  sprite.setJiaoShouJia(city, 0, 0);
  sprite.setDotLvData(1, 0, 0);
  sprite.setDotNameData(city, 0, 0);
  sprite.setSignName(city, 0, 0);
  sprite.setDongZhuoHp(1, 2, 0, 0);
  sprite.setProtectData(1000, 0, 0, 1);
  sprite.playFireAnim(0, 0, 'bf');
  sprite.playHeadFightAnim(0, 0);
  sprite.playSysCityFightAnim(0, 0);
  sprite.playMcFireAnim(0, 0, 1);
  // Lets the effects run for a while, so that `release` meets them under way.
  await client.wait(500);
  sprite.release();
  // With the key back at 0 and no type, the sprite finds no record any more.
  expect([lent, sprite.getViewDotMsg()]).toEqual([[], undefined]);

  sprite.initData(pools, city);
  sprite.playSysCityFightAnim(0, 0);
  await client.wait(1800);
  // The one piece lent since the release must still be visible; a timer left from the first round
  // could have hidden it.
  expect(lent.map(({ visible }) => visible)).toEqual([true]);
});
