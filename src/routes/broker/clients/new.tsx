import { NotBuilt } from '@/runtime/NotBuilt';

export default function NewBrokerClient() {
  return <NotBuilt />;
}
