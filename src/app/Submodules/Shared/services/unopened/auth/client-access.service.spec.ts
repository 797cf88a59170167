import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { constants } from '@shared/utils/config/constants';
import { provideTranslateService } from '@ngx-translate/core';
import { CaptchaService } from '../../captcha/captcha.service';
import { CertificateService } from '../../certificate/certificate.service';
import { LoadingService } from '../../loading/loading.service';
import { DIALOGS } from '../../modal/dialogs';
import { platformProviders } from '../../platform/platform.providers';
import { StorageService } from '../../storage/storage.service';
import { AuthService } from '../../auth/auth.service';
import { ClientAccessService } from './client-access.service';

@Component({ template: '' })
class Page {}

const { config, endpoints, servicePaths: paths } = constants;
const credentials = { username: 'C1020304050', password: 'secret' };
const loading = { during: <T>(work: () => Promise<T>) => work() } as LoadingService;

let access: ClientAccessService;
let auth: AuthService;
let bank: HttpTestingController;
let router: Router;
let storage: StorageService;

beforeEach(async () => {
  TestBed.configureTestingModule({
    providers: [
      provideHttpClient(),
      provideHttpClientTesting(),
      provideRouter([{ path: '**', component: Page }]),
      provideTranslateService(),
      { provide: CaptchaService, useValue: { token: async () => 'captcha' } },
      { provide: CertificateService, useValue: { isTrusted: async () => true } },
      ...(await platformProviders()),
      { provide: DIALOGS, useValue: {} },
    ],
  });
  access = TestBed.inject(ClientAccessService);
  auth = TestBed.inject(AuthService);
  bank = TestBed.inject(HttpTestingController);
  router = TestBed.inject(Router);
  storage = TestBed.inject(StorageService);
  await storage.clear();
  await router.navigateByUrl(endpoints.auth.register.codeTOTP);
});

const request = (path: string) => vi.waitFor(() => bank.expectOne(({ url }) => url.endsWith(path)));
const answer = async (path: string, body: object) => (await request(path)).flush(body);
const { checkSession, validateUSerSession } = paths.deviceFrequent;

it('the token of a first code opens nothing before the bank has confirmed the session and the terms', async () => {
  const work = access.validateTotpToken(credentials, '123456', loading);
  await answer(paths.verifyTotp, { message: 'QOR00038', data: { idToken: 'token' } });
  for (const path of [checkSession, validateUSerSession, paths.getUserData]) {
    const asked = await request(path);
    expect([await auth.isLoggedIn(), router.url]).toEqual([false, endpoints.auth.register.codeTOTP]);
    if (path === paths.getUserData) await answer(paths.apiValidateUserVyk, {});
    asked.flush({ message: 'QOR00038', data: [] });
  }
  expect(await work).toBeUndefined();
  expect([await auth.isLoggedIn(), router.url]).toEqual([true, endpoints.consolidated]);
});

it.each([
  ['a session that is open elsewhere', 'QOR00054', undefined, true],
  ['new terms', 'QOR00038', 'QOR00078', false],
])('%s: the client goes to the log-in page, and the token is worth nothing', async (_, session, terms, hasFailed) => {
  const work = access.validateTotpToken(credentials, '123456', loading);
  await answer(paths.verifyTotp, { message: 'QOR00038', data: { idToken: 'token' } });
  await answer(checkSession, { message: session });
  if (terms) await answer(validateUSerSession, { message: terms });
  const farewell = await request(paths.apiAuthLogoutMobile);
  expect(farewell.request.headers.get('Authorization')).toBe('token');
  farewell.flush({});
  await work;
  expect([router.url, auth.hasFailed]).toEqual([endpoints.auth.login.home, hasFailed]);
  expect([await auth.isLoggedIn(), await storage.get(config.NAME_ACCESS_TOKEN)]).toEqual([false, null]);
});

it('a code that is asked for without an attempt leaves the session of a signed-in client alone', async () => {
  await storage.set(config.NAME_ACCESS_TOKEN, 'token');
  await storage.set('sessionMark', 'mark');
  await storage.set('signedIn', 'mark');
  expect(await access.resendMfaCode(loading)).toBe(false);
  await auth.ready();
  expect(await auth.isLoggedIn()).toBe(true);
  bank.verify();
});

it('asks for no mail while the client has to wait for another one', async () => {
  const user = { identificationType: 'C', identificationNumber: '1020304050' };
  await storage.set('LastTimeChangePassword', Date.now() - 3_599_000);
  expect(await access.recoverPassword(user, loading)).toBe(false);
  bank.verify();

  await storage.set('LastTimeChangePassword', Date.now() - 3_600_000);
  const work = access.recoverPassword(user, loading);
  await answer(paths.apiRecoverpassword, {});
  expect([await work, router.url]).toEqual([true, endpoints.auth.change_password]);
});
