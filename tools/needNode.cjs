// Ends whatever is started with an older Node than package.json names: for those npm leaves out the native parts of packages,
// without a word. Even the oldest Node must be able to read this file, so it is loaded before all others.
const { engines } = require('../package.json');

const oldest = engines.node.match(/\d+\.\d+/g);
const [major, minor] = process.versions.node.split('.').map(Number);
const isNewEnough = oldest.some((version, i) => {
  const [ownMajor, ownMinor] = version.split('.').map(Number);
  return (major === ownMajor && minor >= ownMinor) || (i === oldest.length - 1 && major > ownMajor);
});
if (!isNewEnough) {
  console.error(`Node ${oldest.join(', ')} or newer is needed; this is ${process.version}.`);
  process.exit(1);
}
