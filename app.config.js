/** The messaging file names the organisation's own project, so it comes with the build. */
module.exports = ({ config }) => {
  const googleServicesFile = process.env.GOOGLE_SERVICES_FILE;
  return googleServicesFile ? { ...config, android: { ...config.android, googleServicesFile } } : config;
};
