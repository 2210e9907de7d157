// What the Android project needs beyond its template, and no option of app.json offers.
const {withAndroidStyles, withMainActivity} = require('expo/config-plugins');

/** Dialogs and fields take their colours from here. The app's pages are light, on a dark phone too. */
const withLightTheme = config =>
  withAndroidStyles(config, project => {
    const theme = project.modResults.resources.style.find(({$}) => $.name === 'AppTheme');
    theme.$.parent = 'Theme.AppCompat.Light.NoActionBar';
    return project;
  });

const START = '    super.onCreate(null)\n';

const FORGET_OLD_LINK = `    // Opened from the recent apps, the activity is given the link that once began it. It has been followed.
    val isFromHistory = ((intent?.flags ?: 0) and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0
    if (savedInstanceState != null || isFromHistory) intent?.data = null
`;

const withFreshLinksOnly = config =>
  withMainActivity(config, project => {
    const {contents} = project.modResults;
    if (contents.includes(FORGET_OLD_LINK)) return project;
    if (!contents.includes(START))
      throw new Error('MainActivity begins in another way than the plugin knows');
    project.modResults.contents = contents.replace(START, FORGET_OLD_LINK + START);
    return project;
  });

module.exports = config => withFreshLinksOnly(withLightTheme(config));
