/** What burns by night: a fire in a camp, lamps at the gates and halls of a town. */
const lights: Readonly<Record<string, string>> = {
  band: 'band',
  camp: 'camp',
  chief: 'camp',
  host: 'camp',
  warlord: 'camp',
  'city-1': 'hamlet',
  'alliance-depot': 'hamlet',
  city: 'town',
  decor: 'town',
  'alliance-fort': 'town',
  'realm-county': 'town',
  'realm-commandery': 'town',
  realm: 'great',
};

/** The light that belongs to the picture of an object; both lie round the same point. */
export function lightOf(picture: string): string | undefined {
  const name = picture.replace('map/', '');
  const light = lights[name] ?? lights[name.replace(/-.*/, '')];
  return light && `map/light-${light}`;
}
