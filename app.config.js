// app.json, and what differs from build to build. Links to pages of this host open the app:
//   TAVRIN_LINKS_HOST=go.example.org npx expo prebuild
const host = process.env.TAVRIN_LINKS_HOST;

const linksOf = ({ios, android}) => ({
  ios: {...ios, associatedDomains: [`applinks:${host}`]},
  android: {
    ...android,
    intentFilters: [
      {
        action: 'VIEW',
        autoVerify: true,
        data: [{scheme: 'https', host}],
        category: ['BROWSABLE', 'DEFAULT'],
      },
    ],
  },
});

module.exports = ({config}) => (host ? {...config, ...linksOf(config)} : config);
