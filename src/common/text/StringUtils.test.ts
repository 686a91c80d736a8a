import { afterEach, beforeEach, expect, test } from 'vitest';
import { Label } from '#engine/display/Label.ts';
import { Log } from '#engine/Log.ts';
import { escapeMarkup } from '#engine/text/markup.ts';
import { AttrType } from '#framework/ids/AttrType.ts';
import { GameUtils } from '../game/GameUtils.ts';
import { getAttrGainStr } from './attributes.ts';
import { StringUtils } from './StringUtils.ts';

let stop: () => void;
beforeEach(() => {
  stop = Log.listen(() => undefined);
});
afterEach(() => stop());

/** The operation with its arguments, and what comes of it. */
type Case = readonly [call: (...args: never[]) => unknown, args: readonly unknown[], result: unknown];

const { PERCENT } = AttrType;
const cases: readonly Case[] = [
  [StringUtils.format, ['{0} won {1}, {0} lost', ['Sun', 3]], 'Sun won 3, {0} lost'],
  [StringUtils.formatStr, ['{0}', '{1}', "$& $'"], "$& $'"],

  [StringUtils.toHtmlStr, ['Lv.3', '0xffcf4e', 22], '<font size=22 color=0xffcf4e>Lv.3</font>'],
  [StringUtils.toHtmlStr, ['x'], '<font>x</font>'],

  [StringUtils.cutOffNum, [3.179, 0.01], '3.17'],
  [StringUtils.cutOffNum, [1.5, 0.01], '1.50'],
  [StringUtils.cutOffNum, [7, 0.1], 7],
  [StringUtils.cutOffNum, [15.5, 2], '15'],
  [StringUtils.cutOffNum, [3.7, 0], 3.7],
  [StringUtils.cutOffNum, [3.7, 2, false], 4],
  [StringUtils.cutOffNum, [12.25, 0.1, false], 12.3],

  [StringUtils.getResourcesStr, [undefined], ''],
  [StringUtils.getResourcesStr, ['0'], '0'],
  [StringUtils.getResourcesStr, [9999], '9999'],
  [StringUtils.getResourcesStr, [9999.2], '10000'],
  [StringUtils.getResourcesStr, ['12399'], '12.3K'],
  [StringUtils.getResourcesStr, [999_999], '999.9K'],
  [StringUtils.getResourcesStr, [1_000_000], '1M'],
  [StringUtils.getResourcesStr, [8_290_000, 2], '8.29M'],
  [StringUtils.getResourcesStr, [15_500, 2], '15.50K'],
  [StringUtils.getResourcesStr, [12_345, 10], '12K'],
  [StringUtils.getResourcesStr, [123_456_789_012], '123.4B'],
  [StringUtils.getResourcesStr, [-50_000], '-50000'],

  [StringUtils.getCountSplitStr, [undefined], undefined],
  [StringUtils.getCountSplitStr, ['1234567'], '1,234,567'],
  [StringUtils.getCountSplitStr, [999], '999'],
  [StringUtils.getCountSplitStr, [-5000], '-5000'],

  [StringUtils.getExpStr, [9999, 3, 10_000], '9999'],
  [StringUtils.getExpStr, [123_456, 3, 10_000], '123k'],
  [StringUtils.getExpStr, [1500, 3, 1000], '1.5k'],
  [StringUtils.getExpStr, [1e9, 3, 1000], '1000m'],
  [StringUtils.getExpStr, [1e9 + 1, 3, 1000], '1.00b'],
  [StringUtils.getExpStr, [12_345, 0, 10_000], '12k'],

  [StringUtils.NumberToChinese, [0], '零'],
  [StringUtils.NumberToChinese, [10], '十'],
  [StringUtils.NumberToChinese, [17, true], '十七'],
  [StringUtils.NumberToChinese, ['7', true], '日'],
  [StringUtils.NumberToChinese, [110], '一百一十'],
  [StringUtils.NumberToChinese, [1010], '一千零一十'],
  [StringUtils.NumberToChinese, [10_005], '一万零五'],
  [StringUtils.NumberToChinese, [100_000], '一十万'],
  [StringUtils.NumberToChinese, [123_456_789], '一亿二千三百四十五万六千七百八十九'],
  [StringUtils.NumberToChinese, [-3], ''],

  [StringUtils.getSubChar, ['12345', 5], '12345...'],
  [StringUtils.getSubChar, ['1234', 5], '1234'],
  [StringUtils.trimSpace, [' \t\n '], ''],
  [StringUtils.trimSpace, [' a b '], 'a b'],
  [StringUtils.trimSpace, [' a\nb '], ' a\nb '],

  [StringUtils.getAttrValStr, [1_234_567.8], '1,234,567'],
  [StringUtils.getAttrValStr, [0.07, PERCENT], '7%'],
  [StringUtils.getAttrValStr, [0.12999, PERCENT], '13%'],
  [StringUtils.getAttrValStr, [0.12999, PERCENT, true], '12.9%'],
  [StringUtils.getAttrValStr, [0.12001, PERCENT, true], '12.0%'],
  [getAttrGainStr, [1.24], '1'],
  [getAttrGainStr, [0.24], '0.24'],
  [getAttrGainStr, [0.00042, PERCENT], '0.04%'],
  [StringUtils.getAttrDecimalStr, [1_234.5], '1234'],
  [StringUtils.getAttrDecimalStr, [0.12345, PERCENT], '12.34%'],
  [StringUtils.getAttrDecimalStr, [0.12001, PERCENT], '12.0%'],

  [GameUtils.accMul, [1.1, 1.1], 1.21],
  [GameUtils.accMul, [0.0000001, 3], 0.0000003],
  [GameUtils.accSub, [10, 7.5], '2.5'],
  [GameUtils.accSub, [1.25, 0.05], '1.20'],
];

test.each(cases)('%o with %j gives %j', (call, args, result) => {
  expect(call(...(args as never[]))).toEqual(result);
});

test('prizes by rank', () => {
  expect(StringUtils.initAwards('1-1,1:100;2:50|11,1:20')).toEqual([
    {
      rank1: 1,
      rank2: 1,
      items: [
        { k: 1, v: 100 },
        { k: 2, v: 50 },
      ],
    },
    { rank1: 11, rank2: undefined, items: [{ k: 1, v: 20 }] },
  ]);
});

test('markup that cannot be read costs no screen, but is refused where a player types it', () => {
  const broken = '<b';
  expect(StringUtils.formatTextFlow('{0}', broken)).toEqual([{ text: broken }]);
  expect(() => StringUtils.HTML_TEXT_PARSER.parse(broken)).toThrow();
  const flow = StringUtils.formatTextFlow("<font color='0x2a8a4c'>{0}</font>", escapeMarkup('<u>&'));
  expect(flow).toEqual([{ text: '<u>&', colour: '0x2a8a4c' }]);
});

test('a label is underlined whatever its letters are', () => {
  const label = new Label('a < b');
  StringUtils.underlineText(label);
  expect(label.textFlow).toEqual([{ text: 'a < b', underline: true }]);
  StringUtils.removeUnderline(label);
  expect(label.textFlow).toEqual([{ text: 'a < b' }]);
});
