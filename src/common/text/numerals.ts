export const chnNumChar = ['零', '一', '二', '三', '四', '五', '六', '七', '八', '九'] as const; // as written
export const chnUnitChar = ['', '十', '百', '千'] as const; // as written
export const chnUnitSection = ['', '万', '亿', '万亿', '亿亿'] as const; // as written
/** The seventh day of the week. */
export const specialChar = '日'; // as written

/** Four digits. The empty text for 0. */
export function SectionToChinese(section: number, weekday = false): string {
  let text = '';
  let afterZero = true;
  for (let [rest, place] = [section, 0]; rest > 0; rest = Math.floor(rest / 10), place++) {
    const digit = rest % 10;
    if (digit !== 0) {
      const numeral = weekday && digit === 7 ? specialChar : chnNumChar[digit];
      text = `${numeral}${chnUnitChar[place]}${text}`;
    } else if (!afterZero) text = chnNumChar[0] + text;
    afterZero = digit === 0;
  }
  return text;
}

export function NumberToChinese(value: number | string, weekday = false): string {
  const number = Number(value);
  if (number === 0) return chnNumChar[0];
  if (number >= 10 && number < 20) return chnUnitChar[1] + SectionToChinese(number - 10);
  let text = '';
  let lower = 0;
  for (let [rest, place] = [number, 0]; rest > 0; rest = Math.floor(rest / 10_000), place++) {
    const section = rest % 10_000;
    if (lower > 0 && lower < 1000) text = chnNumChar[0] + text;
    if (section > 0) text = `${SectionToChinese(section, weekday)}${chnUnitSection[place]}${text}`;
    lower = section;
  }
  return text;
}
