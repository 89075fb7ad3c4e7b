/** Set by a page that opens the client as somebody, before the program starts. */
export const page = globalThis as { signedInAs?: { token: string; meId: string } };

/** People who are tried out side by side, each in a tab, have stores of their own, as they would on phones of their own. */
export const openedAs = page.signedInAs?.meId ?? globalThis.sessionStorage?.getItem('openedAs') ?? '';
