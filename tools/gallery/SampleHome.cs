using Pellomar.Game.Home;
using Pellomar.Game.Models;
using Pellomar.Server;

namespace Pellomar.Gallery;

/// <summary>The home of a player who has been here for some weeks, for the gallery, the tests and the benchmark.</summary>
public static class SampleHome
{
    public static string Language { get; set; } = "en";

    /// <summary>Seconds for which a page is shown before anything is done on it.</summary>
    public static float PageDelay { get; set; } = 0.35f;

    /// <summary>A scene: the home on a page.</summary>
    /// <param name="then">Done once the page is shown: opens a sheet, for one.</param>
    /// <param name="player">Changes the player on the server, before the login.</param>
    /// <param name="before">Done between the login and the home.</param>
    public static SceneObject Page(
        int page = AbsPageHomeSprite.Battle, Action? then = null, Action<Player>? player = null, Action? before = null)
    {
        LogIn(player);
        before?.Invoke();
        var home = HomeModule.CreateStandalone();
        home.Add(new PageOpener(page, then));
        return home;
    }

    /// <summary>A scene: a sheet over the home.</summary>
    public static SceneObject Sheet(Action open, Action<Player>? player = null) => Page(then: open, player: player);

    /// <summary>A scene: a sheet about what has happened a moment before.</summary>
    public static SceneObject SheetAfter(Action cause, Action open) => Sheet(() =>
    {
        cause();
        MenuViewSprite.Instance!.After(0.1f, open);
    });

    /// <summary>A player whose magic pot is ready in this many seconds.</summary>
    public static Action<Player> WithPot(TypePot type, int readyIn = 0) => player =>
    {
        var pots = player.Part<PotsState>();
        pots.Growing = type;
        pots.ReadyAt = type == TypePot.NONE ? 0 : (int)TestServer.Current.Clock.GetUtcNow().ToUnixTimeSeconds() + readyIn;
    };

    /// <summary>Logs Margaux in, on a new account.</summary>
    public static void LogIn(Action<Player>? player = null)
    {
        TestServer.SetLanguage(Language);
        TestServer.Current.LogIn(SamplePlayer.InArena(5, "Margaux") + Money + player);

        // The player has seen today's offers: none pops up by itself.
        LimitedOffer[] offers =
            [.. ModelPaiements.OffresPromo, .. ModelPaiements.OffreNouvelleCarte, .. ModelPaiements.OffreDecouverteDeCarte];
        Array.ForEach(offers, ModelPaiements.ValideOffrePopupPromo);

        static void Money(Player margaux)
        {
            margaux.Flowers = 4250;
            margaux.Gems = 320;
        }
    }

    private sealed class PageOpener(int page, Action? then) : Component
    {
        protected override void OnStart() => Run(ShowPage());

        private IEnumerator<Wait> ShowPage()
        {
            yield return Wait.Until(static () => MenuViewSprite.Instance is { started: true });

            MenuViewSprite.AfficheUnePage(page);
            yield return Wait.For(PageDelay);

            then?.Invoke();
        }
    }
}
