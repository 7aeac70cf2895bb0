import './src/core/app/appEntry';
