import { NotBuilt } from '@/runtime/NotBuilt';

export default function ForgotPassword() {
  return <NotBuilt />;
}
