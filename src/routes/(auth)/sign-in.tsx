import { NotBuilt } from '@/runtime/NotBuilt';

export default function SignIn() {
  return <NotBuilt />;
}
