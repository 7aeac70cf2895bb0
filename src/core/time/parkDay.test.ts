import { execFileSync } from 'node:child_process';

// A process cannot change its time zone, so each phone runs in a separate process.
test.each(['Europe/Copenhagen', 'America/Los_Angeles', 'Pacific/Auckland'])(
  'a phone in %s sells tickets for the days of the park',
  (zone) => {
    const script = `
      const { parkDay, parkClock, parkWeekday } = require('${__dirname}/parkDay.ts');
      const night = Date.parse('2027-06-13T00:30+02:00');
      console.log([parkDay(night), parkClock(night), parkWeekday(night)].join(' '));`;
    const answer = execFileSync(process.execPath, ['--require', 'tsx/cjs', '--eval', script], {
      env: { ...process.env, TZ: zone },
    });
    expect(String(answer).trim()).toBe('2027-06-13 00:30 0');
  },
);
