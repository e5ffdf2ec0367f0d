import { useDispatch, useSelector } from 'react-redux';
import type { AppDispatch } from './command';
import type { RootState } from './rootState';

/** `useDispatch` that knows commands: it gives back what the command returns. */
export const useAppDispatch = useDispatch.withTypes<AppDispatch>();

/** `useSelector` that knows the whole state. */
export const useAppSelector = useSelector.withTypes<RootState>();
