/*
 * Drives the repository with prepared answers and a clock that moves only when a test moves it.
 * The first tests count the requests to show when an answer is shared, reused or asked for again;
 * the last hands raw data straight to the reader.
 */
import { MINUTE } from '@/common/zoned-time';
import {
  createWeatherRepository,
  toWeatherForecast,
  WEATHER_RETRY_MS,
  WEATHER_REUSE_MS,
} from '@/data/weather/weather-repository';

/**
 * Gives out the answers in order and repeats the last one when they run out.
 */
function setUp(answers: (() => Response | Promise<Response>)[]) {
  let now = 0;
  const asked: string[] = [];
  const repository = createWeatherRepository(
    'https://saltmere.example/api/weather',
    async (url) => {
      asked.push(url);
      // The address is already in `asked`, so the first request takes index 0. With two answers a
      // third request takes min(3, 2) - 1 = 1, the last.
      return answers[Math.min(asked.length, answers.length) - 1]!();
    },
    () => now,
  );
  return { repository, asked, wait: (ms: number) => (now += ms) };
}

const sunny = () => Response.json({ days: [], hours: [] });

describe('weather repository', () => {
  it('asks once for points that round to the same hundredth, until the answer is old', async () => {
    const { repository, asked, wait } = setUp([sunny]);
    // Neither call waits for the other, so the second has to join the request of the first.
    await Promise.all([repository.forecast(30.361, -89.0928), repository.forecast(30.364, -89.09)]);
    // One millisecond short of the limit the answer is still reused; the later wait of 1 reaches
    // the limit, and a second request goes out.
    wait(WEATHER_REUSE_MS - 1);
    await repository.forecast(30.36, -89.09);
    expect(asked).toEqual(['https://saltmere.example/api/weather?lat=30.36&lon=-89.09']);
    wait(1);
    await repository.forecast(30.36, -89.09);
    expect(asked).toHaveLength(2);
  });

  it.each<[string, () => Response]>([
    ['a refusal', () => new Response('', { status: 503 })],
    ['no JSON', () => new Response('<html>')],
    [
      'a lost connection',
      () => {
        // Thrown inside an async function, so the repository meets it as a rejected request.
        throw new TypeError('Failed to fetch');
      },
    ],
  ])('reads %s as no forecast, and asks again after two minutes', async (_, answer) => {
    const { repository, asked, wait } = setUp([answer, sunny]);
    expect(await repository.forecast(30.36, -89.09)).toBeNull();
    wait(MINUTE);
    expect(await repository.forecast(30.36, -89.09)).toBeNull();
    expect(asked).toHaveLength(1);
    // Brings the time since the failure to exactly the retry limit, and the second answer is asked
    // for.
    wait(WEATHER_RETRY_MS - MINUTE);
    expect(await repository.forecast(30.36, -89.09)).not.toBeNull();
  });

  it('asks nothing for a point that is none', async () => {
    const { repository, asked } = setUp([sunny]);
    expect(await repository.forecast(Number.NaN, -89)).toBeNull();
    expect(asked).toHaveLength(0);
  });

  it('reads what it can of days and hours', () => {
    // '2026-6-1' lacks its leading zeros and costs the whole day, while '9:00' costs only the rain
    // window, although its other end is readable. The text '20' is no number.
    const forecast = toWeatherForecast({
      days: [
        { date: '2026-6-1', high: 80 },
        {
          date: '2026-06-02',
          high: 71.5,
          low: -2.5,
          condition: '',
          kind: 'sunny',
          precipChance: '20',
          rainWindow: { from: '9:00', to: '11:00' },
        },
        null,
      ],
      hours: [
        { start: 'noon' },
        { start: '2026-06-02T15:00:00-05:00', temperature: 88, kind: 'rain' },
        { start: '2026-06-02T22:00:00-05:00', isDaytime: false, condition: 'Clear' },
      ],
    });
    expect(forecast).toEqual({
      days: [
        {
          date: '2026-06-02',
          high: 72,
          low: -2,
          condition: null,
          kind: 'unknown',
          precipChance: null,
          rainWindow: null,
        },
      ],
      hours: [
        expect.objectContaining({ temperature: 88, condition: '', kind: 'rain', isDaytime: true }),
        expect.objectContaining({ temperature: null, condition: 'Clear', isDaytime: false }),
      ],
    });
    // Without a list of hours there is no forecast at all.
    expect(toWeatherForecast({ days: [] })).toBeNull();
  });
});
