const { withAndroidManifest } = require('expo/config-plugins');

/** Android tells whether there is a mail program only to applications that say they will ask. */
module.exports = (config) =>
  withAndroidManifest(config, (settings) => {
    const { manifest } = settings.modResults;
    manifest.queries ??= [{}];
    const [queries] = manifest.queries;
    const isThere = queries.intent?.some(({ data }) => data?.some(({ $ }) => $['android:scheme'] === 'mailto'));
    if (!isThere) {
      queries.intent = [
        ...(queries.intent ?? []),
        {
          action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
          data: [{ $: { 'android:scheme': 'mailto' } }],
        },
      ];
    }
    return settings;
  });
