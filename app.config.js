/** Ids of the organisation's own projects at other services come from the environment of the build. */
module.exports = ({ config }) => {
  const googleServicesFile = process.env.GOOGLE_SERVICES_FILE;
  const buildNumber = process.env.BUILD_NUMBER || '1';
  if (!/^[1-9]\d*$/.test(buildNumber)) throw new Error(`BUILD_NUMBER has to be a whole number from 1, not "${buildNumber}".`);
  // On iOS, the Google sign-in returns to the application through the client's id in reverse order.
  const [client] = (process.env.EXPO_PUBLIC_GOOGLE_IOS_CLIENT_ID ?? '').split('.');
  const signIn = ['@react-native-google-signin/google-signin', { iosUrlScheme: `com.googleusercontent.apps.${client}` }];
  return {
    ...config,
    ios: { ...config.ios, buildNumber },
    android: { ...config.android, versionCode: Number(buildNumber), ...(googleServicesFile && { googleServicesFile }) },
    plugins: client ? [...config.plugins, signIn] : config.plugins,
  };
};
