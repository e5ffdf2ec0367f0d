import { hasDesktopBridge } from '#/backend/shells/shellGlobals';

// Before any other module loads: several of them ask for the shell at once.
if (hasDesktopBridge()) window.isDesktopMode = true;
