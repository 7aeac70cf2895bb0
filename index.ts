import 'expo';
import './src/app/navigators/fetchFirstTab';
import './src/app/appEntry';
