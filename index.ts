import 'expo';
import './src/app/start/fetchFirst';
import './src/app/appEntry';
