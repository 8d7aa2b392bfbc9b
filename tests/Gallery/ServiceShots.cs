using App.Core.ResetProgress;
using App.Core.Settings;
using App.Core.SkipIt;
using Common.Advertisement;
using Common.EventManager;
using Common.KeyMaster;
using Common.Platform;
using Common.Purchaser;
using Core.SceneManagers.StartScene.Phases;
using Driver;
using Engine;
using MasterFSM;
using ResourceManager;

namespace Gallery;

/// <summary>Settings, and what stands for advertisements and a store.</summary>
public static class ServiceShots
{
    public static IEnumerable<Shot> All =>
    [
        new Shot("settings", language =>
        {
            var invitations = new Invitations(0, language);
            var game = invitations.Game;
            game.Game.State<PlatformServices>().Keys = new KeyMasterHolder { SupportUrl = "help@example.com" };
            ProfileShots.OpenMiddle(game);
            OpenSettings(game);
            game.Walk("Music/Switch");
            return new Scene(game.Game, game.Errors, invitations);
        }),
        Shot.Played("settings-shipped", OpenSettings),
        Shot.Played("settings-language", game => { OpenSettings(game); game.Tap("LanguageButton"); game.Pass(1); }),
        Shot.Played("settings-reset", game => { EventManagerWithContextClean.Trigger<OpenResetProgressSignal>(); game.Pass(4); }),
        Shot.Played("break", game =>
        {
            game.Get<PaidShortcut>().Take("", null, new Prize(AssetCatalog.Picture("rocket"), "$ 12,00 per tap"), () => { });
            game.Pass(3);
        }),
        Shot.Played("store-taken", game =>
        {
            for (var i = 0; i < 2; i++, game.Pass(1)) game.Get<Purchaser>().Buy(new InappKey(101, "SkipIt"), null, null);
        }),
        new Shot("start-failed", language =>
        {
            var game = new GameDriver(null, language);
            var broken = new Broken().Node;
            game.Game.Scenes.AddRoot(broken);
            broken.SurviveSceneLoads();
            game.Until(() => game.Find("Accept") != null);
            game.Pass(1);
            return new Scene(game.Game, [], game);
        }),
        Shot.Played("save-notice", game =>
        {
            Directory.Delete(Path.Combine(game.Folder, "Data"), true);
            File.WriteAllText(Path.Combine(game.Folder, "Data"), "");
            game.Pass(61);
            game.Errors.Clear();
        }),
        Shot.Played("ads-error", game => { game.Get<AdsWindowController>().ShowErrorWindow(); game.Pass(1); }),
    ];

    private static void OpenSettings(GameDriver game)
    {
        EventManagerWithContextClean.Trigger<SettingsOpenSignal>();
        game.Pass(1);
    }

    [Stage(typeof(StartHivornPhase), 500)]
    private sealed class Broken : Component, IControlEntity
    {
        public OperationStatus Initing() => throw new InvalidOperationException("broken");
    }
}
