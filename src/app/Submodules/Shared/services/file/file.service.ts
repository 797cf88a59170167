import { Injectable } from '@angular/core';

/** Hands files to the browser. */
@Injectable({ providedIn: 'root' })
export class FileService {
  /** Fails when the text isn't base64. */
  getBlobFromBase64(base64: string, type: string): Blob {
    return new Blob([Uint8Array.from(atob(base64), (character) => character.charCodeAt(0))], { type });
  }

  downloadFile(blob: Blob, filename: string): void {
    const url = URL.createObjectURL(blob);
    const link = document.createElement('a');
    link.href = url;
    link.download = filename;
    link.click();
    // The browser reads the file only after the click.
    setTimeout(() => URL.revokeObjectURL(url), 60_000);
  }
}
