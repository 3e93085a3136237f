const appConfig = require('../../app.config');
const { expo } = require('../../app.json');

const activity = `class MainActivity : ReactActivity() {
  override fun onCreate(savedInstanceState: Bundle?) {
    super.onCreate(null)
  }
}`;

const application = `class MainApplication : Application(), ReactApplication {
  override fun onCreate() {
    super.onCreate()
    loadReactNative(this)
  }
}`;

const manifest = {
  manifest: {
    queries: [{}],
    application: [
      {
        $: { 'android:name': '.MainApplication' },
        activity: [{ $: { 'android:name': '.MainActivity', 'android:configChanges': 'keyboard|locale' } }],
      },
    ],
  },
};

const styles = { resources: { style: [{ $: { name: 'AppTheme' }, item: [] }] } };

const gradleProperties = [{ type: 'property', key: 'org.gradle.jvmargs', value: '-Xmx2048m' }];

/** Changes a file of the native Android project as `expo prebuild` does, and returns its new content. */
async function generate<Content>(file: string, content: Content) {
  const { mods } = appConfig({ config: expo });
  const nextMod = (written: object) => written;
  const isCode = typeof content === 'string';
  const modResults = isCode ? { contents: content, language: 'kt' } : structuredClone(content);
  const written = await mods.android[file]({ ...expo, modRequest: { nextMod }, modResults });
  return (isCode ? written.modResults.contents : written.modResults) as Content;
}

test.each([
  [
    'removes a link after it was opened',
    'mainActivity',
    activity,
    /if \(savedInstanceState != null .*\) intent\.data = null\n/,
  ],
  [
    'removes its splash screen without the library',
    'mainActivity',
    activity,
    /super\.onCreate\(null\).*splashScreen\.clearOnExitAnimationListener\(\)/s,
  ],
  [
    'is dark before React Native loads',
    'mainApplication',
    application,
    /setDefaultNightMode\(.*MODE_NIGHT_YES.*loadReactNative/s,
  ],
  [
    'limits the time of requests before React Native loads',
    'mainApplication',
    application,
    /limitHttpRequests\(cacheDir\).*loadReactNative/s,
  ],
  ['keeps its views when a remote control connects', 'manifest', manifest, /"keyboard\|locale\|navigation"/],
  ['can open the client from the notification of a television', 'manifest', manifest, /"\.CastNotificationActivity"/],
  ['breaks lines as React Native measures them', 'styles', styles, /"android:useBoundsForWidth".*"_":"false"/],
  ['has more memory for a release build', 'gradleProperties', gradleProperties, /MaxMetaspaceSize=1g/],
] as const)(
  'the Android app %s, however often the native project is generated',
  async (_what, file, template, expected) => {
    const generated = await generate<unknown>(file, template);
    expect(typeof generated === 'string' ? generated : JSON.stringify(generated)).toMatch(expected);
    expect(await generate(file, generated)).toEqual(generated);
  },
);
