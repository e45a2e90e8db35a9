import { NotBuilt } from '@/runtime/NotBuilt';

export default function LoginActivityScreen() {
  return <NotBuilt />;
}
