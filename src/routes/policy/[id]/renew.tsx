import { NotBuilt } from '@/runtime/NotBuilt';

export default function Renew() {
  return <NotBuilt />;
}
