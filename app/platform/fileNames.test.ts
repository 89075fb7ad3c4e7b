import { expect, test } from 'vitest';
import { safeFileName } from './fileNames';

test.each([
  ['Kế hoạch #3 (bản cuối).pdf', 'Kế hoạch #3 (bản cuối).pdf'],
  ['../../etc/passwd', 'passwd'],
  ['C:\\Windows\\system.ini', 'system.ini'],
  ['a\u0000b\n.txt', 'ab.txt'],
  ['ảnh\u202egpj.exe', 'ảnhgpj.exe'],
  [' .. .bashrc', 'bashrc'],
  ['folder/', 'file'],
  ['..', 'file'],
])('a file called %j is saved as %j', (name, saved) => expect(safeFileName(name)).toBe(saved));
