import { NotBuilt } from '@/runtime/NotBuilt';

export default function Offers() {
  return <NotBuilt />;
}
