import { NotBuilt } from '@/runtime/NotBuilt';

export default function NewService() {
  return <NotBuilt />;
}
