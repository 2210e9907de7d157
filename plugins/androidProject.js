// What the Android project needs beyond its template, and no option of app.json offers.
const {withAndroidStyles, withGradleProperties, withMainActivity} = require('expo/config-plugins');

/** Dialogs and fields take their colours from here. The app's pages are light, on a dark phone too. */
const withLightTheme = config =>
  withAndroidStyles(config, project => {
    const theme = project.modResults.resources.style.find(({$}) => $.name === 'AppTheme');
    theme.$.parent = 'Theme.AppCompat.Light.NoActionBar';
    return project;
  });

const TAKE_NEW_LINK = `  // Of an app that the system has ended, the activity comes back with its old intent, and the new one follows
  // before there is a script to tell. The library then asks the activity for it.
  override fun onNewIntent(intent: android.content.Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }

`;

const FORGET_OLD_LINK = `    // Opened from the recent apps, the activity is given the link that once began it. It has been followed.
    val isFromHistory = ((intent?.flags ?: 0) and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0
    if (savedInstanceState != null || isFromHistory) intent?.data = null
`;

const additions = [
  {text: TAKE_NEW_LINK, before: '  override fun onCreate('},
  {text: FORGET_OLD_LINK, before: '    super.onCreate(null)\n'},
];

const withFreshLinksOnly = config =>
  withMainActivity(config, project => {
    for (const {text, before} of additions) {
      const {contents} = project.modResults;
      if (contents.includes(text)) continue;
      if (!contents.includes(before))
        throw new Error('MainActivity is written in another way than the plugin knows');
      project.modResults.contents = contents.replace(before, text + before);
    }
    return project;
  });

/** Shrinking renames what native modules look up by name. It stays off until somebody has tried it on a phone. */
const withoutShrinking = config =>
  withGradleProperties(config, project => {
    const setting = project.modResults.find(({key}) => key === 'android.enableMinifyInReleaseBuilds');
    if (setting) setting.value = 'false';
    return project;
  });

module.exports = config => withoutShrinking(withFreshLinksOnly(withLightTheme(config)));
