import { writeFileSync } from 'node:fs';
import { signOn, withClient } from './bench/client';

(async () => {
  await withClient(async (client) => {
    await (await signOn(client)).close();
    for (let i = 0; i < 3; i++) {
      const page = await client.context.newPage();
      const cdp = await page.context().newCDPSession(page);
      await cdp.send('Performance.enable', { timeDomain: 'threadTicks' } as any);
      if (i === 2) {
        await cdp.send('Profiler.enable');
        await cdp.send('Profiler.setSamplingInterval', { interval: 500 });
        await cdp.send('Profiler.start');
      }
      await page.goto(client.url, { waitUntil: 'commit' });
      await page.waitForFunction(() =>
        [...document.querySelectorAll<HTMLImageElement>('[data-testid^="card_"] img')].some(
          (x) => x.complete && x.naturalWidth > 0,
        ),
      );
      const m = (await cdp.send('Performance.getMetrics')).metrics;
      const g = (n: string) => Math.round((m.find((x) => x.name === n)?.value ?? 0) * 1000);
      const now = await page.evaluate(() => performance.now());
      console.log(
        'first picture: cpu task',
        g('TaskDuration'),
        'script',
        g('ScriptDuration'),
        'layout',
        g('LayoutDuration'),
        'style',
        g('RecalcStyleDuration'),
        'wall',
        Math.round(now),
        'nodes',
        m.find((x) => x.name === 'Nodes')?.value,
      );
      if (i === 2) {
        const { profile } = await cdp.send('Profiler.stop');
        writeFileSync('/tmp/rows/p.cpuprofile', JSON.stringify(profile));
      }
      await page.waitForLoadState('networkidle');
      const m2 = (await cdp.send('Performance.getMetrics')).metrics;
      const g2 = (n: string) => Math.round((m2.find((x) => x.name === n)?.value ?? 0) * 1000);
      console.log(
        '   all idle: cpu task',
        g2('TaskDuration'),
        'script',
        g2('ScriptDuration'),
        'layout',
        g2('LayoutDuration'),
        'style',
        g2('RecalcStyleDuration'),
        'nodes',
        m2.find((x) => x.name === 'Nodes')?.value,
      );
      await page.close();
    }
  });
})();
