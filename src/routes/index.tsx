import { NotBuilt } from '@/runtime/NotBuilt';

export default function Splash() {
  return <NotBuilt />;
}
