const { withGradleProperties } = require('expo/config-plugins');

/** Android limits key-value data to 6 MB by default. A unit's stored records need more. */
module.exports = (config) =>
  withGradleProperties(config, (settings) => {
    const key = 'AsyncStorage_db_size_in_MB';
    settings.modResults = settings.modResults.filter((entry) => entry.type !== 'property' || entry.key !== key);
    settings.modResults.push({ type: 'property', key, value: '100' });
    return settings;
  });
