/*
 * Runs the checks for texts, calls, numbers and Chinese wordings on small samples and compares the
 * faults they report, word for word. Nothing is read from the resource folder: the tables `known`,
 * `game` and `start` stand in for it, so a row's result depends on the ids they hold.
 */
import { expect, test } from 'vitest';
import { faultsOfCalls } from './textCalls.ts';
import { faultsOfNumbers } from './textNumbers.ts';
import { faultsOfText } from './textRules.ts';
import { faultsOfWordings } from './wordings.ts';

const known = { arguments: { 1: 2 }, filled: new Set(['2']), places: { 2: 'button', 3: 'button' } } as const;

// "Gather for <u>{0}</u>" just fits a button: without markup, and with four letters for the
// placeholder, it has 15.
test.each<[string, string, string[]]>([
  ['1', "<font color='0x2f8f45'>{1}</font>/{0}", []],
  ['1', 'Power: {0}', ['gets 2 arguments']],
  ['1', '{0} and {1} and {0}', ['holds a placeholder twice']],
  ['2', 'Gather for <u>{0}</u>', []],
  ['3', 'Collect all and leave', ['has 21 letters, a button 15']],
  ['4', 'Power: {0}', ['shows arguments, and no call with its number gives any: count them in arguments.json']],
  ['4', '<b>Now</b>', ['<b> is no markup of ours']],
  ['4', '<u>Now', ['<u> stays open']],
  ['4', '', ['is empty']],
])('text %s, "%s": %j', (id, text, faults) => {
  expect(faultsOfText(id, text, known)).toEqual(faults);
});

const game = new Map([
  ['10', 'Go'],
  ['11', '{0} of {1}'],
]);
/**
 * `game` has no 4, so `LoginUtil.tr(4)` passes below while `client.tr?.(4)` is a fault.
 */
const start = new Map([['4', 'Notice']]);

// A bracket or comma inside quotes or a nested call doesn't split arguments, so the first `tr(11,
// …)` gets two. In `open ? 10 : 11` with two values, text 10 may get too many, because the values
// are meant for either text.
test.each<[string, string[]]>([
  ["App.tr(10); tr(11, name(1, ')'), `a, b`); App.tr(11, ...all); App.tr(id); LoginUtil.tr(4); str(99)", []],
  ['App.tr(12)', ['there is no text 12']],
  ['client.tr?.(4)', ['there is no text 4']],
  ['this.tr(kind === 3 ? 10 : 13)', ['there is no text 13']],
  ["say(open ? 'Go' : 10)", ['there is no text Go']],
  ['App.tr(11, count(a, b))', ['text 11 shows 2 arguments and gets 1']],
  ['App.tr(10, a); App.tr(open ? 10 : 11, a, b)', ['text 10 shows 0 arguments and gets 1']],
  ['format(App.tr(11), 1, 2)', []],
])('%s: %j', (code, faults) => {
  expect(faultsOfCalls(`\n${code}`, { game, start, own: game })).toEqual(faults.map((fault) => ({ line: 2, fault })));
});

// Passed over are 2500 as a round number, 9999 as a key, 1068 before `as`, and whatever stands in
// comments or quotes.
test.each([
  ['const row = { title: 18218, line: 10011, wait: 2500, most: 64_001, 9999: 5 };', ['18218']],
  ['const texts = [10011, 7253]; // not 7254', ['7253']],
  ["showButton(button, isOpen ? 10011 : 10012, 'or 10013')", ['10012']],
  ['const XConst = { X_TAKE_REQ: 1068 as Without }; const title = 1069;', ['1069']],
])('numbers of texts in %j', (code, missing) => {
  const faults = faultsOfNumbers(code, { game: new Map([['10011', 'Go']]), start, own: game });
  expect(faults.map(({ fault }) => fault.match(/\d+/)?.[0])).toEqual(missing);
});

// The semicolon ends what `Log.error` excuses, so the wording after it is still a fault.
test.each([
  ["show(App.tr('成功'));", []],
  ["show(App.tr('失败'));", ['there is no English for "失败"']],
  ["show('成功');", ['"成功" does not pass through tr']],
  ["Log.error('失败', error); show('成功');", ['"成功" does not pass through tr']],
  ["say('成功');", []],
  ["// it's '失败'\nconst ten = '十'; // as written", []],
])('Chinese in %j', (code, faults) => {
  const game = new Map([['成功', 'Done']]);
  expect(faultsOfWordings(code, { game, start: new Map(), own: game }).map(({ fault }) => fault)).toEqual(faults);
});
