/** Phones and browsers take one text and cut it off at its end: what is new stands first, what it adds to follows. */
export function notificationText(message: string, bigText = ''): string {
  if (bigText.startsWith(message)) return bigText;
  return message.endsWith(bigText) ? message : `${message}\n${bigText}`;
}
