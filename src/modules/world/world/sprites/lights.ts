/** What burns by night: a fire in a camp, lamps at the gates and halls of a town. A seat has higher walls. */
const lights: Readonly<Record<string, string>> = {
  band: 'band',
  camp: 'camp',
  chief: 'camp',
  host: 'camp',
  warlord: 'camp',
  'city-1': 'hamlet',
  'alliance-depot': 'hamlet',
  city: 'town',
  'city-4': 'seat',
  'city-5': 'seat',
  decor: 'decor',
  'alliance-fort': 'seat',
  'realm-county': 'town',
  v1_img_cc_quncheng_png: 'seat',
  v1_img_cc_luoyang_png: 'great',
  realm: 'great',
};

/** The light that belongs to the picture of an object; both lie round the same point. */
export function lightOf(picture: string): string | undefined {
  const name = picture.replace('map/', '');
  const light = lights[name] ?? lights[name.replace(/-.*/, '')];
  return light && `map/light-${light}`;
}
