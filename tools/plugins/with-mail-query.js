const { withAndroidManifest } = require('expo/config-plugins');

/** Android says whether there is a mail application only to applications that declare this query. */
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
