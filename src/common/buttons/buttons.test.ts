/*
 * Checks how BaseButton and ResButton turn what a screen sets into a look, a price, a dot and a
 * glow. The first two tests read fields straight from buttons that stand on no stage. The other
 * two put a button of a given size on a Stage, since that size decides the dot's place and the
 * glow's scale, and destroy it at the end.
 */
import { expect, test, vi } from 'vitest';
import type { Part } from '#engine/display/Part.ts';
import { Stage } from '#engine/display/Stage.ts';
import { Log } from '#engine/Log.ts';
import { App } from '#framework/App.ts';
import '#framework/start/services.ts';
import { BaseButton } from './BaseButton.ts';
import { ButtonType } from './ButtonType.ts';
import { ResButton } from './ResButton.ts';

Log.listen(() => undefined);

test('a type chooses a look, if the button has it', () => {
  const looks = [new BaseButton(), new ResButton()].map((button) => {
    button.setButtonType(ButtonType.BIGRED);
    // ResButton ignores SGREEN and SYELLOW, so it keeps the red look of the call before, while
    // BaseButton changes to jade.
    button.setButtonType(ButtonType.SGREEN);
    return [button.bgStr, button.skColor, button.colour];
  });
  expect(looks).toEqual([
    ['v1_btn_sgreen_png', '0x556a20', 'jade'],
    ['v1_btn_bigred_png', '0x8f342b', 'red'],
  ]);
});

test('word, picture and amount stand in their order, whichever the screen uses', () => {
  const shown = (texts: object) => {
    const button = Object.assign(new ResButton(), texts);
    return [button.label, button.price?.icon, button.price?.amount];
  };
  expect(shown({ label: 'Go' })).toEqual(['Go', undefined, undefined]);
  expect(shown({ label: 'Finish', resIcon: 'icon/ingot', text2: 120 })).toEqual(['Finish', 'icon/ingot', '120']);
  // The getter returns the raw `label`, not the word shown: behind a `labelEx` it is the amount,
  // hence '280' twice.
  expect(shown({ labelEx: 'Recruit', resIcon: 'icon/ingot', label: 280 })).toEqual(['280', 'icon/ingot', '280']);
});

test('the dot stands where the screen wants it', () => {
  const button = new Stage().add(Object.assign(new ResButton(), { width: 200, height: 60, dot: true }));
  const place = () => {
    button.parent?.settle();
    const { x, y, width } = button.children.at(-1) as Part;
    return [x, y, width];
  };
  // 200 + 8 - 28 = 180: a negative distance lets the dot stick out over the edge.
  expect(place()).toEqual([180, -8, 28]);
  button.setRedPointScale(0.5);
  button.setRedPointPos(10, 4);
  // Half the scale makes the side 14, so x is 200 - 10 - 14 = 176.
  expect(place()).toEqual([176, 4, 14]);
  button.destroy();
});

test('there is one glow at most, as large as the button', () => {
  const button = new Stage().add(Object.assign(new BaseButton(), { width: 364, height: 71 }));
  const [add, remove] = [vi.fn(), vi.fn()];
  vi.spyOn(App, 'SkeletonUtils', 'get').mockReturnValue({ addUIEffect: add, removeEffect: remove } as never);
  button.removeBtnGetEffect();
  button.playBtnGetEffect();
  button.playBtnGetEffect();
  button.removeBtnGetEffect();
  // 364 by 71 gives 2 and 1, so a scale of 1 stands for 182 by 71.
  expect(add.mock.calls[0]?.at(-1)).toEqual({ scaleX: 2, scaleY: 1 });
  expect(new Set([...add.mock.calls, ...remove.mock.calls].map(([group]) => group)).size).toBe(1);
  expect(remove).toHaveBeenCalledTimes(1);
  button.destroy();
});
