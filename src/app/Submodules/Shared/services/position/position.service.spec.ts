import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { answerOf } from '../http/http-custom.service';
import { platformProviders } from '../platform/platform.providers';
import { PositionService } from './position.service';

const FRESH = { accountVyk: null, originVyk: null };

let positions: PositionService;
let bank: HttpTestingController;

beforeEach(async () => {
  TestBed.configureTestingModule({
    providers: [provideHttpClient(), provideHttpClientTesting(), ...(await platformProviders())],
  });
  positions = TestBed.inject(PositionService);
  bank = TestBed.inject(HttpTestingController);
});

const next = () => bank.match(() => true);
const shown = (accounts: typeof FRESH | { accountVyk: string }) =>
  answerOf(positions.getConsolidatedPosition(accounts)).then((reply) => reply?.totalAmount);

it('an answer asked for ahead is given once, and only to the log-in that asked', async () => {
  positions.askAhead(FRESH);
  // The page never came, and somebody else logs in.
  positions.askAhead(FRESH);
  const [first, second] = next();
  first.flush({ totalAmount: 1 });
  second.flush({ totalAmount: 2 });
  expect(await shown(FRESH)).toBe(2);

  const again = shown(FRESH);
  next()[0].flush({ totalAmount: 3 });
  expect(await again).toBe(3);
});

it('it serves no other account, and nobody once it is forgotten', async () => {
  positions.askAhead({ accountVyk: '1' });
  next()[0].flush({ totalAmount: 1 });
  const other = shown({ accountVyk: '2' });
  next()[0].flush({ totalAmount: 2 });
  expect(await other).toBe(2);

  positions.askAhead(FRESH);
  next()[0].flush({ totalAmount: 3 });
  positions.forgetAhead();
  const later = shown(FRESH);
  next()[0].flush({ totalAmount: 4 });
  expect(await later).toBe(4);
});

it.each([
  { status: 503, isWanted: true, questions: 1 },
  { status: 503, isWanted: false, questions: 0 },
  { status: 400, isWanted: true, questions: 0 },
])('after a $status the bank is asked again $questions times while somebody waits: $isWanted', async (row) => {
  positions.askAhead(FRESH);
  const answer = answerOf(positions.getConsolidatedPosition(FRESH, () => row.isWanted));
  next()[0].flush(null, { status: row.status, statusText: 'failed' });
  const repeated = next();
  expect(repeated).toHaveLength(row.questions);
  repeated[0]?.flush({ totalAmount: 5 });
  expect((await answer)?.totalAmount).toBe(row.questions ? 5 : undefined);
});
