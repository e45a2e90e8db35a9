import { NotBuilt } from '@/runtime/NotBuilt';

export default function Compare() {
  return <NotBuilt />;
}
