// The development server hands on what the stand-in bank answers.
const target = `http://127.0.0.1:${process.env.SANDBOX_PORT ?? 4300}`;

export default { '/app': { target }, '/idp': { target }, '/captcha': { target }, '/gateway': { target } };
