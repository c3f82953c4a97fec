export { redirectSystemPath } from '@/shell/root/redirect-system-path';
