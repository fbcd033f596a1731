const { AndroidConfig, withAndroidColors, withAndroidColorsNight } = require('expo/config-plugins');

/** Gives Android the app's palette as colour resources, which follow its light and dark mode by themselves. */
module.exports = function withPaletteColors(config) {
  const light = withAndroidColors(config, (mod) => ({ ...mod, modResults: withColors(mod.modResults, 'light') }));
  return withAndroidColorsNight(light, (mod) => ({ ...mod, modResults: withColors(mod.modResults, 'dark') }));
};

function withColors(resources, scheme) {
  // Only here, where Expo writes a project: every build loads this file, and perhaps with a Node that reads no TypeScript.
  const { colorNames, paletteTokens } = require('../src/ui/theme/palette.ts');
  return colorNames.reduce((colors, name) => {
    const value = androidColor(paletteTokens[name][scheme]);
    return AndroidConfig.Colors.assignColorValue(colors, { name: `quonda_${name.toLowerCase()}`, value });
  }, resources);
}

/** Android writes the opacity first. */
function androidColor(color) {
  return color.replace(/^#(.{6})(..)$/, '#$2$1');
}
