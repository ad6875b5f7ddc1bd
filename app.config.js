/** What names the organisation's own projects at other services comes with the build. */
module.exports = ({ config }) => {
  const googleServicesFile = process.env.GOOGLE_SERVICES_FILE;
  // The sign-in returns to the application on iOS by the client's id, read backwards.
  const [client] = (process.env.EXPO_PUBLIC_GOOGLE_IOS_CLIENT_ID ?? '').split('.');
  const signIn = ['@react-native-google-signin/google-signin', { iosUrlScheme: `com.googleusercontent.apps.${client}` }];
  return {
    ...config,
    ...(googleServicesFile && { android: { ...config.android, googleServicesFile } }),
    plugins: client ? [...config.plugins, signIn] : config.plugins,
  };
};
