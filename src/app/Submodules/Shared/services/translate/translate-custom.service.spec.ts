import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideTexts, TranslateCustomService } from './translate-custom.service';

it('a key without a text is an error in the console, a plain text is none', () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => undefined);
  TestBed.configureTestingModule({ providers: [provideHttpClient(), provideHttpClientTesting(), provideTexts()] });
  const texts = TestBed.inject(TranslateCustomService);
  TestBed.inject(HttpTestingController).expectOne('./assets/i18n/es.json').flush('{ "menu": { "CLOSE": "Cerrar" } }');

  const shown = ['menu.CLOSE', 'Hasta las 4 p.m.', 'menu.OPEN'].map((key) => texts.instant(key));
  expect(shown).toEqual(['Cerrar', 'Hasta las 4 p.m.', 'menu.OPEN']);
  expect(log.mock.calls).toEqual([['ERROR', new Error('The language file has no text "menu.OPEN".')]]);
});
