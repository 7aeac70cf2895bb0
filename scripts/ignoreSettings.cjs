// The programs and tests that load this file need the stand-in server. So they ignore the settings,
// both those of `.env` and those of the shell.
process.env.EXPO_NO_DOTENV = '1';
for (const name of Object.keys(process.env)) {
  if (name.startsWith('VELORA_')) delete process.env[name];
}
