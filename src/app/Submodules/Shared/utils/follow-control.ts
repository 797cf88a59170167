import { Signal } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { AbstractControl, FormControl } from '@angular/forms';
import { map, startWith, switchMap } from 'rxjs';

/** What a form or one of its controls says, as a signal that follows its value, its errors and whether it was touched. */
export function followControl<T, C extends AbstractControl = FormControl>(
  control: Signal<C>,
  read: (control: C) => T,
  initialValue: T,
): Signal<T> {
  const changes = toObservable(control).pipe(
    switchMap((current) =>
      current.events.pipe(
        startWith(null),
        map(() => read(current)),
      ),
    ),
  );
  return toSignal(changes, { initialValue });
}
