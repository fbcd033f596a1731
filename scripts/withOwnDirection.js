const { AndroidConfig, withInfoPlist, withStringsXml } = require('expo/config-plugins');

const NAME = 'ExpoLocalization_supportsRTL';

/**
 * Pages run in the direction of the app's language, and say so themselves. On a phone set to Arabic, React Native would
 * turn them around once more, English ones too. expo-localization reads this at the start; its own option `supportsRTL`
 * would also keep Android from turning what we ask it to turn.
 */
module.exports = function withOwnDirection(config) {
  const onAndroid = withStringsXml(config, (mod) => {
    const item = { $: { name: NAME, translatable: 'false' }, _: 'false' };
    return { ...mod, modResults: AndroidConfig.Strings.setStringItem([item], mod.modResults) };
  });
  return withInfoPlist(onAndroid, (mod) => ({ ...mod, modResults: { ...mod.modResults, [NAME]: false } }));
};
