import type { Deployment } from './deployment.model';

/** The stand-in bank of this repository, which answers under the address that the app itself came from. */
const origin = globalThis.location?.origin ?? 'http://localhost';

export const deployment: Deployment = {
  API_URL: `${origin}/app`,
  APPVIEW: 'dev',
  PAYMENT_RETURN: globalThis.location?.host ?? 'localhost',
  tpz: 'qor',
  CAPTCHA_SCRIPT: `${origin}/captcha/api.js`,
  CAPTCHA_KEY: 'sandbox-site-key',
  CAPTCHA: '',
  AWS: { CLIENT_ID: 'sandboxclient', USER_POOL_ID: 'us-east-1_Sandbox01', COGNITO_IDP_ENDPOINT: `${origin}/idp` },
  CONTACT: 'contacto@banco.example',
  MONITORING_SCRIPT: '',
  LINKS_FVP_ALTERNATIVES: [
    {
      name: 'PORTAFOLIO ACCIONES LOCALES',
      brochure: '',
      website: 'https://banco.example/pensiones/acciones-locales',
      manual: 'https://banco.example/pensiones/manual.pdf',
      technicalLink: 'https://banco.example/pensiones/acciones-locales%[]%20[year].pdf',
    },
    {
      name: 'PORTAFOLIO DEUDA PRIVADA',
      brochure: 'https://banco.example/pensiones/deuda-privada-prospecto.pdf',
      website: 'https://banco.example/pensiones/deuda-privada',
      manual: 'https://banco.example/pensiones/manual.pdf',
      technicalLink: 'https://banco.example/pensiones/deuda-privada%[]%20[year].pdf',
    },
  ],
  LINKS_FIC_FUNDS: ['KTR-TAVELMOR', 'KTR-GORANDEL', 'MORVESKALIAA'].map((fundName) => ({
    fundName,
    websiteFund: `https://banco.example/fondos/${fundName}`,
    brochure: `https://banco.example/documentos/${fundName}/prospecto.pdf`,
    technical: `https://banco.example/documentos/${fundName}/fichas/ficha%[]%202025.pdf`,
    regulation: `https://banco.example/documentos/${fundName}/reglamento.pdf`,
  })),
  FPV_REGULATION: 'https://banco.example/pensiones/reglamento.pdf',
  RESTRICTIVE_LIST_ID: '085610-9391-717994-1',
  ORDER_HEADER: 'orderId',
  CUSTOMER_SERVICE: 'https://banco.example/servicio-al-cliente',
  PINS: [],
  STORES: {
    android: { url: 'https://store.example/details?id=', appId: 'com.example.app', installedVersion: '3.1.3' },
    ios: { url: 'https://apps.example/co/app/inversiones/', appId: 'id000000000', installedVersion: '1.19.2' },
  },
};
