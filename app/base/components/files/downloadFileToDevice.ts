import { downloadFile } from '../../../platform/deviceFiles/files';
import { requestPermission } from '../../../platform/permissions';

/** Resolves once the file is saved, with false when the user doesn't allow it; rejects when that fails. */
export async function downloadFileToDevice(url: string, fileName: string, kind?: 'fileImage'): Promise<boolean> {
  if (!(await requestPermission('writeFiles'))) return false;
  await downloadFile(url, fileName, kind === 'fileImage' ? 'Pictures' : 'Download');
  return true;
}
