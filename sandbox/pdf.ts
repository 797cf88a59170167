/** A PDF file of one page with these lines, the first one as its title. */
export function pdf([title, ...lines]: [string, ...string[]]): Buffer {
  // A bare parenthesis or backslash would break a PDF string, so each gets a backslash: "a(b)" is
  // written as "(a\(b\)) Tj".
  const text = (line: string) => `(${line.replace(/[\\()]/g, '\\$&')}) Tj`;
  const page = `BT /F 20 Tf 72 760 Td ${text(title)} /F 12 Tf 0 -12 Td 20 TL ${lines.map((line) => `T* ${text(line)}`).join(' ')} ET`;
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    '<< /Type /Pages /Kids [3 0 R] /Count 1 >>',
    '<< /Type /Page /Parent 2 0 R /MediaBox [0 0 612 792] /Contents 4 0 R /Resources << /Font << /F 5 0 R >> >> >>',
    `<< /Length ${page.length} >>\nstream\n${page}\nendstream`,
    '<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica /Encoding /WinAnsiEncoding >>',
  ];
  let file = '%PDF-1.4\n';
  const places = objects.map((object, index) => {
    // The cross-reference table needs byte offsets, and string length gives them only because
    // latin1 writes one byte per character. The first object starts at 9, after the header line.
    const place = file.length;
    file += `${index + 1} 0 obj\n${object}\nendobj\n`;
    return `${String(place).padStart(10, '0')} 00000 n \n`;
  });
  // Entry 0, the head of the free list, counts too: five objects make 6.
  const count = objects.length + 1;
  const end = `xref\n0 ${count}\n0000000000 65535 f \n${places.join('')}trailer\n<< /Size ${count} /Root 1 0 R >>\nstartxref\n${file.length}\n%%EOF\n`;
  return Buffer.from(file + end, 'latin1');
}
