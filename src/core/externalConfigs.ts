// Remote configuration: named texts that the back end may replace one by one.
export type ExternalConfigValues = Record<string, string>;

/**
 * The built-in values, by the names under which they are looked up. The closing type check demands
 * a text for each entry while keeping the exact names and values as types, so a number or a record
 * has to be written as text: the days stand as '15', and the nudge content is a JSON text that its
 * reader must parse. A replacement for that content therefore takes the place of title, message
 * and address together. Some addresses already contain a question mark, so a further parameter has
 * to be joined to them with an ampersand.
 */
export const ExternalConfigs = {
  TAVR_APP_HUAWEI_HEALTH_PRIVACY:
    'https://oauth-login.cloud.huawei.com/oauth2/v3/authorize?response_type=code',
  TAVR_APP_HUAWEI_BASE_URL: 'https://oauth-login.cloud.huawei.com',
  TAVR_APP_HUAWEI_HEARTRATE: 'https://www.huawei.com/healthkit/heartrate.read',
  TAVR_APP_HUAWEI_STEP: 'https://www.huawei.com/healthkit/step.read',
  TAVR_APP_REPORT_VULNERABILITY: 'https://www.tech.gov.sg/report_vulnerability',
  TAVR_APP_PRIVACY_STATEMENT: 'https://corvesta.example/privacy-statement',
  TAVR_APP_REWARD_FAQ: 'https://corvesta.example/health/rewards-faq',
  TAVR_APP_POLAR_BASE_URL: 'https://flow.polar.com',
  TAVR_APP_FITBIT_BASE_URL: 'https://www.fitbit.com',
  TAVR_APP_MVL_BASE_URL: 'https://corvesta.example',
  TAVR_APP_ANDROID_MAP_URL: 'https://www.google.com/maps/dir/?api=1',
  TAVR_APP_IOS_MAP_URL: 'https://maps.apple.com',
  TAVR_APP_BLUETOOTH_CLEAR_CACHE: 'https://corvesta.example/help/clear-bluetooth-cache',
  TAVR_APP_CALORIE_CALCULATOR: 'https://corvesta.example/health/calorie-calculator',
  TAVR_APP_ANDROID_PDF: 'https://docs.google.com/gview?embedded=true',
  TAVR_APP_SLEEP_FAQ: 'https://corvesta.example/health/sleep-faq',
  TAVR_APP_SLEEP_TIPS: 'https://corvesta.example/health/sleep-tips',
  TAVR_APP_NEED_HELP_CONTACT_US_EMAIL: '',
  TAVR_APP_NEED_HELP_CONTACT_US_PHONE: '',
  TAVR_APP_JQUERY_LINK: 'https://content.tavrin.example/jquery/3.8.0/jquery.min.js',
  TAVR_APP_SURVEYJS_CSS_LINK: 'https://content.tavrin.example/survey-jquery/1.9.80/defaultV2.min.css',
  TAVR_APP_SURVEYJS_JAVASCRIPT_LINK:
    'https://content.tavrin.example/survey-jquery/1.9.80/survey.jquery.min.js',
  TAVR_APP_LEAFLET_LINK: 'https://content.tavrin.example/leaflet/1.8.0',
  TAVR_APP_MARKERCLUSTER_LINK: 'https://content.tavrin.example/leaflet.markercluster/1.5.3',
  COB_PROFILE_QR_CODE_DAYS_BEFORE_EXPIRED: '15',
  TAVR_APP_PELMORA_WEBSITE: 'https://corvesta.example/health/sleep',
  TAVR_APP_GLINTARA_NUDGE_CONTENT: JSON.stringify({
    title: 'Want to get healthier in a fun and rewarding way?',
    message:
      'Try Glintara for a new health and well-being experience, where you can take control of your health your way, at your own pace and time.\n\nNote: By joining Glintara, you may not be able to participate in some programmes and challenges on Tavrin.',
    url: 'https://glintara.example',
  }),
} as const satisfies ExternalConfigValues;
