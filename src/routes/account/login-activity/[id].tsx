import { NotBuilt } from '@/runtime/NotBuilt';

export default function LoginEventDetail() {
  return <NotBuilt />;
}
