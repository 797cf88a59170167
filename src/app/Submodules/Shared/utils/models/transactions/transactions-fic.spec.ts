import { Injectable } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { NavigationEnd, NavigationStart, Router } from '@angular/router';
import { Answer, HttpCustomService } from '@shared/services/http/http-custom.service';
import { LoadingService } from '@shared/services/loading/loading.service';
import { ContributionsModalsService } from '@shared/services/transactions/contributions-modals.service';
import { StartedOrderService, type StartedPayment } from '@shared/services/transactions/started-order.service';
import { StorageService } from '@shared/services/storage/storage.service';
import { UserService } from '@shared/services/user/user.service';
import { Observable, of, Subject } from 'rxjs';
import { openStep } from './step.guard';
import { Outcome, TransactionsFIC } from './transactions-fic';

interface Choice {
  amount: number;
}

@Injectable({ providedIn: 'root' })
class Flow extends TransactionsFIC<Choice> {
  readonly home = '/first';
  protected override readonly lastPage = '/result';
  override start = super.start;

  pay(prepare: () => Promise<Observable<Answer<object>> | Outcome<object>>) {
    return this.send(prepare, (answer) => ('no' in answer ? 'refused' : 'done'));
  }
}

const events = new Subject<unknown>();
const currentNavigation = vi.fn();
const router = { events, navigateByUrl: vi.fn(), parseUrl: (url: string) => url, currentNavigation };
const changedActualAccount = new Subject<void>();
const displayModalByCancelTransaction = vi.fn();
let flow: Flow;
let store: Map<string, unknown>;

/** A fresh run of the app. What it has stored outlives the last one. */
const load = () => {
  const kept = store;
  const storage = {
    get: async (key: string) => kept.get(key) ?? null,
    set: async (key: string, value: unknown) => void kept.set(key, value),
    remove: async (key: string) => void kept.delete(key),
  };
  TestBed.resetTestingModule();
  TestBed.configureTestingModule({
    providers: [
      { provide: Router, useValue: router },
      { provide: ContributionsModalsService, useValue: { displayModalByCancelTransaction } },
      { provide: LoadingService, useValue: { during: (work: () => unknown) => work() } },
      { provide: StorageService, useValue: storage },
      { provide: UserService, useValue: { changedActualAccount } },
    ],
  });
  flow = TestBed.inject(Flow);
  flow.start({ amount: 5 });
};

beforeEach(() => {
  store = new Map([
    ['USERNAME', 'ana'],
    ['ACTUAL_VYK_ACCOUNT', '2001'],
  ]);
  load();
});

/** Until the store has heard of everything. */
const rest = () => new Promise((resolve) => setTimeout(resolve));
const opens = () => flow.mayOpen(({ amount }) => !!amount);
const fail = (failure: unknown) => TestBed.inject(HttpCustomService).handleError(failure);

it('who goes back finds what was entered, who begins again doesn’t', () => {
  const isRefilled = () => flow.getDataTransactionConfirm().backFromConfirm;
  flow.goToBack('/first');
  events.next(new NavigationEnd(1, '/first', '/first'));
  expect(isRefilled()).toBe(true);
  for (const url of ['/elsewhere', '/first']) events.next(new NavigationEnd(2, url, url));
  expect(isRefilled()).toBe(false);
});

it('an order leaves once, however often the client taps', async () => {
  const answer = new Subject<object>();
  const request = vi.fn(() => answer.asObservable());
  const isRefilled = () => flow.getDataTransactionConfirm().backFromConfirm;
  flow.goToBack('/first');
  expect(isRefilled()).toBe(true);
  const sent = flow.pay(async () => request());
  expect(await flow.pay(async () => request())).toBeUndefined();
  await vi.waitFor(() => expect(answer.observed).toBe(true));
  expect(opens()).toBe(false);
  answer.next({});
  expect(await sent).toEqual({ state: 'done', answer: {} });
  expect(isRefilled()).toBe(false);
  expect(await flow.pay(async () => request())).toBeUndefined();
  expect(request).toHaveBeenCalledTimes(1);
  flow.start({ amount: 6 });
  expect(opens()).toBe(true);
});

it('a client who leaves before the order does takes it along, and can tap again', async () => {
  const check = Promise.withResolvers<void>();
  const request = vi.fn();
  const late = flow.pay(async () => {
    await check.promise;
    return new Observable(request);
  });
  events.next(new NavigationStart(1, '/elsewhere'));
  const next = flow.pay(async () => of({}));
  check.resolve();
  expect([await late, (await next)?.state]).toEqual([undefined, 'done']);
  expect(request).not.toHaveBeenCalled();
});

it('"Cancelar" stops an order that has not left, and can’t leave one that has', async () => {
  const check = Promise.withResolvers<void>();
  const request = vi.fn();
  const late = flow.pay(async () => {
    await check.promise;
    return new Observable(request);
  });
  flow.cancelTransaction();
  check.resolve();
  expect(await late).toBeUndefined();
  expect(request).not.toHaveBeenCalled();

  const answer = new Subject<object>();
  const sent = flow.pay(async () => answer);
  await vi.waitFor(() => expect(answer.observed).toBe(true));
  displayModalByCancelTransaction.mock.lastCall![0]();
  expect(flow.getStateTransaction()).toBe(true);
  answer.next({});
  expect((await sent)?.state).toBe('done');
});

it.each([
  ['a refusal', () => fail({ status: 400 }), 'refused', true],
  ['an answer that says no', () => of({ no: true }), 'refused', true],
  ['a server that fails', () => fail({ status: 502 }), 'unknown', false],
  ['a lost connection', () => fail({ status: 0 }), 'unknown', false],
  ['a time-out', () => fail(new Error('TimeoutError')), 'unknown', false],
])(
  'after %s the outcome is right, and only a refusal lets the order go out again',
  async (_case, request, state, isOpen) => {
    expect(await flow.pay(async () => request())).toMatchObject({ state });
    expect(opens()).toBe(isOpen);
  },
);

it('"back" to the result of an earlier order doesn’t show how the last one ended', async () => {
  const open = async (state: Outcome['state']) => {
    await flow.goToResult({ state }, '/result');
    return { extras: router.navigateByUrl.mock.lastCall![1] };
  };
  const pages = [await open('refused'), await open('done'), { extras: {} }];
  const shown = pages.map((page) => {
    currentNavigation.mockReturnValue(page);
    return flow.getResultTransaction()?.state;
  });
  expect(shown).toEqual([undefined, 'done', undefined]);
});

it('an order whose outcome a reload has cut off is told as unknown, and no other one with it', async () => {
  const open = (state?: object) => {
    currentNavigation.mockReturnValue({ extras: { state } });
    return flow.getResultTransaction()?.state;
  };
  const find = (url = '/elsewhere') => TestBed.inject(StartedOrderService).getOutcomePage(url);
  expect(await find()).toBeUndefined();
  // The bank has answered, but its result page has not come yet.
  await flow.pay(async () => of({}));
  await rest();
  load();
  // Whom that page doesn't let in is not sent there for ever.
  expect([await find(), await find()]).toEqual(['/result', undefined]);
  expect([open(), open({ resultMark: 0.5 }), open()]).toEqual(['unknown', undefined, 'unknown']);
  // That page, loaded again, still warns. Who has gone on is not led back.
  router.navigateByUrl.mockResolvedValue(true);
  for (const tell of [async () => undefined, () => flow.goToResult({ state: 'unknown' }, '/result')]) {
    await tell();
    load();
    expect([await find('/result'), open()]).toEqual(['/result', 'unknown']);
  }
  load();
  expect(await find()).toBeUndefined();
  await vi.waitFor(() => expect(store.size).toBe(2));

  // Who never got to that page reads there how their next order has ended.
  await flow.pay(async () => of({}));
  load();
  expect(await find()).toBe('/result');
  await flow.goToResult({ state: 'refused' }, '/result');
  expect(open(router.navigateByUrl.mock.lastCall![1].state)).toBe('refused');
  await flow.goToResult((await flow.pay(async () => of({})))!, '/result');
  expect(open(router.navigateByUrl.mock.lastCall![1].state)).toBe('done');
  await vi.waitFor(() => expect(store.size).toBe(2));
  load();
  expect(await find()).toBeUndefined();

  // A phone's app that was closed meanwhile asks for a log-in first. Then the position tells the account, and the order is
  // told to its own client.
  await rest();
  await flow.pay(async () => of({}));
  for (const [client, account, page, isBlocked] of [
    ['ana', null, undefined],
    ['ana', '2001', undefined, true],
    ['ana', '2001', '/result'],
    ['luis', '2002', undefined],
    ['ana', '2001', undefined],
  ]) {
    load();
    store.set('USERNAME', client).set('ACTUAL_VYK_ACCOUNT', account).set('deactivatedTransactions', isBlocked);
    expect(await find()).toBe(page);
    await rest();
  }
});

it('a payment is a sign of life until its page has closed, and only in the session in which it was begun', async () => {
  const started = TestBed.inject(StartedOrderService);
  store.set('sessionMark', 'first');
  await started.getOutcomePage('/elsewhere');
  const payment = { requestId: 1, referenceCode: 'QF1', time: Date.now(), result: '/result' };
  await started.keep(payment);
  expect(await started.isPaying()).toBe(true);
  await started.keep({ ...payment, isClosed: true } as StartedPayment);
  expect(await started.isPaying()).toBe(false);
  await started.keep(payment);
  store.set('sessionMark', 'second');
  expect(await started.isPaying()).toBe(false);
});

it('a step without what it needs leads to the first one; a flow that was not started, to its own place', () => {
  const guard = openStep<Choice>(Flow, ({ amount = 0 }) => amount > 5, '/position');
  const enter = () => TestBed.runInInjectionContext(() => guard({} as never, {} as never));
  expect(enter()).toBe('/first');
  flow.start({ amount: 6 });
  expect(enter()).toBe(true);
  changedActualAccount.next();
  expect(enter()).toBe('/position');
});
