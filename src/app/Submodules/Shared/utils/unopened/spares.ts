import { IMAGES } from '../config/images';

/** Constants that no unit reads yet. They stand apart from the others, which the first page has to wait for. */
export const spares = {
  config: {
    login: {
      USERNAME_MAX_LENGTH: 256,
      PASSWORD_MAX_LENGTH: 120,
      PASSWORD_MIN_LENGTH: 3,
      MX_RETRY_LOGIN: 4,
      CODE_MIN_LENGTH: 100000,
      CODE_MAX_LENGTH: 999999,
      CODE_LENGTH: 6,
    },
  },
  patterns: {
    onlyLetterAndNumbers: /^[A-Za-z0-9]+$/,
    minimumPassword: /^[A-Z0-9_/\s,.-]+$/,
    code: /^[0-9]{6}$/,
    /** At least a digit, a capital and a special character. */
    passwordRequirements: /^(?=.*[0-9])(?=.*[A-Z])(?=.*[^A-Za-z0-9\s])/,
  },
  users: { status: { CONFIRMED: 'C', RESET_REQUIRED: 'R', UNCONFIRMED: 'U', NOT_EXIST: 'N', DOES_NOT_EXIST: 'N' } },
  typeDocuments: { nit: 'NIT' },
  registerErrorCodes: { UsernameExistsException: 'UsernameExistsException' },
  /** What the identity provider refuses, with the key of its text. */
  loginErrorCodes: {
    UserNotFoundException: 'auth.MESSAGE.errors.USER_NOTFOUND',
    NotAuthorizedException: 'auth.MESSAGE.errors.USER_NOTFOUND',
    User: 'auth.MESSAGE.errors.USER_NOTFOUND',
    PasswordResetRequiredException: 'auth.CHANGEOFPASSWORD.TITLE',
    UserLambdaValidationException: 'auth.MESSAGE.errors.ACTIVE_SESION',
  },
  images: {
    search: `${IMAGES}/qor-icon-search.svg`,
    trash: `${IMAGES}/qor-icon-trash.svg`,
    add: `${IMAGES}/qor-add-outline.svg`,
    plus: `${IMAGES}/qor-plus.svg`,
    arrowDown: `${IMAGES}/qor-icon-arrow-down.svg`,
    arrowBack: `${IMAGES}/icon-qor-arrow-blue.svg`,
    arrowDownOrderDesc: `${IMAGES}/qor-icon-arrow-order-desc.svg`,
    close: `${IMAGES}/qor-icon-close.svg`,
    closeWhite: `${IMAGES}/qor-icon-close-white.svg`,
    filter: `${IMAGES}/qor-icon-filter.svg`,
    success: `${IMAGES}/qor-img-success.svg`,
    eye: `${IMAGES}/qor-icon-view.svg`,
    eyeClose: `${IMAGES}/qor-icon-view-not.svg`,
    correct: `${IMAGES}/qor-icon-correct.svg`,
    transaction_state_empty: `${IMAGES}/qor-icon-transaction-empty.svg`,
    documents: { success: `${IMAGES}/qor-icon-succes.svg` },
    auth: { icon_info_gris: `${IMAGES}/auth/info-gris.svg` },
  },
} as const;
