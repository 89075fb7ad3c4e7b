/** Where the host packs the page in which texts are written, with the emoji pictures. */
export const editorPageFolder: string = 'file:///android_asset/www/editor/';

export const editorPageFile = `${editorPageFolder}index.html`;
