using Pellomar.Game.Home;
using Pellomar.Game.Models;
using Pellomar.Server;

namespace Pellomar.Gallery;

/// <summary>The home of a player who has been here for some weeks, for the gallery, the tests and the benchmark.</summary>
public static class Vitrine
{
    public static string Langue { get; set; } = "en";

    /// <summary>Seconds for which a page is shown before anything is done on it.</summary>
    public static float Patience { get; set; } = 0.35f;

    /// <summary>A scene: the home on a page.</summary>
    /// <param name="puis">Done once the page is shown: opens a sheet, for one.</param>
    /// <param name="joueur">Changes the player on the server, before the login.</param>
    /// <param name="avant">Done between the login and the home.</param>
    public static SceneObject Accueil(
        int page = AbsPageHomeSprite.Combat, Action? puis = null, Action<Player>? joueur = null, Action? avant = null)
    {
        Entrer(joueur);
        avant?.Invoke();
        var accueil = SalleHome.CreerSeule();
        accueil.Add(new Visite(page, puis));
        return accueil;
    }

    /// <summary>A scene: a sheet over the home.</summary>
    public static SceneObject Fiche(Action ouvrir, Action<Player>? joueur = null) => Accueil(puis: ouvrir, joueur: joueur);

    /// <summary>A scene: a sheet about what has happened a moment before.</summary>
    public static SceneObject FicheApres(Action evenement, Action ouvrir) => Fiche(() =>
    {
        evenement();
        MenuViewSprite.Instance!.After(0.1f, ouvrir);
    });

    /// <summary>A player whose magic pot is ready in this many seconds.</summary>
    public static Action<Player> Pot(TypePot type, int dans = 0) => joueur =>
    {
        var etagere = joueur.Part<PotShelf>();
        etagere.Growing = type;
        etagere.ReadyAt = type == TypePot.NONE ? 0 : (int)TestServer.Current.Clock.GetUtcNow().ToUnixTimeSeconds() + dans;
    };

    /// <summary>Logs Margaux in, on a new account.</summary>
    public static void Entrer(Action<Player>? joueur = null)
    {
        TestServer.Speak(Langue);
        TestServer.Current.LogIn(Someone.InArena(5, "Margaux") + Bourse + joueur);

        // She has seen today's offers: none pops up by itself.
        OffreLimitee[] offres =
            [.. ModelPaiements.OffresPromo, .. ModelPaiements.OffreNouvelleCarte, .. ModelPaiements.OffreDecouverteDeCarte];
        Array.ForEach(offres, ModelPaiements.ValideOffrePopupPromo);

        static void Bourse(Player margaux)
        {
            margaux.Flowers = 4250;
            margaux.Gems = 320;
        }
    }

    private sealed class Visite(int page, Action? puis) : Component
    {
        protected override void OnStart() => Run(Visiter());

        private IEnumerator<Wait> Visiter()
        {
            yield return Wait.Until(static () => MenuViewSprite.Instance is { started: true });

            MenuViewSprite.AfficheUnePage(page);
            yield return Wait.For(Patience);

            puis?.Invoke();
        }
    }
}
