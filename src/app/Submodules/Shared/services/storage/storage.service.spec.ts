import { TestBed } from '@angular/core/testing';
import { constants } from '@shared/utils/config/constants';
import { BrowserSecureStore } from '../platform/browser';
import { DevicePlatform, SecureStore } from '../platform/platform';
import { StorageService } from './storage.service';

const TOKEN = constants.config.NAME_ACCESS_TOKEN;

it('waits until it is open, keeps the order, and a clean-up spares the biometric credentials', async () => {
  TestBed.configureTestingModule({
    providers: [
      { provide: SecureStore, useClass: BrowserSecureStore },
      { provide: DevicePlatform, useValue: { isPhone: true } },
    ],
  });
  const storage = TestBed.inject(StorageService);
  const secure = TestBed.inject(SecureStore);
  const { STORE_NAME, STORE_KEY_NAME } = constants.biometricAccessStore;
  await secure.write(STORE_NAME, STORE_KEY_NAME, 'credentials');

  void storage.set('name', 'Ana');
  void storage.set(TOKEN, 'secret');
  const [name, token] = await Promise.all([storage.get('name'), storage.get(TOKEN)]);
  expect([name, token]).toEqual(['Ana', 'secret']);
  expect(JSON.stringify(Object.entries(localStorage))).not.toContain('secret');

  void storage.clear();
  void storage.set('name', 'Luis');
  expect(await Promise.all([storage.get('name'), storage.get(TOKEN)])).toEqual(['Luis', null]);
  expect(await secure.read(STORE_NAME, STORE_KEY_NAME)).toBe('credentials');
});
