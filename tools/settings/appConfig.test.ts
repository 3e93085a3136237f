const appConfig = require('../../app.config');
const { expo } = require('../../app.json');

const TEMPLATE = `class MainActivity : ReactActivity() {
  override fun onCreate(savedInstanceState: Bundle?) {
    super.onCreate(null)
  }
}`;

test("Android's activity removes a link after it was opened, however often the native project is generated", async () => {
  const { mods } = appConfig({ config: expo });
  const nextMod = (written: object) => written;
  const write = async (contents: string): Promise<string> => {
    const modResults = { contents, language: 'kt' };
    const written = await mods.android.mainActivity({ ...expo, modRequest: { nextMod }, modResults });
    return written.modResults.contents;
  };
  const activity = await write(TEMPLATE);
  expect(activity).toMatch(/^class MainActivity.*\n/);
  expect(activity).toMatch(/if \(savedInstanceState != null .*\) intent\.data = null\n/);
  expect(await write(activity)).toBe(activity);
});
