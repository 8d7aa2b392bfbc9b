global using Common.Utils;
global using Engine;
global using MasterFSM;
global using OrvexPlugins.Localization;
global using ResourceManager;
global using Utils;
