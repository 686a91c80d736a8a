import { type Colour, cssColour, numberColour } from './colour.ts';

/** From 0 for black to 1 for white, as the eye sees it. */
const lightness = (channels: readonly number[]): number => {
  const [red = 0, green = 0, blue = 0] = channels.map((channel) => (channel / 255) ** 2.2);
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
};
const channelsOf = (colour: Colour): readonly number[] => {
  const value = numberColour(colour);
  return [value >> 16, (value >> 8) & 0xff, value & 0xff];
};

/** A text that is lighter than this stands on dark ground. */
const light = 0.4;
const readable = 0.34;

/** First as bright as it gets, then ever paler. */
function lit(colour: Colour): Colour {
  let channels = channelsOf(colour);
  while (lightness(channels) < readable) {
    const most = Math.max(...channels);
    channels =
      most > 0 && most < 255
        ? channels.map((channel) => channel * Math.min(1.1, 255 / most))
        : channels.map((channel) => channel + (255 - channel) * 0.1);
  }
  return `#${channels.map((channel) => Math.round(channel).toString(16).padStart(2, '0')).join('')}`;
}

const known = new Map<string, Colour>();

/**
 * The colour of a stretch of text within one of another colour. The reds and greens of texts are made for silk: on dark
 * ground, where the text around them is light, they are too dark to read.
 */
export function litColour(colour: Colour, around: Colour): Colour {
  const key = `${colour} ${around}`;
  let result = known.get(key);
  if (result === undefined) {
    const isHex = [colour, around].every((each) => /^#[\da-f]{6}/i.test(cssColour(each)));
    result = isHex && lightness(channelsOf(around)) > light ? lit(colour) : colour;
    known.set(key, result);
  }
  return result;
}
