/*
 * Checks how the client's restriction is stored and how causal codes open or block the
 * transactions. The first test passes three answers through `getCausal` with a stubbed bank and a
 * client who stays on account 1001; the second feeds codes straight to `slidesTransactionsState`.
 */
import { TestBed } from '@angular/core/testing';
import { of } from 'rxjs';
import { HttpCustomService } from '../http/http-custom.service';
import { UserService } from '../user/user.service';
import { UtilsService } from '../utils/utils.service';
import { CausalService, NO_RESTRICTION } from './causal.service';

it('a restriction is kept until another one comes: an answer without one, or for another account, changes nothing', async () => {
  const blocked = { ...NO_RESTRICTION, enabled: false, causal: 'CL002' };
  // The first answer carries no restriction, and each later one carries `blocked`, so the second
  // call can fail to store it only because of its account.
  const post = vi
    .fn()
    .mockReturnValueOnce(of({}))
    .mockReturnValue(of({ data: blocked }));
  TestBed.configureTestingModule({
    providers: [
      { provide: HttpCustomService, useValue: { post } },
      { provide: UserService, useValue: { getActualVykAccount: () => Promise.resolve('1001') } },
      { provide: UtilsService, useValue: { getBaseUrl: () => '' } },
    ],
  });
  const causal = TestBed.inject(CausalService);
  const told: boolean[] = [];
  // A Subject replays nothing, so the subscription has to come before the first call.
  causal.statusRetirosFic$.subscribe((isDone) => told.push(isDone));
  causal.setStatusBlocking(NO_RESTRICTION);
  await causal.getCausal(causal.statusRetirosFic$, '/transactions/fic-retiros/funds', '1001');
  await causal.getCausal(causal.statusRetirosFic$, '/transactions/fic-retiros/funds', '1002');
  expect(causal.getStatusBlocking()).toBe(NO_RESTRICTION);
  await causal.getCausal(causal.statusRetirosFic$, '/transactions/fic-retiros/funds', '1001');
  expect(causal.getStatusBlocking()).toBe(blocked);
  // Each call reports false and then true, even when its answer is ignored.
  expect(told).toEqual([false, true, false, true, false, true]);
});

it('one code blocks the transactions, one opens them, and others leave them as they are', () => {
  const providers = [HttpCustomService, UserService, UtilsService].map((provide) => ({ provide, useValue: {} }));
  TestBed.configureTestingModule({ providers });
  const causal = TestBed.inject(CausalService);
  const isBlocked = (code?: string) => {
    causal.slidesTransactionsState(code);
    return causal.slidesTrasactions.fic.traslados;
  };
  // CL001 comes once after a block and once after an opening, which shows that it keeps either
  // state.
  expect([undefined, 'CL002', 'CL001', 'CL000', 'CL001'].map(isBlocked)).toEqual([false, true, true, false, false]);
});
