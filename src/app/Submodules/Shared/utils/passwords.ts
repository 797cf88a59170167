/** The special characters that a password may contain. */
export const charactersValid = [...'^$*.[]{}()?"!@#%&/\\,><\':;|_~`=+-'];
