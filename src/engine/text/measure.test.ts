import { afterEach, expect, it, vi } from 'vitest';

afterEach(() => {
  vi.unstubAllGlobals();
  vi.resetModules();
});

it('knows the width of any text as the browser measures it, with letters that move together', async () => {
  let wide = 50;
  const widthOf = (text: string) => text.length * wide - 7 * (text.match(/(?=AV|VA|fi)/g) ?? []).length;
  const measureText = vi.fn((text: string) => ({ width: widthOf(text) }));
  vi.stubGlobal('document', { createElement: () => ({ getContext: () => ({ measureText }) }) });
  vi.resetModules();
  const { forgetWidths, textWidth } = await import('./measure.ts');
  const width = (text: string) => textWidth(text, { font: 'body', weight: 700 }, 100);

  for (const text of ['AVAVA', 'a final fig', '三国 AV', '']) expect(width(text)).toBe(widthOf(text));
  measureText.mockClear();
  expect(width('VAVAV')).toBe(widthOf('VAVAV'));
  expect(measureText, 'all its pairs are known').not.toHaveBeenCalled();

  wide = 60;
  forgetWidths();
  expect(width('AVAVA')).toBe(widthOf('AVAVA'));
});
