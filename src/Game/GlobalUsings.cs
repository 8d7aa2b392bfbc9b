// What nearly every feature stands on.
global using App.Core.SceneManagers.StartScene.Phases;
global using App.Core.Windows;
global using Common.Config;
global using Common.Data;
global using Common.EventManager;
global using Common.Utils;
global using Common.WindowService;
global using Core.Scene;
global using Core.SceneManagers.CoreScene.Phases;
global using Core.SceneManagers.StartScene.Phases;
global using Engine;
global using Hivorn;
global using MasterFSM;
global using OrvexPlugins.Localization;
global using ResourceManager;
global using TemplateEvents;
global using Utils;
global using static App.Core.Currency.SoftCurrencyFormatter;
